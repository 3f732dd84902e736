import { makeAutoObservable } from 'mobx';
import { NO_PICK } from './counting/noPick';
import { compute, random, resetLayout, toggleSelected } from './deepHelpers';
import type { Picks } from './lotteryStore';
import type { PickCount, PickerRow, Play, RandomPick } from './types';

/** What is picked or typed in on a deep play. Pickers show it and change it here; the count follows by itself. */
export class DeepPicks implements Picks {
  /** The play that shows, with the picks in its rows. */
  layout: Play | undefined = undefined;
  /** The text of a play that is typed in. */
  text = '';
  /** The ticked positions, in the order of ticking. */
  position: string[] = [];

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  get counted(): PickCount {
    return this.layout ? compute(this.layout, this.text, this.position) : NO_PICK;
  }

  /** Shows a play without picks: an observable copy, so that the loaded one keeps its empty rows. */
  show(play: Play | undefined) {
    this.layout = play;
    this.text = '';
    this.position = [];
  }

  /** The same play at other odds. */
  reprice({ maxOdds, minOdds }: Play) {
    if (this.layout) Object.assign(this.layout, { maxOdds, minOdds });
  }

  /** A tap on an item. */
  toggleSelected(row: PickerRow, index: number) {
    if (this.layout) toggleSelected(this.layout, row, index);
  }

  /** A quick tool on a row: `all`, `big`, `small`, `odd`, `even` or `clear` of the deep helpers. */
  applyTool(tool: (row: PickerRow) => void, row: PickerRow) {
    tool(row);
  }

  setText(text: string) {
    this.text = text;
  }

  setPosition(position: string[]) {
    this.position = position;
  }

  /** Picks a random bet and tells it; nothing for a play that has none. */
  random(): RandomPick | undefined {
    const pick = this.layout && random(this.layout);
    if (pick) {
      this.text = typeof pick.select === 'string' ? pick.select : '';
      this.position = pick.position;
    }
    return pick;
  }

  resetLayout() {
    if (this.layout) resetLayout(this.layout);
    this.text = '';
    this.position = [];
  }
}
