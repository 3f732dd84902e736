import { AlertLayout } from '@/ui/dialogs/AlertLayout';
import { confirmModalHolder } from '@/ui/dialogs/confirmModal';
import { closeModal, showModal } from '@/ui/dialogs/modal';
import { Txt } from '@/ui/text/Txt';

/** Settles when it has closed. */
export const showAccountDisabled = () =>
  showModal(() => (
    <AlertLayout
      title="温馨提示"
      content="此银行帐号目前已禁用，请选择其它的银行帐号进行充值。"
      btns={{ text: '我知道了', btnOnPress: closeModal }}
      closeButtnPress={closeModal}
    />
  ));

interface Notice {
  text: string;
  bold?: boolean;
  /** The button that does what a tap outside does. */
  close: string;
  onClose?: () => void;
  /** A second button. */
  lead?: { text: string; onPress: () => void };
}

export function showNotice({ text, bold, close, onClose, lead }: Notice) {
  const closing = (then?: () => void) => () => {
    confirmModalHolder.hideModal();
    then?.();
  };
  confirmModalHolder.showModal({
    contentOutter: true,
    confirmContent: (
      <Txt size={16} bold={bold} center>
        {text}
      </Txt>
    ),
    leftButtonText: close,
    rightButtonText: lead?.text ?? '',
    onLeftButtonPress: closing(onClose),
    onBackdropPress: closing(onClose),
    onRightButtonPress: closing(lead?.onPress),
  });
}
