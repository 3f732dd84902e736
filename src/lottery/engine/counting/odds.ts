import { asList } from '@/app/lib/asList';
import type { RebateInfo } from '../drawTypes';
import { layoutConfig } from '../tables/lotteryTables';
import type { Play, PlayConfig, PlayType } from '../types';

interface Rebated {
  rebateInfo?: RebateInfo;
}

/** The user's own rebate, or the play's default for a guest and for a user without one. */
function rebateOf(isLoggedIn: boolean, play: Play, summary: Rebated): number {
  const own = isLoggedIn ? summary.rebateInfo?.rebate : undefined;
  const rebate = Number(own ?? Number.NaN);
  return Number.isNaN(rebate) ? Number(play.defaultRebate ?? 0) : rebate;
}

/** The odds that a play offers this user, written like `maxOdds`: one number, or several joined by ",". */
export function calculateOdds(isLoggedIn: boolean, play: Play, summary: Rebated): string {
  const maxRebate = Number(play.maxRebate ?? 0);
  if (!(maxRebate > 0)) return play.minOdds;
  const rebate = rebateOf(isLoggedIn, play, summary);
  const minOdds = play.minOdds.split(',').map(Number);
  return play.maxOdds
    .split(',')
    .map((text, index) => {
      const min = minOdds[index] ?? 0;
      // In doubles and in this order, so that the third decimal is the one that the platform shows.
      const odds = ((Number(text) - min) / maxRebate) * rebate + min;
      return String(Math.floor(odds * 1000) / 1000);
    })
    .join(',');
}

/**
 * A copy of the configuration whose plays carry their odds for this user, their hints and what the layout table knows.
 * Odds that the server has already worked out are kept: `recompute` is for the raw configuration file.
 */
export function mergeLotteryData(
  config: PlayConfig,
  isLoggedIn: boolean,
  summary: Rebated,
  recompute = true,
): PlayConfig {
  const layouts = layoutConfig[config.categoryId] ?? {};

  const mergePlay = (play: Play, rules: PlayType['rule']): Play => {
    const { select, ...entry } = layouts[play.aliasName ?? ''] ?? {};
    return {
      ...play,
      // A play that the table doesn't know may come without one.
      name: play.name ?? '',
      maxOdds: recompute ? calculateOdds(isLoggedIn, play, summary) : play.maxOdds,
      ...rules?.[play.playId],
      ...entry,
      ...(select && { select: select.map((row) => ({ ...row, selected: [] })) }),
    };
  };

  return {
    ...config,
    layout: config.layout.map(({ rule, ...type }) => ({
      ...type,
      detail: asList(type.detail).map((group) => ({
        ...group,
        method: asList(group.method).map((play) => mergePlay(play, rule)),
      })),
    })),
  };
}
