import { action, makeObservable, observableRef } from 'mobx';
import { serverDaysAgo } from '@/app/net/clock';
import type { DateSpan } from '../records';

/** Yesterday, the 7 days and the 30 days that end with it. */
export type Preset = 0 | 1 | 2;
const PRESET_DAYS = [1, 7, 30] as const;

/** A preset stays one, so that its days move on with the calendar. */
export type Period = Preset | DateSpan;

export const daysOf = (period: Period): DateSpan =>
  typeof period === 'number' ? { startDate: serverDaysAgo(PRESET_DAYS[period]), endDate: serverDaysAgo(1) } : period;

/** What is chosen in a filter panel: a preset, or two days picked by hand. */
export class PeriodChoice {
  period: Period = 0;

  /** With `keepsPreset`, picking the day that a preset has anyway leaves it chosen. */
  constructor(private readonly options: { keepsPreset?: boolean } = {}) {
    makeObservable<this, 'pick'>(this, { period: observableRef, setDate: action, pick: action });
  }

  get timeIndex() {
    return typeof this.period === 'number' ? this.period : null;
  }
  get startDate() {
    return daysOf(this.period).startDate;
  }
  get endDate() {
    return daysOf(this.period).endDate;
  }

  setDate = (preset: Preset) => {
    this.period = preset;
  };
  setStartDate = (day: string) => this.pick('startDate', day);
  setEndDate = (day: string) => this.pick('endDate', day);

  private pick(end: keyof DateSpan, day: string) {
    if (this.options.keepsPreset && this[end] === day) return;
    this.period = { ...daysOf(this.period), [end]: day };
  }
}
