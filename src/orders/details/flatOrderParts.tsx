/*
 * Supplies the pieces that both flat sports screens draw with: the red header with teams and order
 * number, the pick with its odds, and the block for one leg of a parlay. They hold no state and
 * load nothing; the screens pass in the order or the leg. The header can be drawn before the order
 * has arrived, and fills in afterwards.
 */
import { StyleSheet, View } from 'react-native';
import { CopyButton } from '@/ui/controls/CopyButton';
import { DashLine } from '@/ui/screen/DashLine';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Mark, Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import type { FlatLeg, SportOrderRecord } from '../records';
import { RedBand } from './DetailScreen';

interface HeaderProps {
  /** Missing until it has loaded. */
  order: SportOrderRecord | undefined;
  /** In place of the teams. */
  title?: string;
}

/** Who plays, and the number of the order. */
export function FlatOrderHeader({ order, title }: HeaderProps) {
  // A function, since it is handed to PageHeader to draw in the centre. Both names take an equal
  // share of the width, which keeps the VS circle in the middle however long they are. The font
  // scale of VS is held at 1 so that it fits its circle of 26.
  const teams = () => (
    <View role="heading" style={styles.teams}>
      <Txt size={16} tone="white" bold lines={1} style={[styles.team, styles.home]}>
        {order?.homeName}
      </Txt>
      <View style={styles.versus}>
        <Txt size={12} tone="primary" bold maxFontSizeMultiplier={1}>
          VS
        </Txt>
      </View>
      <Txt size={16} tone="white" bold lines={1} style={styles.team}>
        {order?.guestName}
      </Txt>
    </View>
  );
  // The teams show only with an order and no title given at all; an empty title still counts as
  // given and yields "投注详情". The area below keeps a minimum height of 56, so the header doesn't
  // jump when the order number appears.
  return (
    <RedBand>
      <PageHeader
        isAlphaZero
        headerTitle={title || '投注详情'}
        headerCenter={order && title === undefined ? teams : undefined}
        rightWidth={34}
      />
      <View style={styles.below}>
        {order ? (
          <View style={styles.number}>
            <Txt size={13} figures selectable style={styles.shrinks}>
              <Mark bold>注单号 </Mark>
              {order.orderNo || '/'}
            </Txt>
            <CopyButton text={order.orderNo} label="注单号" done="注单号复制成功!" />
          </View>
        ) : null}
      </View>
    </RedBand>
  );
}

/** What was picked, at which price. */
export const Pick = ({ text, odds = 1, right }: { text?: string; odds?: FlatLeg['odds']; right?: boolean }) => (
  <Txt figures style={[styles.shrinks, right && styles.home]}>
    {text}
    <Mark style={styles.odds}>@{odds}</Mark>
  </Txt>
);

/**
 * The key type admits undefined, so a leg without a result can be looked up directly. That, like
 * an unknown code, finds nothing, and the place beside the pick stays empty.
 */
const RESULT_WORDS = new Map<string | undefined, string>([
  ['win', '赢'],
  ['win_half', '赢一半'],
  ['lose', '输'],
  ['lose_half', '输一半'],
  ['back', '和局'],
  ['wait', '等待结果'],
  ['abnormal', '无效'],
]);

/**
 * One leg of a parlay. The dashed line belongs to the leg above it, so the last leg has to be told
 * that it is the last, or the card would end in a line.
 */
export function ParlayLeg({ leg, isLast }: { leg: FlatLeg; isLast: boolean }) {
  return (
    <View style={styles.leg}>
      <Txt size={15} bold>
        综合过关
      </Txt>
      <Txt tone="muted">{leg.playTypeName}</Txt>
      <Txt tone="muted">{leg.matchName}</Txt>
      <Txt>
        {leg.homeName} VS {leg.guestName}
      </Txt>
      <View style={styles.pick}>
        <Pick text={leg.betInfoString} odds={leg.odds} />
        <Txt bold>{RESULT_WORDS.get(leg.calculateResult)}</Txt>
      </View>
      {leg.gameType ? <Txt tone="muted">{leg.gameType}</Txt> : null}
      <Txt size={13} tone="muted" figures>
        开赛时间:{leg.beginTime}
      </Txt>
      {isLast ? null : <DashLine style={styles.dashes} />}
    </View>
  );
}

/**
 * `home` serves twice: for the home team's name, which it pushes towards the VS, and for a Pick
 * set to the right. `shrinks` lets a long number or pick wrap instead of pushing its neighbour
 * out.
 */
const styles = StyleSheet.create({
  teams: { width: '100%', flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  team: { flex: 1 },
  home: { textAlign: 'right' },
  versus: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 13,
    backgroundColor: tones.white,
  },
  below: { minHeight: 56, alignItems: 'center', paddingTop: space.tiny, paddingHorizontal: space.regular },
  number: {
    minHeight: 36,
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.small,
    paddingHorizontal: space.small,
    borderRadius: corners.field,
    backgroundColor: surfaces.card,
  },
  shrinks: { minWidth: 0, flexShrink: 1 },
  odds: { color: '#FF0000' },
  leg: { gap: space.tiny, paddingTop: space.small },
  pick: { flexDirection: 'row', justifyContent: 'space-between', gap: space.small },
  dashes: { marginTop: space.tiny },
});
