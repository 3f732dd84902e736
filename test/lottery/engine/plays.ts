/*
 * Builds a play for the tests by sending a one-play configuration through the real merge.
 */
import { mergeLotteryData } from '@/lottery/engine/counting/odds';
import { layoutConfig } from '@/lottery/engine/tables/lotteryTables';
import type { Play } from '@/lottery/engine/types';

/** A play as the stores hold it after loading. */
export function playOf(name: string, maxOdds = '1.98', categoryId = categoryOf(name)): Play {
  // The last argument of the merge is false, so the odds given here reach the play unchanged.
  const method = [{ playId: 1, label: name, name: '', aliasName: name, maxOdds, minOdds: maxOdds }];
  const config = { categoryId, layout: [{ label: '', name: '', detail: [{ label: '', method }] }] };
  const play = mergeLotteryData(config, false, {}, false).layout[0]?.detail[0]?.method[0];
  if (!play) throw new Error(`no play ${name}`);
  return play;
}

/**
 * A name in several categories gets the lowest id.
 */
export const categoryOf = (name: string) => Number(Object.keys(layoutConfig).find((id) => layoutConfig[+id]?.[name]));
