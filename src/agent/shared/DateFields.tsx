import { StyleSheet, View } from 'react-native';
import { DatePicker } from '@/ui/fields/DatePicker';
import { Icon } from '@/ui/pictures/Icon';
import { space, tones } from '@/ui/tokens/look';
import type { DateSpan } from '../records';

interface Props extends DateSpan {
  onStart: (day: string) => void;
  onEnd: (day: string) => void;
}

/** The first and the last day, side by side in the rest of a row. */
export const DateFields = ({ startDate, endDate, onStart, onEnd }: Props) => (
  <View style={styles.fields}>
    <DatePicker title="开始时间" value={startDate} onChange={onStart} style={styles.field} />
    <Icon name="minus" size={12} color={tones.muted} />
    <DatePicker title="结束时间" value={endDate} onChange={onEnd} style={styles.field} />
  </View>
);

const styles = StyleSheet.create({
  fields: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.tiny },
  field: { flex: 1, paddingHorizontal: 0 },
});
