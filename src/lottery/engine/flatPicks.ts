import { makeAutoObservable } from 'mobx';
import { NO_PICK } from './counting/noPick';
import { calculateBetCount, initSelected, random, resetLayout, toggleSelected } from './flatHelpers';
import type { Picks } from './lotteryStore';
import type { FlatGroup, FlatOption, PickCount } from './types';

/** What is picked in a flat group. Pickers show it and change it here; the count follows by itself. */
export class FlatPicks implements Picks {
  /** The group that shows, with the picks marked in its options. */
  layout: FlatGroup | undefined = undefined;
  /** How many picks the saved play has whose numbers are picked anew; 0 otherwise. */
  limit = 0;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  get counted(): PickCount {
    return this.layout ? calculateBetCount(this.layout) : NO_PICK;
  }

  /** Shows a group without picks, or with those of a saved play: an observable copy, the loaded one stays unmarked. */
  show(group: FlatGroup | undefined, saved?: { ids: string[]; labels: string[] }) {
    this.layout = group;
    this.limit = saved ? saved.labels.length || saved.ids.length : 0;
    if (this.layout && saved) initSelected(this.layout, saved.ids, saved.labels);
  }

  /** The same group at other odds. */
  reprice(group: FlatGroup) {
    if (!this.layout) return;
    this.layout.maxOdds = group.maxOdds;
    takeOdds(this.layout.method, group.method);
  }

  /** A tap on an option. Where one pick is the limit, the new one takes its place. */
  toggleSelected(option: FlatOption) {
    if (this.limit === 1 && !option.selected) this.resetLayout();
    if (this.layout) toggleSelected(this.layout, option);
  }

  /** Picks these options and no others. */
  select(options: FlatOption[]) {
    this.resetLayout();
    for (const option of options) option.selected = true;
  }

  /** Picks a random bet and tells its labels; none for a group that has none. */
  random(): string[] {
    return this.layout ? random(this.layout) : [];
  }

  resetLayout() {
    if (this.layout) resetLayout(this.layout);
  }
}

function takeOdds(options: FlatOption[], priced: FlatOption[]) {
  for (const option of options) {
    const same = priced.find(({ playId, label }) => playId === option.playId && label === option.label);
    if (!same) continue;
    option.maxOdds = same.maxOdds;
    takeOdds(option.method ?? [], same.method ?? []);
  }
}
