/*
 * Lists the wage periods of one wage type as cards that unfold on a press. The type comes from the
 * route, `wageHistory` loads the periods in one go, and the screen frame shows the list's state
 * and offers the retry. Each card keeps its own open flag, so several can be open at once.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Figure } from '@/app/lib/records';
import { useParams } from '@/app/navigation/params';
import { SignedIn } from '@/app/session/SignedIn';
import { Press } from '@/ui/controls/Press';
import { FoldArrow } from '@/ui/lists/Fold';
import { Screen } from '@/ui/screen/Screen';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, surfaces, type Tone } from '@/ui/tokens/look';
import type { WagePeriod } from '../records';
import { periodText, wageHistory } from './wages';

const TITLE = '查看历史工资';

/**
 * Keyed by the exact status text of the server. Any other text, or none, finds undefined, and
 * `Fact` then falls back to its default tone.
 */
const STATUS_TONES: Record<string, Tone> = { 进行中: 'primary', 待审核: 'progress' };

export const AgentSalaryHistoryScreen = () => (
  <SignedIn title={TITLE}>
    <SalaryHistory />
  </SignedIn>
);

const SalaryHistory = observer(function SalaryHistory() {
  const { type } = useParams('AgentSalaryHistory');
  // Made once per mount; a list built in the render body would lose its rows at each render.
  const [periods] = useState(() => wageHistory(type));
  // `void` keeps the promise from being returned to React as a cleanup.
  useEffect(() => void periods.open(), [periods]);

  return (
    <Screen title={TITLE} state={periods.inPlace} onRetry={periods.refresh}>
      {periods.rows.map((period, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: periods have no id, and the list is loaded once
        <HistoryRow key={place} period={period} />
      ))}
    </Screen>
  );
});

/**
 * The whole card is the button, so a press on the unfolded figures folds it again. Dates, wage and
 * status are always visible; bets, user count and rate only when open.
 */
function HistoryRow({ period }: { period: WagePeriod }) {
  const [isOpen, setOpen] = useState(false);
  // `status` falls back to an empty text because it is also the key into `STATUS_TONES`.
  const { wageAmount, status = '', betAmount, userCount, percent } = period;
  return (
    <Press feedback="tint" aria-expanded={isOpen} style={styles.card} onPress={() => setOpen(!isOpen)}>
      <View style={styles.block}>
        <View style={styles.line}>
          <Fact label="工资周期" value={periodText(period, '-')} />
          <FoldArrow open={isOpen} />
        </View>
        <View style={styles.line}>
          <Fact label="工资资金" value={wageAmount} />
          <Fact label="状态" value={status} tone={STATUS_TONES[status]} />
        </View>
      </View>
      {isOpen ? (
        <View style={[styles.block, styles.more]}>
          <View style={styles.line}>
            <Fact label="投注" value={betAmount} />
            <Fact label="人数" value={userCount} />
          </View>
          <Fact label="比例" value={percent} />
        </View>
      ) : null}
    </Press>
  );
}

/**
 * A missing value leaves just the label. The two blanks sit in a template string because JSX drops
 * blanks at the end of a line.
 */
const Fact = ({ label, value = '', tone = 'main' }: { label: string; value?: Figure; tone?: Tone }) => (
  <Txt tone="muted" figures>
    {`${label}  `}
    <Mark tone={tone}>{value}</Mark>
  </Txt>
);

const styles = StyleSheet.create({
  card: { marginTop: space.small, backgroundColor: surfaces.card },
  block: { gap: space.small, padding: space.regular },
  more: { backgroundColor: '#e9f1f6' },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
