import { StyleSheet } from 'react-native';
import { InlinePicture } from '@/platform/InlinePicture';
import { Txt } from '@/ui/text/Txt';
import { piecesOf } from './emojiCodes';
import { EMOTIONS_ZHCN } from './emojiLabels';
import { EMOTIONS_DATA } from './emojiPictures';

const SIDE = 25;

/** A message with its emoji as pictures; dark for others on the left, white for the viewer's own. */
export function EmojiText({ textContent, position }: { textContent: string; position: 'left' | 'right' }) {
  return (
    <Txt size={15} tone={position === 'left' ? 'main' : 'white'} style={styles.text}>
      {piecesOf(textContent).map((piece, place) =>
        'code' in piece ? (
          <InlinePicture
            // biome-ignore lint/suspicious/noArrayIndexKey: a piece is its place
            key={place}
            source={EMOTIONS_DATA[piece.code]}
            label={EMOTIONS_ZHCN[piece.code]}
            style={styles.emoji}
          />
        ) : (
          piece.text
        ),
      )}
    </Txt>
  );
}

const styles = StyleSheet.create({
  text: { lineHeight: SIDE, minHeight: SIDE },
  emoji: { width: SIDE, height: SIDE, verticalAlign: 'top' } as object,
});
