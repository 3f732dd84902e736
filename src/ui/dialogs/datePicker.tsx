import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { twoDigits } from '@/app/lib/serverTime';
import { serverToday } from '@/app/net/clock';
import { openWheels, WHEEL_HEIGHT, WheelPanel } from './picker';
import { Wheel } from './Wheel';

const DAY = 'YYYY-MM-DD';
/** How far back the wheel goes where no first day is given. */
const YEARS_BACK = 10;

export interface DateOptions {
  title?: string;
  /** Where the wheels start; now when it is empty. */
  value?: string;
  /** Of the answer. With a time it is the phone's; a day alone is the platform's. */
  format?: typeof DAY | 'YYYY-MM-DD HH:mm' | 'YYYY-MM-DD HH:mm:ss';
  /** The first and the last day on offer; the last is today when missing. */
  min?: string;
  max?: string;
}

/** Wheels for a day, or a day and a time. Answers its text; undefined for "取消". Lies over a sheet that is open. */
export function showDatePicker(options: DateOptions = {}): Promise<string | undefined> {
  return openWheels<string>(options.title, (answer) => <DateWheels {...options} answer={answer} />);
}

const units = ['年', '月', '日', '时', '分'];

const numbersOf = (text: string) => (text.match(/\d+/g) ?? []).map(Number);

interface Column {
  first: number;
  last: number;
  chosen: number;
}

/** From the year to the minute: what each wheel offers under those before it, and the nearest to what is wanted. */
function columnsFor(wanted: number[], min: number[], max: number[]): Column[] {
  const columns: Column[] = [];
  for (const place of units.keys()) {
    const before = columns.map(({ chosen }) => chosen);
    const [year = 0, month = 0] = before;
    const limit = (day: number[]) => (before.every((number, at) => number === day[at]) ? day[place] : undefined);
    const first = limit(min) ?? (place < 3 ? 1 : 0);
    const last = limit(max) ?? [year, 12, new Date(year, month, 0).getDate(), 23, 59][place] ?? first;
    columns.push({ first, last, chosen: Math.min(Math.max(wanted[place] ?? first, first), last) });
  }
  return columns;
}

function DateWheels({ title, value, format = DAY, min, max, answer }: DateOptions & { answer(text?: string): void }) {
  const hasTime = format !== DAY;
  const [now] = useState(() => (hasTime ? dayjs().format('YYYY-MM-DD HH:mm') : serverToday()));
  const lastDay = max ?? now.slice(0, DAY.length);
  const firstDay = min ?? `${dayjs(lastDay).year() - YEARS_BACK}-01-01`;
  // Texts of this form sort as their days do.
  const start = value || now;
  const [wanted, setWanted] = useState(() =>
    numbersOf(start < firstDay ? firstDay : start.slice(0, DAY.length) > lastDay ? lastDay : start),
  );
  const columns = columnsFor(wanted, numbersOf(firstDay), numbersOf(lastDay));
  const [year, month, day, hour, minute] = columns.map(({ chosen }) => twoDigits(chosen));
  const text = `${year}-${month}-${day} ${hour}:${minute}:00`.slice(0, format.length);

  return (
    <WheelPanel title={title} onCancel={() => answer()} onConfirm={() => answer(text)}>
      <View style={styles.wheels}>
        {columns.slice(0, hasTime ? 5 : 3).map(({ first, last, chosen }, place) => (
          // A wheel that gets other numbers is made anew, on the chosen one.
          <View key={`${units[place]}${first}-${last}`} style={place === 0 ? styles.years : styles.wheel}>
            <Wheel
              texts={Array.from({ length: last - first + 1 }, (_, step) => `${twoDigits(first + step)}${units[place]}`)}
              start={chosen - first}
              height={WHEEL_HEIGHT}
              onTurn={(step) => {
                if (first + step !== chosen) setWanted((old) => Object.assign([...old], { [place]: first + step }));
              }}
            />
          </View>
        ))}
      </View>
    </WheelPanel>
  );
}

const styles = StyleSheet.create({ wheels: { flexDirection: 'row' }, years: { flex: 1.3 }, wheel: { flex: 1 } });
