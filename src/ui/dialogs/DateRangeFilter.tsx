import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { daysBetween } from '@/app/lib/serverTime';
import { serverDaysAgo } from '@/app/net/clock';
import { ChoiceGrid } from '@/ui/controls/ChoiceGrid';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { DatePicker } from '@/ui/fields/DatePicker';
import { Icon } from '@/ui/pictures/Icon';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import { DayLimitHint, refusesDays } from './dayLimit';
import { showSheet } from './sheet';
import { showToast } from './toast';

/** Days of the platform, as "YYYY-MM-DD". */
export interface DateRange {
  startDate: string;
  endDate: string;
  /** 0 yesterday, 1 the last seven days, 2 the last thirty, 3 two days of his own. */
  type: number;
}

interface FilterOptions {
  /** The range in force. With a `type` of null he must choose one; with none at all it is yesterday. */
  range?: Partial<Omit<DateRange, 'type'>> & { type?: number | null };
  /** The most days that the site lets him ask for; 0 for any number. */
  limit?: number | string;
}

/** `from` and `to` in days before today. */
const presets = [
  { key: 0, title: '昨天', from: 1, to: 1 },
  { key: 1, title: '近七天', from: 6, to: 0 },
  { key: 2, title: '近30天', from: 29, to: 0 },
];
const OWN_DAYS = 3;
const DAYS_ON_OFFER = 360;

/** The sheet "选择时间段" of the record lists. Answers the range; undefined when it is closed without one. */
export function DateRangeFilter(options: FilterOptions = {}): Promise<DateRange | undefined> {
  return showSheet<DateRange>({
    title: '选择时间段',
    cancelText: null,
    render: (answer) => <Panel {...options} answer={answer} />,
  });
}

const object = (text: string) => showToast(text, { position: 100 });

function Panel({ range = {}, limit, answer }: FilterOptions & { answer: (range: DateRange) => unknown }) {
  const [type, setType] = useState(range.type === undefined ? 0 : range.type);
  const [startDate, setStartDate] = useState(range.startDate || serverDaysAgo(10));
  const [endDate, setEndDate] = useState(range.endDate || serverDaysAgo(0));
  const mostDays = Number(limit) || 0;
  const isOwn = type === OWN_DAYS;

  function confirm() {
    if (type === null) return object('必须选择一个时间');
    const preset = presets.find(({ key }) => key === type);
    const span = preset ? preset.from - preset.to + 1 : daysBetween(startDate, endDate);
    if (refusesDays(span, mostDays)) return;
    if (preset) answer({ startDate: serverDaysAgo(preset.from), endDate: serverDaysAgo(preset.to), type });
    else answer({ startDate, endDate, type });
  }

  const picker = { min: serverDaysAgo(DAYS_ON_OFFER), onOpen: () => setType(OWN_DAYS), style: styles.day };
  return (
    <View style={styles.panel}>
      <ChoiceGrid options={presets} value={type ?? undefined} onChange={setType} />
      <View style={styles.days}>
        <DatePicker
          {...picker}
          title="开始时间"
          value={startDate}
          onChange={(day) => (day <= endDate ? setStartDate(day) : object('必须小于结束时间'))}
        />
        <View style={[styles.between, isOwn && styles.chosen]}>
          <Icon name="minus" size={14} color={isOwn ? tones.white : tones.muted} />
        </View>
        <DatePicker
          {...picker}
          title="结束时间"
          value={endDate}
          onChange={(day) => (day >= startDate ? setEndDate(day) : object('必须大于起始时间'))}
        />
      </View>
      <DayLimitHint limit={mostDays} />
      <PrimaryButton text="确定" style={styles.confirm} onPress={confirm} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: space.small },
  days: { flexDirection: 'row', overflow: 'hidden', borderRadius: corners.field, backgroundColor: surfaces.card },
  day: { flex: 1, height: 50, borderWidth: 0 },
  between: { width: 36, alignItems: 'center', justifyContent: 'center' },
  chosen: { backgroundColor: tones.primary },
  confirm: { marginTop: space.medium },
});
