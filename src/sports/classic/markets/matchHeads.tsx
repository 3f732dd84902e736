import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TeamEmblem } from '@/sports/shared/TeamEmblem';
import { Icon } from '@/ui/pictures/Icon';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';
import { IN_PLAY, SETS, type Side, type SportSchedule } from '../records';
import { useList } from './grid';

interface Props {
  schedule: SportSchedule;
}

const isNumber = (value: unknown) => value !== '' && Number.isFinite(Number(value));

/** What the heads tell of a match, each empty where it has nothing to tell. Times keep the server's digits. */
export function factsOf({ beginTime = '', homeScore, guestScore, inPlayNow, neutral }: SportSchedule) {
  return {
    day: String(beginTime).slice(5, 10),
    time: String(beginTime).slice(11, 16),
    score: isNumber(homeScore) && isNumber(guestScore) ? `${homeScore}-${guestScore}` : '',
    inPlay: inPlayNow === 'yes' ? '滚球' : '',
    isNeutral: neutral === 'yes' || Number(neutral) === 1,
  };
}

/** Short facts one under the other; empty ones are left out. */
export const Facts = ({ lines }: { lines: (string | undefined)[] }) => (
  <Txt size={12} tone="progress" center figures maxFontSizeMultiplier={1}>
    {lines.filter(Boolean).join('\n')}
  </Txt>
);

const Badge = ({ text, color }: { text: string; color: string }) => (
  <Txt size={12} tone="white" center maxFontSizeMultiplier={1} style={[styles.badge, { backgroundColor: color }]}>
    {text}
  </Txt>
);

function RedCards({ schedule, side }: Props & { side: Side }) {
  const count = Number(schedule[`${side}Red`]);
  if (!(count > 0)) return null;
  return (
    <View aria-label={`红牌${count}`} style={styles.red}>
      <Txt size={12} tone="white">
        {count}
      </Txt>
    </View>
  );
}

/** Above the prices of a team sport. Only `live` shows clock, score and red cards, and only in the list in play. */
export function BetTeamInfoRow({ schedule, live }: Props & { live?: boolean }) {
  const { sport, eventType } = useList().place;
  const isLive = live && eventType === IN_PLAY;
  const { day, time, score, inPlay, isNeutral } = factsOf(schedule);
  const clock = schedule.timer ? String(schedule.timer).split(' ').slice(0, 2) : [day, time];

  const team = (side: Side) => (
    <View style={styles.team}>
      <View style={[styles.emblem, side === 'guest' && styles.mirrored]}>
        <View style={styles.cards}>{isLive ? <RedCards schedule={schedule} side={side} /> : null}</View>
        <TeamEmblem sportEngName={sport.engName} teamName={schedule[`${side}Name`]} />
        <View style={styles.cards} />
      </View>
      <Txt center lines={3}>
        {schedule[`${side}Name`]}
      </Txt>
    </View>
  );

  return (
    <View style={styles.row}>
      {team('home')}
      <View style={styles.narrow}>
        {schedule.gameType ? (
          <View style={styles.band}>
            <Badge text={schedule.gameType} color={tones.progress} />
          </View>
        ) : null}
        <View style={styles.middle}>
          <Facts lines={isLive ? clock : [day, time, inPlay]} />
          {isLive && score ? (
            <Txt tone="primary" bold figures lines={1} maxFontSizeMultiplier={1} style={styles.score}>
              {score}
            </Txt>
          ) : null}
          {isNeutral ? <Badge text="中" color="#4A90E2" /> : null}
          <Txt tone="progress" bold>
            VS
          </Txt>
        </View>
      </View>
      {team('guest')}
    </View>
  );
}

