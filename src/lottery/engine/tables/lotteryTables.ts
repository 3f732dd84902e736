import type { BetRule, LayoutEntry } from '../types';
import { betRules } from './betRules';
import { dicePlays, fiveDigitPlays, threeDigitPlays } from './digitLayouts';
import { fixedCounts } from './fixedCounts';
import { eggPlays, markSixPlays } from './flatLayouts';
import { bullPlays, elevenNumberPlays, fantanPlays, racePlays, thirtyNineNumberPlays } from './numberLayouts';

/** By lottery category, how each play is picked. 7 has draws and no plays. */
export const layoutConfig: { version: string; [category: number]: Record<string, LayoutEntry> | undefined } = {
  version: '0.0.2',
  1: fiveDigitPlays,
  2: dicePlays,
  3: elevenNumberPlays,
  4: threeDigitPlays,
  5: racePlays,
  6: eggPlays,
  8: markSixPlays,
  9: bullPlays('pk_niuniu'),
  10: bullPlays('shishi_niuniu'),
  11: fantanPlays('pkft'),
  12: fantanPlays('ssft'),
  13: thirtyNineNumberPlays,
};

/** 39选5 counts by the rules of 11选5. */
const thirtyNineRules = Object.keys(thirtyNineNumberPlays).map((name): [string, BetRule] => {
  const rule = betRules[name.replace('39x5', '')];
  if (!rule) throw new Error(`${name} has no rule`);
  return [name, rule];
});

/** By play name, how the picks of a play turn into bets. */
export const betConfig = {
  VERSION: '0.0.16',
  fixedCounts,
  map: { ...betRules, ...Object.fromEntries(thirtyNineRules) } as Record<string, BetRule | undefined>,
};
