import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CopyButton } from '@/ui/controls/CopyButton';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, TOUCH_TARGET, type Tone } from '@/ui/tokens/look';

export interface DetailLine {
  label: string;
  /** A text, which takes further lines rather than being cut, or an element of your own. */
  value: ReactNode;
  tone?: Tone;
  /** For a bet's number: beside its button the last figures would stand alone on a second line. */
  small?: boolean;
  /** Adds a `CopyButton`: for the value, or for the text given here. */
  copy?: boolean | string;
  /** Its toast in place of the usual one. */
  copied?: string;
}

interface Props {
  /** What is false or missing among them is left out. */
  lines: readonly (DetailLine | false | undefined)[];
  /** Higher lines with hairlines between them. */
  ruled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The facts of an order or an account: labels at the left, values at the right. Brings no room at its sides. */
export function DetailLines({ lines, ruled, style }: Props) {
  return (
    <View style={style}>
      {lines
        .filter((line): line is DetailLine => Boolean(line))
        .map(({ label, value, tone, small, copy, copied }, place) => {
          const text = typeof value === 'string' || typeof value === 'number' ? value : undefined;
          return (
            <View
              key={label}
              style={[styles.line, (ruled || !!copy) && styles.high, ruled && place > 0 && styles.ruled]}
            >
              <Txt tone="muted" style={styles.label}>
                {label}
              </Txt>
              <View style={styles.value}>
                {text === undefined ? (
                  value
                ) : (
                  <Txt size={small ? 12 : 14} tone={tone} figures selectable style={styles.text}>
                    {text}
                  </Txt>
                )}
              </View>
              {copy ? <CopyButton text={copy === true ? text : copy} label={label} done={copied} /> : null}
            </View>
          );
        })}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.small, paddingVertical: 7 },
  high: { minHeight: TOUCH_TARGET },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: surfaces.line },
  // A name that the server gives must leave the value its room.
  label: { maxWidth: '60%' },
  value: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  text: { minWidth: 0, flexShrink: 1, textAlign: 'right' },
});
