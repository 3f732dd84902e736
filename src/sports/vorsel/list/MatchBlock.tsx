import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Figure } from '@/app/lib/records';
import { SIDE_MARKETS } from '@/sports/shared/sideMarkets';
import { TeamEmblem } from '@/sports/shared/TeamEmblem';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces } from '@/ui/tokens/look';
import { type Asked, NO_PRICE } from '../odds/converters';
import { makeOddKeyDescription } from '../odds/oddsNames';
import { oddsKeysByType } from '../odds/vocabulary';
import { lightGrey } from '../widgets/colours';
import { cardStyles } from '../widgets/LeagueCard';
import { OddsButton } from '../widgets/OddsButton';
import { SideMarketTag } from '../widgets/SideMarketTag';
import type { MatchRow } from './matchList';

interface Props extends Asked {
  row: Extract<MatchRow, { kind: 'match' }>;
  onPick: (gameId: string) => void;
  onOpen: (scheduleId: number) => void;
}

/** A match of a list: its time, its teams, and the prices of the chosen tab beside them. */
export function MatchBlock({ row: { schedule, entries, isLast }, eventType, sportType, onPick, onOpen }: Props) {
  const { scheduleId, homeName = '', guestName = '', homeScore, guestScore } = schedule;
  const time = eventType === 'inPlayNow' ? schedule.timer : schedule.beginTime;
  const counted = SIDE_MARKETS.includes(schedule.gameType ?? '') ? ` ${schedule.gameType}` : '';
  const battle = `${homeName} VS ${guestName}${counted}`;
  const columns = oddsKeysByType[entries[0]?.oddsType ?? ''] ?? [];
  return (
    <View style={[cardStyles.row, isLast ? cardStyles.last : styles.ruled]}>
      <Press
        label={`${battle} ${homeScore || 0}:${guestScore || 0} ${time ?? ''} 全部玩法`}
        feedback="tint"
        style={styles.block}
        onPress={() => onOpen(scheduleId)}
      >
        <View style={styles.head}>
          <Txt size={12} tone="muted" figures>
            {time}
          </Txt>
          <SideMarketTag gameType={schedule.gameType} />
          <Txt size={12} tone="muted" style={styles.all}>
            全部玩法
          </Txt>
          <Icon name="chevron-right" size={14} color={surfaces.arrow} />
        </View>
        <View style={{ marginRight: columns.length * (CELL + GAP) + GAP }}>
          <Team sportType={sportType} name={homeName} score={homeScore} />
          <Team sportType={sportType} name={guestName} score={guestScore} />
        </View>
      </Press>
      <View style={styles.cells}>
        {columns.map((key, place) => {
          const entry = entries.find(({ oddsKey }) => oddsKey === key);
          return (
            <OddsButton
              // biome-ignore lint/suspicious/noArrayIndexKey: a recycled row keeps its cells
              key={place}
              gameId={entry?.gameId ?? ''}
              odds={entry?.odds ?? NO_PRICE}
              text={makeOddKeyDescription(entry, key)}
              about={battle}
              style={styles.cell}
              onPick={onPick}
            />
          );
        })}
      </View>
    </View>
  );
}

const Team = memo(function Team({ sportType, name, score }: { sportType: string; name?: string; score?: Figure }) {
  return (
    <View style={styles.team}>
      <TeamEmblem sportEngName={sportType} teamName={name} size={20} />
      <Txt size={13} lines={2} style={styles.name}>
        {name}
      </Txt>
      <Txt bold figures>
        {score || 0}
      </Txt>
    </View>
  );
});

const CELL = 50;
const GAP = 4;
const HEAD = 34;

const styles = StyleSheet.create({
  ruled: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: surfaces.line },
  block: { paddingHorizontal: space.small, paddingBottom: space.small },
  head: { height: HEAD, flexDirection: 'row', alignItems: 'center', gap: space.tiny },
  all: { flex: 1, marginRight: -4, textAlign: 'right' },
  team: { minHeight: 28, flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flex: 1 },
  // Over the block, not in it: one thing to press never lies inside another.
  cells: { position: 'absolute', top: HEAD, right: space.small, bottom: space.small, flexDirection: 'row', gap: GAP },
  cell: {
    width: CELL,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corners.field,
    backgroundColor: lightGrey,
  },
});
