/*
 * Opens a popup record as a dialog and returns a promise, which the login awaits before it leaves
 * the forms. The record's `format` chooses between a page of rich text and a picture, both inside
 * the same card. `enforce` takes away the buttons as well as the tap outside, so a picture that
 * can't be shown has to close the dialog itself.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PopupAdvert } from '@/app/lib/records';
import { assets, makeAssetsProxyUri } from '@/app/net/assets';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { CardButtons, CardHead, DialogCard } from '@/ui/dialogs/DialogCard';
import { openDialog } from '@/ui/dialogs/dialogStack';
import { openAddress } from '@/ui/outside/openAddress';
import { ProgressImage, RichTextView } from '@/ui/popups/popupMedia';
import { Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';

/** Greets somebody who has just logged in. Settles when it has closed; an enforced one has no button for that. */
export function showSignInPopup(popup: PopupAdvert): Promise<void> {
  return openDialog<void>({
    slot: 'popup',
    label: popup.name || '公告',
    dim: 0.6,
    otherwise: undefined,
    onTapOutside: popup.enforce ? undefined : 'close',
    render: (close) => <SignInPopup {...popup} onClose={close} />,
  });
}

/**
 * `onClose` is taken out first, so that `popup` holds just the fields of the record.
 */
function SignInPopup({ onClose, ...popup }: PopupAdvert & { onClose: () => unknown }) {
  const { width: windowWidth } = useViewport();
  // Both sizes follow the window: at a width of 400 the card is 340 wide and a picture 416 high.
  const width = windowWidth * 0.85;
  const buttons = [
    { text: '关闭', style: styles.close, onPress: onClose },
    { text: '我知道了', onPress: onClose },
  ];
  return (
    <DialogCard width={width} footer={popup.enforce ? null : <CardButtons buttons={buttons} />}>
      {popup.format === 'text' ? (
        <TextPage title={popup.name} html={popup.text} width={width} />
      ) : (
        <Picture {...popup} size={{ width, height: windowWidth * 1.04 }} onClose={onClose} />
      )}
    </DialogCard>
  );
}

/**
 * The rich text is told its width in numbers: the card's, less the regular space on either side.
 */
function TextPage({ title, html, width }: { title?: string; html?: string; width: number }) {
  return (
    <View style={styles.page}>
      <CardHead icon="volume-2" />
      <Txt size={15} bold center lines={1} style={styles.title}>
        {title}
      </Txt>
      <RichTextView sourceHtml={html} cWidth={width - 2 * space.regular} />
    </View>
  );
}

function Picture(props: PopupAdvert & { size: { width: number; height: number }; onClose: () => unknown }) {
  const { image, url, enforce, size, onClose } = props;
  // Nobody could leave an empty card without a button.
  const leaveIfStuck = () => (enforce ? onClose() : undefined);
  // An enforced popup without an image closes as soon as it is mounted; an image that fails to
  // load takes the way over `onFail`. Without `enforce` both leave the card open, since its
  // buttons are there.
  useEffect(() => {
    if (!image && enforce) onClose();
  }, [image, enforce, onClose]);

  return (
    <Press label="公告图片" feedback={url ? 'fade' : 'none'} onPress={() => (url ? openAddress(url) : undefined)}>
      <ProgressImage imageUrl={makeAssetsProxyUri(assets.cdnUrl, image)} cropped onFail={leaveIfStuck} style={size} />
    </Press>
  );
}

const styles = StyleSheet.create({
  close: { color: tones.main },
  page: { height: 300, alignItems: 'center', gap: space.tiny },
  title: { height: 30, lineHeight: 30, paddingHorizontal: space.regular },
});
