import { Fragment } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Mark, Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';
import { Fold } from './Fold';

export interface NumberedLine {
  text?: string;
  /** Follows the text in red. */
  highlight?: string;
  /** Its sub-lines, which count from 1 again. */
  list?: readonly NumberedLine[];
}

interface Props {
  lines?: readonly NumberedLine[];
  /** What stands before a line, and before a sub-line. */
  number?: (count: number) => string;
  subNumber?: (count: number) => string;
  style?: StyleProp<ViewStyle>;
}

/** Rules, one under the other. */
export function NumberedLines({ lines = [], number = (count) => `${count}. `, subNumber = number, style }: Props) {
  return (
    <View style={[styles.lines, style]}>
      {lines.map(({ text = '', highlight, list }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a line is its number
        <Fragment key={place}>
          <Txt>
            {number(place + 1) + text}
            {highlight ? <Mark tone="primary">{highlight}</Mark> : null}
          </Txt>
          {list?.length ? <NumberedLines lines={list} number={subNumber} style={styles.indented} /> : null}
        </Fragment>
      ))}
    </View>
  );
}

/** The same under a title that folds them away. */
export function RuleFold({ title, startsOpen, style, ...lines }: Props & { title: string; startsOpen?: boolean }) {
  return (
    <Fold title={title} wraps startsOpen={startsOpen} style={style}>
      <NumberedLines {...lines} style={styles.folded} />
    </Fold>
  );
}

const styles = StyleSheet.create({
  lines: { gap: space.small },
  indented: { gap: space.tiny, marginLeft: space.medium },
  folded: { padding: space.regular },
});
