import type { ComponentType } from 'react';
import { PARLAY, type SportLeague } from '../records';
import { FootballSingleRow } from './FootballSingleRow';
import { FullTimeCorrectScoreGrid, HalfFullRow, HalfTimeCorrectScoreGrid, TotalGoalsRow } from './footballGrids';
import type { MatchProps } from './grid';
import { OutrightGrid, type OutrightProps, TennisOutrightGrid } from './OutrightGrid';
import { TennisCorrectRow } from './TennisCorrectRow';
import { BasketballSingleRow, TennisSnookerMatchRow } from './tabbedRows';

/** How a tab draws what its leagues hold: matches, or markets on the whole competition. */
export interface SportTemplate {
  MatchRow?: ComponentType<MatchProps>;
  OutrightRow?: ComponentType<OutrightProps>;
  /** Under a league's name. */
  rightText?: (league: SportLeague, eventType: string) => string;
}

const endOfMarket = ({ endTime = '' }: SportLeague) => String(endTime).slice(0, 16);
const champion = { OutrightRow: OutrightGrid, rightText: endOfMarket };
const plainChampion = { OutrightRow: TennisOutrightGrid, rightText: endOfMarket };

const players: SportTemplate = {
  MatchRow: TennisSnookerMatchRow,
  rightText: ({ schedules: [first] = [] }, eventType) =>
    first && eventType === PARLAY ? `${first.parlayMin ?? ''}串1` : '',
};

/** By the names that `playTypeTabsMapping` gives them. */
export const SPORT_TEMPLATES: Record<string, SportTemplate> = {
  FootballSingle: { MatchRow: FootballSingleRow },
  FootballCorrectAll: { MatchRow: FullTimeCorrectScoreGrid },
  FootballCorrectHalf: { MatchRow: HalfTimeCorrectScoreGrid },
  FootballAllorHalf: { MatchRow: HalfFullRow },
  FootballAllEntry: { MatchRow: TotalGoalsRow },
  FootballChampion: champion,
  BasketballSingle: { MatchRow: BasketballSingleRow },
  BasketballChampion: champion,
  TennisMatch: players,
  TennisCorrect: { MatchRow: TennisCorrectRow },
  TennisChampion: plainChampion,
  SnookerMatch: players,
  SnookerChampion: plainChampion,
};
