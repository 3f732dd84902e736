import { IN_PLAY } from '../records';
import { Grids, type MatchProps, useList } from './grid';
import { Facts, factsOf, PlayersRow } from './matchHeads';
import { SET_SCORES } from './outcomes';
import { LabelledLine } from './pairs';

/** The final score of a tennis match in sets: a line for each score, a column for each winner. */
export function TennisCorrectRow(match: MatchProps) {
  const { schedule } = match;
  const isLive = useList().place.eventType === IN_PLAY;
  const { day, time, score, inPlay } = factsOf(schedule);
  const clock = schedule.timer ? ['滚球中'] : [day, time];
  const head = (
    <PlayersRow schedule={schedule}>
      <Facts lines={isLive ? [inPlay, ...clock, score] : [time, inPlay, schedule.best]} />
    </PlayersRow>
  );
  return (
    <Grids {...match} head={head}>
      {(offer) =>
        SET_SCORES.home.map((wins, line) => (
          <LabelledLine
            key={wins.oddsKey}
            offer={offer}
            label={wins.label}
            left={wins}
            right={SET_SCORES.guest[line]}
            bare
          />
        ))
      }
    </Grids>
  );
}
