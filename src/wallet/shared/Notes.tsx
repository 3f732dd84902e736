import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Txt } from '@/ui/text/Txt';
import { space, type Tone } from '@/ui/tokens/look';

interface Props {
  title: string;
  /** What is false among them is left out. */
  lines: readonly (string | false)[];
  /** In red, below the others. */
  warnings?: readonly string[];
  tone?: Tone;
  style?: StyleProp<ViewStyle>;
}

/** Steps to follow or things to mind, under a form. */
export function Notes({ title, lines, warnings = [], tone, style }: Props) {
  return (
    <View style={[styles.notes, style]}>
      <Txt size={13} bold tone={tone}>
        {title}
      </Txt>
      {[...lines, ...warnings].map((line) =>
        line ? (
          <Txt key={line} size={13} tone={warnings.includes(line) ? 'primary' : (tone ?? 'muted')}>
            {line}
          </Txt>
        ) : null,
      )}
    </View>
  );
}

const styles = StyleSheet.create({ notes: { gap: space.tiny, margin: space.regular } });
