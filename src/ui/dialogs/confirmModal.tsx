import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useViewport } from '@/platform/viewport';
import { space } from '@/ui/tokens/look';
import { type CardButton, CardButtons, DialogCard } from './DialogCard';
import { closeDialog, openDialog } from './dialogStack';

interface GlobalConfirmOptions {
  confirmContent?: ReactNode;
  /** Puts the content into a box with room around it. */
  contentOutter?: boolean;
  /** An empty text leaves its button out. */
  leftButtonText?: string;
  rightButtonText?: string;
  leftButtonTextStyle?: StyleProp<TextStyle>;
  rightButtonTextStyle?: StyleProp<TextStyle>;
  btnContainerStyle?: StyleProp<ViewStyle>;
  onLeftButtonPress?: () => unknown;
  onRightButtonPress?: () => unknown;
  onBackdropPress?: () => void;
}

/** A card with content of the caller's own and up to two buttons. No button closes it: the caller does. */
export const confirmModalHolder = {
  showModal(options: GlobalConfirmOptions) {
    void openDialog<void>({
      slot: 'confirmModal',
      otherwise: undefined,
      onTapOutside: options.onBackdropPress,
      render: () => <GlobalConfirm {...options} />,
    });
  },
  hideModal: () => closeDialog('confirmModal'),
};

function GlobalConfirm(options: GlobalConfirmOptions) {
  const { confirmContent, contentOutter, leftButtonText = '取消', rightButtonText = '确定' } = options;
  const { width } = useViewport();
  const buttons: CardButton[] = [
    {
      text: leftButtonText,
      style: [styles.buttonText, options.leftButtonTextStyle],
      onPress: options.onLeftButtonPress,
    },
    {
      text: rightButtonText,
      style: [styles.buttonText, options.rightButtonTextStyle],
      onPress: options.onRightButtonPress,
    },
  ];
  return (
    <DialogCard
      width={width - 80}
      footer={
        <CardButtons
          buttons={buttons.filter(({ text }) => text !== '')}
          height={50}
          size={16}
          line="#e6e6e6"
          style={[styles.buttons, options.btnContainerStyle]}
        />
      }
    >
      {contentOutter ? <View style={styles.box}>{confirmContent}</View> : confirmContent}
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  box: { minHeight: 100, padding: space.medium, alignItems: 'center', justifyContent: 'center' },
  buttons: { borderTopWidth: 1, borderTopColor: '#b6b6b6' },
  buttonText: { fontWeight: '500' },
});
