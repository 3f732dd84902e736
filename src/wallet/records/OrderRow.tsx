import { StyleSheet, View } from 'react-native';
import { recordTime } from '@/app/lib/timeText';
import { Press } from '@/ui/controls/Press';
import { RowArrow } from '@/ui/lists/Row';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';

interface Props {
  name: string | undefined;
  sum: string;
  hasBonus?: boolean;
  time: string | undefined;
  state: string | undefined;
  /** It isn't through yet. */
  isOpen: boolean;
  onPress: () => unknown;
}

/** A deposit or a withdrawal. The name gives way, never the sum. */
export function OrderRow({ name, sum, hasBonus, time, state, isOpen, onPress }: Props) {
  return (
    <Press feedback="tint" style={styles.row} onPress={onPress}>
      <View style={styles.texts}>
        <View style={styles.title}>
          <Txt size={15} lines={1} style={styles.name}>
            {name}
          </Txt>
          <Txt size={15} bold figures style={styles.sum}>
            {sum}
          </Txt>
          {hasBonus ? (
            <View role="img" aria-label="含优惠">
              <Icon name="gift" size={16} color={tones.primary} />
            </View>
          ) : null}
        </View>
        <Txt size={12} tone="muted">
          {recordTime(time)}
        </Txt>
      </View>
      <Txt tone={isOpen ? 'primary' : 'main'}>{state}</Txt>
      <RowArrow />
    </Press>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 65,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: space.regular,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
    backgroundColor: surfaces.card,
  },
  texts: { flex: 1, gap: 3, marginRight: space.small },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.tiny },
  name: { flexShrink: 1 },
  sum: { flexShrink: 0 },
});
