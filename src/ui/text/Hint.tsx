/*
 * Two ways to set an icon before a short explanation, both built from `Icon` and `Txt` in a row
 * and sharing one text style.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '../pictures/Icon';
import { space, surfaces, tones } from '../tokens/look';
import { Txt } from './Txt';

/** Something to know about the field or the button beside it. */
export const Hint = ({ text, style }: { text: string; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.hint, style]}>
    <Icon name="circle-exclamation-point" size={14} color={tones.muted} />
    <Txt size={13} tone="muted" style={styles.text}>
      {text}
    </Txt>
  </View>
);

/** Something to know about a whole screen, across its top. */
export const NoticeStrip = ({ text }: { text: string }) => (
  <View style={styles.strip}>
    <Icon name="info" size={18} color={tones.notice} />
    <Txt size={13} tone="notice" style={styles.text}>
      {text}
    </Txt>
  </View>
);

/**
 * `text` must be able to shrink: in a row it would otherwise keep its full width and run past the
 * edge instead of wrapping. `hint` centres its icon on the text, while in `strip` the icon stays
 * at the first line.
 */
const styles = StyleSheet.create({
  hint: { flexDirection: 'row', alignItems: 'center', gap: space.tiny },
  strip: {
    flexDirection: 'row',
    gap: 7,
    paddingVertical: 9,
    paddingHorizontal: space.regular,
    backgroundColor: surfaces.noticeStrip,
  },
  text: { flexShrink: 1 },
});
