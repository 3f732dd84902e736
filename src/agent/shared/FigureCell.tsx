import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Figure } from '@/app/lib/records';
import { Press } from '@/ui/controls/Press';
import { RowArrow } from '@/ui/lists/Row';
import { Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';

/** Stands for a figure that hasn't arrived. */
export const NOT_YET = '-';

interface Props {
  caption: string;
  value: Figure | undefined;
  onRed?: boolean;
  /** It has half of the screen, not a third. */
  wide?: boolean;
  /** Opens what it is made of. */
  onPress?: () => unknown;
  style?: StyleProp<ViewStyle>;
}

/** A caption over its figure. A long one is written smaller, never cut. */
export function FigureCell({ caption, value = '', onRed, wide, onPress, style }: Props) {
  const length = String(value).length / (wide ? 1.5 : 1);
  const content = (
    <>
      <View style={styles.caption}>
        <Txt size={13} tone={onRed ? 'white' : 'muted'} lines={1}>
          {caption}
        </Txt>
        {onPress ? (
          <View style={styles.arrow}>
            <RowArrow />
          </View>
        ) : null}
      </View>
      <Txt
        size={length > 12 ? 12 : length > 9 ? 15 : 18}
        tone={onRed ? 'white' : 'primary'}
        bold
        figures
        center
        style={styles.figure}
      >
        {value}
      </Txt>
    </>
  );
  return onPress ? (
    <Press feedback="tint" label={`${caption} ${value}`} style={[styles.cell, style]} onPress={onPress}>
      {content}
    </Press>
  ) : (
    <View accessible aria-label={`${caption} ${value}`} style={[styles.cell, style]}>
      {content}
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { minHeight: 65, alignItems: 'center', justifyContent: 'center', gap: 2, paddingHorizontal: space.tiny },
  caption: { justifyContent: 'center' },
  arrow: { position: 'absolute', right: -14 },
  figure: { maxWidth: '100%', minHeight: 25, lineHeight: 25 },
});
