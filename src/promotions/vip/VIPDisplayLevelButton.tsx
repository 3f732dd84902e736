/*
 * Draws a VIP level as a badge: its name in capitals on a gradient label, with a diamond laid over
 * the left end. The one number `size` sets the height of the row, the sides of the diamond and the
 * left margin of the label, so these change together. A press hands the level name back to the
 * caller.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Path, Svg } from '@/platform/svg';
import { Press } from '@/ui/controls/Press';
import { Gradient } from '@/ui/pictures/Gradient';
import { Txt } from '@/ui/text/Txt';
import { Colors } from '@/ui/tokens/palette';

interface Props {
  /**
   * Goes to `onPress` as it came, not in capitals. When undefined it counts as 1, on the badge and
   * in the call alike.
   */
  levelName?: string | number;
  onPress?: (levelName: string | number) => unknown;
  /** Its height, and the side of the diamond. */
  size?: number;
  /**
   * Merged after the computed left margin, so it can replace that too.
   */
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  diamondStyle?: StyleProp<ViewStyle>;
}

/** A VIP level on gold. */
export function VIPDisplayLevelButton(props: Props) {
  const { levelName = 1, onPress, size = 22.5, containerStyle, textStyle, diamondStyle } = props;
  const text = String(levelName).toUpperCase();
  // At size 22.5 the label starts at 11.25, under the middle of the diamond, and its padding of 14
  // brings the text to about 25, clear of the diamond. From size 28 on the text would start
  // beneath it, unless the styles passed in make room.
  return (
    <Press label={text} style={[styles.badge, { height: size }]} hitSlop={11} onPress={() => onPress?.(levelName)}>
      <View style={[styles.label, { marginLeft: size / 2 }, containerStyle]}>
        <Gradient from={Colors.vipLightGold} to={Colors.vipDownGold} />
        <Txt size={12} bold lines={1} style={[styles.text, textStyle]}>
          {text}
        </Txt>
      </View>
      <View style={[styles.diamond, diamondStyle]}>
        <Diamond size={size} />
      </View>
    </Press>
  );
}

/**
 * The strokes are measured in the 24-unit box and so grow with `size`. The filled outline must
 * come before the inner lines, or its fill would cover them.
 */
export const Diamond = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" strokeWidth={1.3} strokeLinejoin="round">
    <Path d="M6.500 4.500h11L22.500 10 12 20.500 1.500 10z" fill="#fffbe8" stroke={Colors.brownRed} />
    <Path
      d="M1.500 10h21M6.500 4.500 8.500 10 12 20.500 15.500 10l2-5.500M8.500 10 12 4.500 15.500 10"
      fill="none"
      stroke="#c77700"
    />
  </Svg>
);

const styles = StyleSheet.create({
  badge: { flexDirection: 'row', alignItems: 'center', flexShrink: 0 },
  label: {
    height: '82%',
    paddingLeft: 14,
    paddingRight: 7,
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'rgba(255, 165, 0, .29)',
    borderTopRightRadius: 8.5,
    borderBottomRightRadius: 8.5,
  },
  text: { fontSize: 11, color: Colors.brownRed },
  diamond: { position: 'absolute', left: 0 },
});
