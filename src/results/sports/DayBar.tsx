/*
 * Shows a day between two arrows, with a button in the middle that opens the date picker. It holds
 * no state: each choice goes out through `onChange`, and the bar changes only when the parent
 * passes the new `day` back in.
 */
import { StyleSheet, View } from 'react-native';
import { DAY_MS, fromServerText, serverDate, WEEKDAYS } from '@/app/lib/serverTime';
import { serverToday } from '@/app/net/clock';
import { Press } from '@/ui/controls/Press';
import { showDatePicker } from '@/ui/dialogs/datePicker';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, TOUCH_TARGET, tones } from '@/ui/tokens/look';

/**
 * Counts in time instead of editing the text, so the ends of months and years carry over:
 * '2024-02-28' and 1 give '2024-02-29'.
 */
const daysAfter = (day: string, days: number) => serverDate(fromServerText(day) + days * DAY_MS);
/**
 * Both the reading and the weekday are in UTC, so the device's time zone can't shift the day.
 * '2024-01-01' gives 1, a Monday, as Sunday is 0.
 */
const weekday = (day: string) => `星期${WEEKDAYS[new Date(`${day}T00:00:00Z`).getUTCDay()]}`;

/** A day of the platform, with a step to either side. */
export function DayBar({ day, onChange }: { day: string; onChange: (day: string) => void }) {
  async function pick() {
    const picked = await showDatePicker({ title: '选择日期', value: day, max: serverToday() });
    // A picker that gives back no day leaves the current one.
    if (picked) onChange(picked);
  }
  return (
    <View style={styles.bar}>
      <Press label="前一天" style={styles.part} onPress={() => onChange(daysAfter(day, -1))}>
        <Icon name="chevron-left" size={20} color={tones.faint} />
      </Press>
      <Press style={styles.part} onPress={pick}>
        <Icon name="calendar-days" size={16} color={tones.muted} />
        <Txt figures>{day}</Txt>
        <Txt>{weekday(day)}</Txt>
      </Press>
      <Press label="后一天" style={styles.part} onPress={() => onChange(daysAfter(day, 1))}>
        <Icon name="chevron-right" size={20} color={tones.faint} />
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'center', backgroundColor: surfaces.card },
  part: {
    height: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.tiny,
    paddingHorizontal: space.regular,
  },
});
