import { memo, useCallback, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { WEEKDAYS } from '@/app/lib/serverTime';
import { useStores } from '@/app/lib/stores';
import { goBack } from '@/app/navigation/navigation';
import { serverToday } from '@/app/net/clock';
import { SmallButton } from '@/ui/controls/buttons';
import { Press } from '@/ui/controls/Press';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';
import { agentStores } from '../stores';
import { afterTap, type MarkedDays, monthsAround, monthToDate } from './calendar';

const header = () => (
  <>
    <PageHeader headerTitle="按照日期查找" />
    <View style={styles.weekdays}>
      {[...WEEKDAYS].map((name) => (
        <Txt key={name} size={13} tone="muted" center style={styles.fill}>
          {name}
        </Txt>
      ))}
    </View>
  </>
);

/** Picks the days of the team's statistics. */
export function AgentDatepickerScreen() {
  const { agentForm } = useStores(agentStores);
  const [today] = useState(serverToday);
  const [months] = useState(() => monthsAround(today));
  const [marked, setMarked] = useState<MarkedDays | undefined>(monthToDate(today));
  const { startDate = today, endDate = today } = marked ?? {};
  const scroll = useRef<ScrollView>(null);
  const tap = useCallback((day: string) => setMarked((before) => afterTap(before, day)), []);

  function confirm() {
    goBack();
    agentForm.setRange({ startDate, endDate });
  }

  function markOf(day: string): Pick<DayProps, 'mark' | 'label'> {
    if (!marked || day < startDate || day > endDate) return {};
    if (day === startDate) return { mark: 'end', label: marked.startLabel };
    return day === endDate ? { mark: 'end', label: marked.endLabel } : { mark: 'between' };
  }

  const footer = (
    <View style={styles.footer}>
      <View style={styles.fill}>
        <Txt size={12} tone="muted">
          起止日期
        </Txt>
        <Txt figures>{[startDate, endDate].map((day) => day.replaceAll('-', '.')).join(' - ')}</Txt>
      </View>
      <SmallButton text="确定" style={styles.confirm} onPress={confirm} />
    </View>
  );

  return (
    <Screen header={header()} footer={footer} scrollRef={scroll} backgroundColor={surfaces.card}>
      {months.map(({ title, weekday, days }) => (
        <View
          key={title}
          onLayout={({ nativeEvent }) => {
            if (days.includes(today)) scroll.current?.scrollTo({ y: nativeEvent.layout.y, animated: false });
          }}
        >
          <Txt size={15} bold role="heading" style={styles.month}>
            {title}
          </Txt>
          <View style={styles.days}>
            <View style={{ width: `${weekday * DAY_WIDTH}%` }} />
            {days.map((day) => (
              <Day key={day} day={day} {...markOf(day)} disabled={day > today} onPress={tap} />
            ))}
          </View>
        </View>
      ))}
    </Screen>
  );
}

interface DayProps {
  day: string;
  mark?: 'end' | 'between';
  label?: string;
  disabled: boolean;
  onPress: (day: string) => void;
}

const Day = memo(function Day({ day, mark, label, disabled, onPress }: DayProps) {
  const tone = mark === 'end' ? 'white' : 'main';
  return (
    <Press
      label={day}
      chosen={mark !== undefined}
      disabled={disabled}
      hitSlop={0}
      style={[styles.day, mark && styles[mark]]}
      onPress={() => onPress(day)}
    >
      <Txt size={15} tone={tone} figures>
        {Number(day.slice(8))}
      </Txt>
      {label ? (
        <Txt size={12} tone={tone}>
          {label}
        </Txt>
      ) : null}
    </Press>
  );
});

/** In percent, a little less than a seventh so that rounding never wraps a week. */
const DAY_WIDTH = 14.28;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  weekdays: { height: 35, flexDirection: 'row', alignItems: 'center', backgroundColor: surfaces.pressed },
  month: { margin: space.regular },
  days: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 4 },
  day: { width: `${DAY_WIDTH}%`, height: 46, alignItems: 'center', justifyContent: 'center' },
  end: { backgroundColor: tones.primary },
  between: { backgroundColor: '#ffdede' },
  footer: { height: 50, flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.regular },
  confirm: { width: 80, height: 36 },
});
