import { makeAutoObservable } from 'mobx';
import type { ChasePlanRow } from '@/lottery/engine/types';
import { showToast } from '@/ui/dialogs/toast';

/** An issue that still takes bets today. */
export interface TodayIssue {
  issueNo: string;
  /** Epoch seconds. */
  endTime: number;
}

/** "ordinary": the same multiple for every issue. "advanced": it grows by a factor every few issues. */
export type ChaseType = 'ordinary' | 'advanced';

/** A number from 1 to 99, or empty. */
type Count = number | '';

interface PlanRow extends ChasePlanRow {
  multiple: Count;
}

const FIRST = { period: 10, startMultiple: 1, intervalMultiple: 2, interval: 2 };

export type ChaseSetting = keyof typeof FIRST;

const RANGES: Record<ChaseSetting, string> = {
  period: '追号期数1-99',
  startMultiple: '追号起始倍数1-99',
  interval: '间隔期数1-99',
  intervalMultiple: '倍数1-99',
};

export const tellRange = (setting: ChaseSetting) => showToast(RANGES[setting]);

/** What a typed text stands for; nothing when there is anything but digits in it. */
export const readCount = (text: string) => (/^\d+$/.test(text) ? Number(text) : undefined);

/** One way of chasing: its settings, and the issues with their multiples that follow from them. */
export class ChasePlan {
  period: Count = FIRST.period;
  startMultiple: Count = FIRST.startMultiple;
  intervalMultiple: Count = FIRST.intervalMultiple;
  interval: Count = FIRST.interval;
  planList: PlanRow[] = [];

  constructor(
    readonly type: ChaseType,
    private readonly issues: () => TodayIssue[],
  ) {
    makeAutoObservable<this, 'issues'>(this, { type: false, issues: false }, { autoBind: true });
  }

  /** The issues that are bet on. */
  get betRows(): PlanRow[] {
    return this.planList.filter(({ multiple }) => multiple);
  }

  /** How many times the slip is bet altogether. */
  get multiples(): number {
    return this.planList.reduce((sum, { multiple }) => sum + (multiple || 0), 0);
  }

  /** Takes what is typed into a setting, and plans anew. */
  typeSetting(setting: ChaseSetting, text: string) {
    const count = readCount(text);
    const isTooHigh = count !== undefined && count > 99;
    if (isTooHigh || (text && count === undefined)) tellRange(setting);
    // Too many issues, or too much for each: the last good number stands.
    if (isTooHigh && (setting === 'period' || setting === 'startMultiple')) return;
    this[setting] = isTooHigh ? '' : count || '';
    this.generatePlanList();
  }

  /** Takes what is typed as the multiple of one issue. */
  typeMultiple(index: number, text: string) {
    const count = readCount(text);
    this.updatePlanList(index, count !== undefined && count <= 99 ? count : '');
  }

  updatePlanList(index: number, multiple: Count) {
    const row = this.planList[index];
    if (row) row.multiple = multiple;
  }

  generatePlanList() {
    const { type, period, startMultiple, intervalMultiple, interval } = this;
    const multipleOf = (place: number) =>
      type === 'ordinary'
        ? startMultiple
        : Number(startMultiple) * Number(intervalMultiple) ** Math.floor(place / (interval || 1));
    this.planList = this.issues()
      .slice(0, Number(period))
      .map(({ issueNo }, place) => ({ issueNo, multiple: multipleOf(place) }));
  }

  /** As many issues as at first, from the lowest multiple. How it grows is kept. */
  restart() {
    this.period = FIRST.period;
    this.startMultiple = FIRST.startMultiple;
    this.generatePlanList();
  }

  reset() {
    Object.assign(this, FIRST);
    this.generatePlanList();
  }
}
