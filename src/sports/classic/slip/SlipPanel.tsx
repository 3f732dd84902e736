import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { decimal } from '@/app/lib/money';
import { AvailableBalance } from '@/lottery/widgets/AvailableBalance';
import { useReducedMotion } from '@/platform/motion';
import { CouponRow } from '@/promotions/CouponRow';
import { countOdds, countWinMoney } from '@/sports/shared/prices';
import { sportsBets } from '@/sports/shared/sportsBets';
import { SmallButton } from '@/ui/controls/buttons';
import { CheckBox } from '@/ui/controls/choices';
import { slide, useShown } from '@/ui/screen/useShown';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';
import { marketOf } from '../markets/outcomes';
import { IN_PLAY, PARLAY } from '../records';
import type { SportBet } from './placeBet';

const ORANGE = '#FF8500';

const LOOKS = {
  own: { ground: '#3c3c3c', rule: '#b6b6b6', tone: 'white', market: '#2fd6ff', odds: ORANGE },
  followed: { ground: '#F2F8FC', rule: surfaces.line, tone: 'main', market: tones.progress, odds: tones.primary },
} as const;

interface Props {
  bet: SportBet;
  /** Where the stake is shown and changed. */
  stake: ReactNode;
  button: { text: string; onPress: () => unknown };
}

/** What is about to be bet and what it would win, at the foot of a screen. Another pick redraws its words alone. */
export const SlipPanel = observer(function SlipPanel({ bet, stake, button }: Props) {
  const { slip, sportId, follows } = bet;
  const { bottom } = useSafeAreaInsets();
  const entrance = useEntrance();
  const { ground, rule } = lookOf(bet);

  return (
    <Animated.View role="region" aria-label="投注单" style={[{ backgroundColor: ground }, entrance]}>
      {bet.eventType === PARLAY ? null : <Match bet={bet} />}
      <View style={[styles.line, styles.pick]}>
        <PickLine bet={bet} />
        <CheckBox
          text="自动接受较佳赔率"
          size={12}
          tone={follows ? 'muted' : 'white'}
          checked={slip.isAutoOdds}
          onChange={slip.setAutoOddsStatus}
        />
      </View>
      <CouponRow
        scene="sport"
        amount={decimal(slip.betAmount).toNumber()}
        id={sportId}
        onDark={!follows}
        onEverySite={Boolean(follows)}
        style={[styles.coupons, { borderTopColor: rule }]}
      />
      <View style={[styles.lower, { paddingBottom: space.tiny + bottom }]}>
        <View style={styles.balance}>
          <AvailableBalance onDark refreshes="byTap" />
        </View>
        <View style={styles.stake}>
          {stake}
          <Win bet={bet} />
          <SmallButton text={button.text} loading={sportsBets.isOut} style={styles.button} onPress={button.onPress} />
        </View>
      </View>
    </Animated.View>
  );
});

const lookOf = ({ follows }: SportBet) => LOOKS[follows ? 'followed' : 'own'];

const Match = observer(function Match({ bet }: { bet: SportBet }) {
  const [leg] = bet.slip.betInfo;
  const { rule, tone, market } = lookOf(bet);
  if (!leg) return null;
  return (
    <View style={[styles.match, { borderBottomColor: rule }]}>
      <View style={styles.line}>
        <Txt tone={tone} lines={1} style={styles.wide}>
          {leg.matchName}
        </Txt>
        <Txt style={{ color: market }}>
          {bet.eventType === IN_PLAY ? '(滚球)' : ''}
          {marketOf(leg)}
        </Txt>
      </View>
      <View style={styles.line}>
        <Txt tone={tone} lines={1} style={styles.wide}>
          {[leg.gameType, leg.homeName && `${leg.homeName} VS ${leg.guestName ?? ''}`].filter(Boolean).join(' ')}
        </Txt>
      </View>
    </View>
  );
});

/** Never cut short: its end is the line and the price. */
const PickLine = observer(function PickLine({ bet }: { bet: SportBet }) {
  const { betInfo } = bet.slip;
  const { tone, odds } = lookOf(bet);
  const isParlay = bet.eventType === PARLAY;
  const hint = isParlay && !bet.follows ? bet.slip.parlayHint : '';
  return (
    <Txt tone={tone} style={styles.wide}>
      {isParlay ? `${betInfo.length}串1` : betInfo[0]?.selectedName.trim()}
      {hint ? <Mark bold>({hint})</Mark> : null}
      <Mark figures style={{ color: odds }}>{` @${countOdds(betInfo).toFixed()}`}</Mark>
    </Txt>
  );
});

const Win = observer(function Win({ bet: { slip, eventType } }: { bet: SportBet }) {
  return (
    <Txt size={13} tone="white" style={styles.wide}>
      元,可赢
      <Mark figures style={styles.win}>
        {countWinMoney(slip.betAmount, slip.betInfo, eventType === PARLAY).toFixed(3)}
      </Mark>
      元
    </Txt>
  );
});

function useEntrance() {
  const shown = useShown(true, 150);
  const translateY = slide(shown, useReducedMotion() ? 0 : space.large);
  return { opacity: shown, transform: [{ translateY }] };
}

const styles = StyleSheet.create({
  match: { borderBottomWidth: StyleSheet.hairlineWidth },
  line: { minHeight: 30, flexDirection: 'row', alignItems: 'center', gap: space.small, paddingHorizontal: space.small },
  pick: { paddingVertical: space.tiny },
  wide: { flex: 1 },
  coupons: { paddingHorizontal: space.small, borderTopWidth: StyleSheet.hairlineWidth, borderBottomWidth: 0 },
  lower: { paddingTop: space.tiny, paddingHorizontal: space.small, backgroundColor: '#565957' },
  balance: { height: 26, justifyContent: 'center' },
  stake: { minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: space.tiny },
  win: { color: ORANGE },
  button: { minWidth: 60 },
});
