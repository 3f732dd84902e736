import type Big from 'big.js';
import { decimal } from '@/app/lib/money';
import type { BettingInfo, StakeLimits } from '../odds/records';

/** The narrower of the league's and the user's limits; 0 is none. Without an upper limit of his own he has none. */
export function amountLimits(entry: StakeLimits | undefined): { min: Big; max: Big } {
  const [ownMin, ownMax] = [decimal(entry?.betLimitMin), decimal(entry?.betLimitMax)];
  const [leagueMin, leagueMax] = [decimal(entry?.matchLimit[0]), decimal(entry?.matchLimit[1])];
  const leagueCaps = leagueMax.gt(0) && leagueMax.lt(ownMax) && entry?.userBetLimitInfo?.danger !== 'true';
  return { min: leagueMin.gt(ownMin) ? leagueMin : ownMin, max: leagueCaps ? leagueMax : ownMax };
}

/** What speaks against a stake. */
export function limitComplaint(stake: string, entry: StakeLimits | undefined): string | undefined {
  const { min, max } = amountLimits(entry);
  if (max.gt(0) && decimal(stake).gt(max)) return `请修改投注金额,上限${max.toFixed()}元`;
  return decimal(stake).lt(min) ? `请修改投注金额,下限${min.toFixed()}元` : undefined;
}

/** Whether so many legs make a parlay, by the bounds of the first, and the tag that says so. */
export function parlayOf(legs: BettingInfo[]): { isValid: boolean; tag: string } {
  const { parlayMin, parlayMax } = legs[0]?.schedule ?? legs[0]?.match ?? {};
  if (parlayMin === undefined || parlayMax === undefined) return { isValid: false, tag: '' };
  const count = legs.length;
  const isValid = Number(parlayMin) <= count && count <= Number(parlayMax);
  if (count === 1) return { isValid, tag: `最小串${parlayMin}关` };
  if (isValid) return { isValid, tag: `${count}串1` };
  return { isValid, tag: `${count}串1, ${count < Number(parlayMin) ? `最少串${parlayMin}` : `最多串${parlayMax}`}关` };
}
