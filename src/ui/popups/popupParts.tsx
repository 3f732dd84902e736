/*
 * Lays out the content of two kinds of popup, one with server text and one with a picture, along
 * with the buttons that end them. `needOkBtn` decides which of the two closing handlers the player
 * can reach. Nothing here keeps state or hides a popup: a press only calls the handler passed in,
 * and the caller must do the rest.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { CardTitle } from '@/ui/dialogs/DialogCard';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import { RichTextView, TouchableImageWithProgress } from './popupMedia';

/**
 * Both handlers are required, though a popup offers one at a time: `okIKnowOnPress` with
 * `needOkBtn`, otherwise `closureBtnOnPress`.
 */
interface ClosingProps {
  /** Offers "don't remind me" in place of a plain cross. */
  needOkBtn?: boolean;
  okIKnowOnPress: () => unknown;
  closureBtnOnPress: () => unknown;
}

/** A popup with a text of the server. */
export function PopupText(props: ClosingProps & { title: string; sourceHtml: string }) {
  const { title, sourceHtml, needOkBtn, okIKnowOnPress, closureBtnOnPress } = props;
  const { width, height } = useViewport();
  // In a window of 400 by 800 the card is 320 by 600. The text is given the card's width less the
  // room on both sides, since the default of `RichTextView` would fill the whole card. Its height
  // is what title and button leave over.
  return (
    <View style={[styles.card, { width: width * 0.8, height: height * 0.75 }]}>
      <CardTitle text={title} onClose={needOkBtn ? undefined : closureBtnOnPress} />
      <View style={styles.text}>
        <RichTextView sourceHtml={sourceHtml} cWidth={width * 0.8 - 2 * space.regular} />
      </View>
      {needOkBtn ? <OkIKnowButton okIKnowOnPress={okIKnowOnPress} btnStyle={styles.last} /> : null}
    </View>
  );
}

/** A popup with a picture that may lead somewhere. */
export function PopupImage(props: ClosingProps & { imageUrl: string; linkingUrl?: string }) {
  const { imageUrl, linkingUrl, needOkBtn, okIKnowOnPress, closureBtnOnPress } = props;
  // A fragment, so picture and button are laid out by the parent. The picture takes 60% of that
  // parent's height, which therefore has to be definite.
  return (
    <>
      <View style={styles.picture}>
        <TouchableImageWithProgress imageUrl={imageUrl} linkingUrl={linkingUrl} />
      </View>
      {needOkBtn ? (
        <OkIKnowButton okIKnowOnPress={okIKnowOnPress} />
      ) : (
        <ClosureBar closureBtnOnPress={closureBtnOnPress} />
      )}
    </>
  );
}

/** Closes a popup for good. */
export function OkIKnowButton(props: { okIKnowOnPress: () => unknown; btnStyle?: StyleProp<ViewStyle> }) {
  // Measured from the window, not the parent, so the button is equally wide in both popups: 240 of
  // 400. `btnStyle` comes last and wins; the text popup uses it to move the margin from top to
  // bottom.
  const { width } = useViewport();
  return (
    <Press style={[styles.ok, { width: width * 0.6 }, props.btnStyle]} onPress={props.okIKnowOnPress}>
      <Txt size={16} bold tone="white" lines={1}>
        知道了！不用再次提醒
      </Txt>
    </Press>
  );
}

/** A white cross in a ring, below a popup. */
export function ClosureBar({ closureBtnOnPress }: { closureBtnOnPress: () => unknown }) {
  // The cross has no text, so the label is the button's only wording.
  return (
    <Press label="关闭" style={styles.ring} onPress={closureBtnOnPress}>
      <Icon name="x" size={20} color={tones.white} />
    </Press>
  );
}

/**
 * The radius of `ring` is half its side, which makes it round; change them together.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', alignItems: 'center', borderRadius: corners.small, backgroundColor: surfaces.card },
  text: { flex: 1, paddingTop: space.regular, paddingBottom: space.small },
  last: { marginTop: 0, marginBottom: space.medium },
  picture: { width: '100%', height: '60%', paddingHorizontal: space.regular },
  ok: {
    height: 40,
    marginTop: space.small,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corners.tag,
    backgroundColor: tones.primary,
    boxShadow: '0 4px 8px rgba(204, 0, 0, .5)',
  },
  ring: {
    width: 30,
    height: 30,
    marginTop: space.small,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: tones.white,
    borderRadius: 15,
  },
});
