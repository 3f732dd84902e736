import type { LegResult, SportsLeg } from './book';
import type { Match } from './fixtures';
import { pointsOf, type Stage, scoreOf } from './scores';

const MARKET_NAMES = {
  '1x2': '独赢',
  handicap: '让球',
  ou: '大小',
  oe: '单双',
  ouTeam: '球队得分大小',
  ouPg: '球员局数大小',
  correctScore: '波胆',
  htFt: '半场/全场',
  totalGoals: '总入球',
};

type Market = keyof typeof MARKET_NAMES;

/** A play type without the stage that football writes before it. */
export const marketOf = (playType: string) =>
  playType.replace(/^(ft|1h)/, '').replace(/^./, (first) => first.toLowerCase()) as Market;

export const marketName = (playType: string) =>
  `${playType.startsWith('1h') ? '上半场' : ''}${MARKET_NAMES[marketOf(playType)]}`;

/** Outside a parlay these are quoted without the stake. */
export const isNet = (playType: string) => /^(handicap|ou|ouTeam|ouPg)$/.test(marketOf(playType));

/** The member of an odds group that holds the line of an odds key, where the market has lines. */
export function lineKeyOf(playType: string, oddsKey: string): string | undefined {
  const half = playType.startsWith('1h') ? 'h' : '';
  const market = marketOf(playType);
  if (market === 'handicap') return `${half}ratio`;
  if (market === 'ou') return `${half}ratio${oddsKey.endsWith('c') ? 'O' : 'U'}`;
  return isNet(playType) ? oddsKey.replace('ior', 'ratio') : undefined;
}

const SIDES: Record<string, string> = { h: '主', n: '和', c: '客' };

/** What an odds key picks, in words and without its line. */
export function pickOf(playType: string, oddsKey: string, { homeName, guestName }: Match): string {
  const team = (side = '') => ({ h: homeName, c: guestName })[side] ?? '和局';
  const digits = oddsKey.match(/\d/g)?.join('-');
  const last = oddsKey.at(-1);
  switch (marketOf(playType)) {
    case '1x2':
    case 'handicap':
      return team(last);
    case 'ou':
      return last === 'c' ? '大' : '小';
    case 'oe':
      return last === 'o' ? '单' : '双';
    case 'correctScore':
      return digits ?? '其它';
    case 'htFt':
      return [...oddsKey.slice(-2)].map((side) => SIDES[side]).join('/');
    case 'totalGoals':
      return digits ?? (oddsKey === 'iorOver' ? '7+' : '3+');
    default:
      return `${team(oddsKey.at(-2))}-${last === 'o' ? '大' : '小'}`;
  }
}

/** Money line, handicap and over/under on whole and half lines are decided. Everything else gives the stake back. */
export function resultOf({ playType, oddsKey, line, strong }: SportsLeg, match: Match, stage: Stage): LegResult {
  const [home, guest] = pointsOf(match, stage);
  const forSide = (ahead: number, side: string) => {
    if (ahead === 0 || Number.isNaN(ahead)) return 'back';
    return ahead > 0 === oddsKey.endsWith(side) ? 'win' : 'lose';
  };
  switch (marketOf(playType)) {
    case '1x2': {
      const [homeWon, guestWon] = scoreOf(match, stage);
      if (oddsKey.endsWith('n')) return homeWon === guestWon ? 'win' : 'lose';
      return homeWon === guestWon && match.league.sport === 'football' ? 'lose' : forSide(homeWon - guestWon, 'h');
    }
    case 'handicap':
      return forSide(home - guest + Number(line) * (strong === 'H' ? -1 : 1), 'h');
    case 'ou':
      return forSide(home + guest - Number(line), 'c');
    default:
      return 'back';
  }
}