/** Above the prices of tennis and snooker. `children` stand at its left; `padded` keeps the room above the tabs free. */
export function PlayersRow({ schedule, padded, children }: Props & { padded?: boolean; children: ReactNode }) {
  const isLive = useList().place.eventType === IN_PLAY;
  const player = (side: Side) => (
    <View style={[styles.player, side === 'guest' && styles.mirrored]}>
      {isLive ? <RedCards schedule={schedule} side={side} /> : null}
      <Txt size={13} center lines={3} style={styles.shrinks}>
        {schedule[`${side}Name`]}
      </Txt>
    </View>
  );
  return (
    <View style={[styles.row, styles.players]}>
      <View style={styles.facts}>{children}</View>
      {player('home')}
      <View style={styles.marks}>
        {factsOf(schedule).isNeutral ? <Badge text="中" color="#3B6EAA" /> : null}
        {schedule.gameType ? <Badge text={schedule.gameType} color="#B452C8" /> : null}
      </View>
      {player('guest')}
      {padded ? <View style={styles.aboveTabs} /> : null}
    </View>
  );
}

/** How a tennis match in play stands: games in all, points, games, sets, and who serves. */
export function TennisScoreboard({ schedule }: Props) {
  const gamesOf = (side: Side) =>
    SETS.reduce((sum, set) => sum + (Math.trunc(Number(schedule[`${side}Score${set}`])) || 0), 0);
  const [home, guest] = [gamesOf('home'), gamesOf('guest')];
  const figures = (values: Record<string, string | number | undefined>) =>
    Object.entries(values).map(([name, value]) => (
      <Txt key={name} size={13} center figures style={styles.narrow}>
        {value}
      </Txt>
    ));
  const player = (side: Side, sign: string) => (
    <View style={styles.boardLine}>
      <View style={styles.boardName}>
        <View style={styles.serve}>
          {schedule.nowServer === sign ? <Icon name="tennis-ball" size={14} color="#17a84b" /> : null}
        </View>
        <Txt size={13} lines={1} style={styles.shrinks}>
          {schedule[`${side}Name`]}
        </Txt>
      </View>
      {figures({
        points: schedule[`${side}PointScore`],
        games: schedule[`${side}SetScore`],
        sets: schedule[`${side}GameScore`],
      })}
    </View>
  );

  return (
    <View style={styles.board}>
      <View style={styles.boardLine}>
        <View style={styles.boardName}>
          <Txt size={13} figures lines={1}>
            {schedule.best}|总局数 <Mark style={styles.total}>{`${home}-${guest} (${home + guest})`}</Mark>
          </Txt>
        </View>
        {figures({ points: '分', games: '局', sets: '盘' })}
      </View>
      {player('home', 'h')}
      {player('guest', 'c')}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  narrow: { flex: 1 },
  mirrored: { flexDirection: 'row-reverse' },
  shrinks: { flexShrink: 1 },
  badge: { overflow: 'hidden', paddingHorizontal: 3, borderRadius: 2 },
  red: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 2,
    backgroundColor: '#FF4D4D',
  },

  team: { flex: 2, alignItems: 'center', gap: space.tiny, paddingVertical: 14, paddingHorizontal: space.tiny },
  emblem: { flexDirection: 'row', alignItems: 'center', gap: space.tiny },
  cards: { width: 20 },
  band: { alignSelf: 'stretch' },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: space.tiny },
  score: { maxWidth: 70, minWidth: 70, textAlign: 'center' },

  players: { minHeight: 60, alignItems: 'center', paddingVertical: space.tiny },
  facts: { width: 48, alignItems: 'center' },
  player: { flex: 2, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 2 },
  marks: { minWidth: 24, maxWidth: 48, alignItems: 'center', gap: 2 },
  aboveTabs: { width: '14%' },

  board: { paddingLeft: space.small, backgroundColor: '#f0f8fd' },
  boardLine: { height: 35, flexDirection: 'row', alignItems: 'center' },
  boardName: { flex: 6, flexDirection: 'row', alignItems: 'center', gap: space.tiny },
  serve: { width: 14 },
  total: { color: '#FF001F' },
});
