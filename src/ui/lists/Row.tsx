import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { Badge, Dot } from '@/ui/text/Badge';
import { Txt } from '@/ui/text/Txt';
import { surfaces, type Tone, tones } from '@/ui/tokens/look';

interface RowProps {
  title: string;
  /** A second line below the title: the row is then 65 high instead of 45. Words in it may stand out by `Mark`. */
  note?: ReactNode;
  icon?: IconName;
  iconColor?: string;
  /** A round picture of 30 at the start, in place of an icon. */
  picture?: ReactNode;
  /** At the right end: a text, or an element of your own. */
  value?: ReactNode;
  badge?: number;
  dot?: boolean;
  /** Shown when the row can be pressed, unless false. */
  arrow?: boolean;
  /** The hairline below; false for the last row of a block. */
  line?: boolean;
  onPress?: () => unknown;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A row of a menu or of settings. */
export function Row({
  title,
  note,
  icon,
  iconColor = tones.muted,
  picture,
  value,
  badge = 0,
  dot,
  arrow = true,
  line = true,
  onPress,
  disabled,
  style,
}: RowProps) {
  const content = (
    <>
      {picture ? (
        <View style={styles.picture}>{picture}</View>
      ) : icon ? (
        <Icon name={icon} size={18} color={iconColor} style={styles.icon} />
      ) : null}
      <View style={[styles.texts, value ? styles.besideValue : styles.fill]}>
        <View style={styles.titleLine}>
          <Txt size={note ? 16 : 14} lines={1} style={styles.shrink}>
            {title}
          </Txt>
          {dot ? <Dot style={styles.dot} /> : null}
        </View>
        {note ? (
          <Txt size={12} tone="muted" lines={1} style={styles.note}>
            {note}
          </Txt>
        ) : null}
      </View>
      {typeof value === 'string' || typeof value === 'number' ? (
        <Txt size={note ? 14 : 13} tone="muted" lines={1} style={styles.value}>
          {value}
        </Txt>
      ) : value ? (
        <View style={styles.valueElement}>{value}</View>
      ) : null}
      <Badge count={badge} />
      {onPress && arrow ? <RowArrow /> : null}
      {line ? <View style={[styles.line, { left: picture ? 57 : 0 }]} /> : null}
    </>
  );
  const rowStyle = [styles.row, note !== undefined && styles.twoLines, style];
  return onPress ? (
    <Press feedback="tint" disabled={disabled} onPress={onPress} style={rowStyle}>
      {content}
    </Press>
  ) : (
    <View style={rowStyle}>{content}</View>
  );
}

/** The pale arrow at the end of what leads further. */
export function RowArrow() {
  return <Icon name="chevron-right" size={14} line={1.75} color={surfaces.arrow} style={styles.arrow} />;
}

interface RecordRowProps {
  title: string;
  /** When it was, as a rule. */
  note: string;
  /** Red is for what was won. */
  sum?: string;
  sumTone?: Tone;
  state?: string;
  stateTone?: Tone;
  onPress?: () => unknown;
}

/** A row of a list of orders or bookings: the name gives way, never the sum. */
export function RecordRow({ title, note, sum, sumTone, state, stateTone = 'muted', onPress }: RecordRowProps) {
  const content = (
    <>
      <View style={styles.fill}>
        <Txt size={15} lines={1}>
          {title}
        </Txt>
        <Txt size={12} tone="muted" lines={1} style={styles.note}>
          {note}
        </Txt>
      </View>
      <View style={styles.end}>
        {sum ? (
          <Txt size={16} tone={sumTone} figures lines={1} style={styles.sum}>
            {sum}
          </Txt>
        ) : null}
        {state ? (
          <Txt size={sum ? 12 : 14} tone={stateTone} lines={1} style={sum ? styles.note : undefined}>
            {state}
          </Txt>
        ) : null}
      </View>
      <View style={styles.line} />
    </>
  );
  const rowStyle = [styles.row, styles.twoLines];
  return onPress ? (
    <Press feedback="tint" onPress={onPress} style={rowStyle}>
      {content}
    </Press>
  ) : (
    <View style={rowStyle}>{content}</View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 45,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 15,
    // The line's room, so that the content is in the middle of what is white.
    paddingBottom: StyleSheet.hairlineWidth,
    backgroundColor: surfaces.card,
  },
  twoLines: { minHeight: 65 },
  fill: { flex: 1 },
  shrink: { flexShrink: 1 },
  icon: { marginRight: 10 },
  picture: { width: 30, marginRight: 12 },
  texts: { justifyContent: 'center' },
  besideValue: { flexShrink: 0, maxWidth: '62%' },
  titleLine: { flexDirection: 'row', alignItems: 'center' },
  dot: { alignSelf: 'flex-start', marginLeft: 3 },
  note: { marginTop: 3 },
  value: { flex: 1, marginLeft: 10, textAlign: 'right' },
  valueElement: { flex: 1, marginLeft: 10, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  arrow: { marginLeft: 10 },
  line: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: StyleSheet.hairlineWidth,
    backgroundColor: surfaces.line,
  },
  end: { maxWidth: '60%', alignItems: 'flex-end', marginLeft: 10 },
  sum: { fontWeight: '500' },
});
