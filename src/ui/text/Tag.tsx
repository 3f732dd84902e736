import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { corners, surfaces } from '@/ui/tokens/look';
import { Txt } from './Txt';

const grounds = {
  primary: '#fbe6e6',
  progress: '#e9f1f6',
  done: '#ebf5eb',
  notice: surfaces.noticeStrip,
  muted: surfaces.pressed,
} as const;

interface Props {
  text: string;
  /** What it says: a condition, in progress, done, waits for the player, over. */
  tone?: keyof typeof grounds;
  style?: StyleProp<ViewStyle>;
}

/** A state or a condition in a word or two. */
export function Tag({ text, tone = 'primary', style }: Props) {
  return (
    <View style={[styles.tag, { backgroundColor: grounds[tone] }, style]}>
      <Txt size={12} tone={tone} lines={1}>
        {text}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    height: 20,
    paddingHorizontal: 7,
    justifyContent: 'center',
    alignSelf: 'flex-start',
    borderRadius: corners.tag,
  },
});
