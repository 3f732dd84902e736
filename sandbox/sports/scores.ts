import { MATCH_LENGTH, type Match } from './fixtures';
import { chance } from './leagues';

/** Home, guest. */
export type Score = [number, number];

/** The whole match, a half, a quarter, or a set or frame. */
export type Stage = 'ft' | '1h' | '2h' | '1q' | '2q' | '3q' | '4q' | '1st' | '2nd' | '3rd' | '4th' | '5th';

export const SETS = ['1st', '2nd', '3rd', '4th', '5th'] as const;

/** A goal, a point of basketball, a game of tennis or a frame of snooker. `at` is the share of the match gone by. */
interface Point {
  at: number;
  side: 0 | 1;
}

/** How a match goes. It is fixed by its id, and nobody is told more of it than has happened. */
interface Story {
  points: Point[];
  /** Where each set or frame ends. */
  setEnds: number[];
}

const TIMED_STAGES: Partial<Record<Stage, [from: number, to: number]>> = {
  ft: [0, 1],
  '1h': [0, 0.5],
  '2h': [0.5, 1],
  '1q': [0, 0.25],
  '2q': [0.25, 0.5],
  '3q': [0.5, 0.75],
  '4q': [0.75, 1],
};

/** Sets or frames that win the match. */
export const setsToWin = ({ league }: Match) => (league.sport === 'tennis' && league.isHot ? 2 : 3);

/** What both sides are expected to score in the whole match. */
export function strengthOf(match: Match): Score {
  const usual = {
    football: { '': 1.3, 角球数: 5, 罚牌数: 2 }[match.gameType],
    basketball: 100,
    tennis: setsToWin(match) * 6,
    snooker: 2,
  }[match.league.sport];
  const lead = (chance(match.scheduleId, 'lead') - 0.45) * Math.sqrt(usual) * 0.7;
  return [usual + lead, usual - lead];
}

function timedStory(match: Match): Story {
  const { scheduleId } = match;
  const points = strengthOf(match).flatMap((expected, side) => {
    const tries = Math.ceil(expected * 4);
    return Array.from({ length: tries }, (_, turn) => turn)
      .filter((turn) => chance(scheduleId, side, turn) < expected / tries)
      .map((turn) => ({ at: chance(scheduleId, side, turn, 'at'), side }) as Point);
  });
  const isLevel = points.filter(({ side }) => side === 0).length * 2 === points.length;
  if (isLevel && match.league.sport === 'basketball') points.push({ at: 0.999, side: 0 });
  return { points, setEnds: [] };
}

function storyInSets(match: Match): Story {
  const { scheduleId } = match;
  const [home, guest] = strengthOf(match);
  const won: Score = [0, 0];
  const sides: (0 | 1)[] = [];
  const ends: number[] = [];
  while (Math.max(...won) < setsToWin(match)) {
    const set = ends.length;
    const winner = chance(scheduleId, set) < home / (home + guest) ? 0 : 1;
    const loser = winner === 0 ? 1 : 0;
    if (match.league.sport === 'tennis') {
      const lostGames = Math.floor(chance(scheduleId, set, 'games') * 5);
      for (let game = 0; game < 5; game += 1)
        sides.push(...(game < lostGames ? ([winner, loser] as const) : ([winner] as const)));
    }
    ends.push(sides.push(winner));
    won[winner] += 1;
  }
  return {
    points: sides.map((side, place) => ({ side, at: (place + 1) / sides.length })),
    setEnds: ends.map((end) => end / sides.length),
  };
}

export const isInSets = ({ league }: Match) => league.sport === 'tennis' || league.sport === 'snooker';

const stories = new WeakMap<Match, Story>();

function storyOf(match: Match): Story {
  const story = stories.get(match) ?? (isInSets(match) ? storyInSets(match) : timedStory(match));
  stories.set(match, story);
  return story;
}

/** From 0 at the beginning to 1 at the end. */
export const shareGone = (match: Match, now: number) => Math.min(1, Math.max(0, (now - match.beginsAt) / MATCH_LENGTH));

/** Between which shares of the match a stage is played. A set that isn't played lies at the very end. */
export function spanOf(match: Match, stage: Stage): [from: number, to: number] {
  const set = (SETS as readonly Stage[]).indexOf(stage);
  const ends = set < 0 ? [] : storyOf(match).setEnds;
  return TIMED_STAGES[stage] ?? [set === 0 ? 0 : (ends[set - 1] ?? 1), ends[set] ?? 1];
}

/** Goals, points, games or frames of a stage so far; without `now`, in the end. */
export function pointsOf(match: Match, stage: Stage, now = match.endsAt): Score {
  const [from, to] = spanOf(match, stage);
  const until = Math.min(to, shareGone(match, now));
  const score: Score = [0, 0];
  for (const { at, side } of storyOf(match).points) if (at > from && at <= until) score[side] += 1;
  return score;
}

/** What decides who has won a stage: its points, but of a whole tennis match the sets. */
export function scoreOf(match: Match, stage: Stage = 'ft', now = match.endsAt): Score {
  if (match.league.sport !== 'tennis' || stage !== 'ft') return pointsOf(match, stage, now);
  const score: Score = [0, 0];
  for (const set of SETS) {
    const [home, guest] = pointsOf(match, set, now);
    if (Math.max(home, guest) === 6) score[home > guest ? 0 : 1] += 1;
  }
  return score;
}

/** The part of the match that is being played, and the minute where there is one. */
export function timerOf(match: Match, now: number): string {
  const gone = shareGone(match, now);
  const { sport } = match.league;
  if (sport === 'football') return `${gone < 0.5 ? '上半场' : '下半场'} ${Math.floor(gone * 90)}'`;
  if (sport === 'basketball') return `第${Math.min(4, Math.floor(gone * 4) + 1)}节 ${Math.floor(gone * 48) % 12}'`;
  return `第${storyOf(match).setEnds.filter((end) => end <= gone).length + 1}${sport === 'tennis' ? '盘' : '局'}`;
}
