import { DAY, dateOf, startOfDate } from '../time';

/** One round of a lottery. Times are epoch milliseconds; the end belongs to the next issue. */
export interface Issue {
  no: string;
  start: number;
  end: number;
  /** When its numbers are drawn, and when the history file shows them. */
  drawnAt: number;
  filedAt: number;
}

/** The issues of one lottery follow from the clock: they start at midnight and are numbered through the day. */
export class IssueClock {
  private readonly period: number;

  constructor(seconds: number) {
    this.period = seconds * 1000;
  }

  /** The issue that takes bets at this time. */
  at(time: number): Issue {
    const midnight = startOfDate(dateOf(time));
    return this.issue(midnight, Math.floor((time - midnight) / this.period));
  }

  before = (issue: Issue): Issue => this.at(issue.start - 1);

  byNumber(no: string): Issue | undefined {
    const [, year, month, day, place] = /^(\d{4})(\d\d)(\d\d)(\d{4,})$/.exec(no) ?? [];
    const midnight = startOfDate(`${year}-${month}-${day}`);
    if (Number.isNaN(midnight)) return undefined;
    const issue = this.issue(midnight, Number(place) - 1);
    return issue.no === no && issue.start >= midnight && issue.start < midnight + DAY ? issue : undefined;
  }

  /** The open issue and what is still to come today, as far as anybody plans. */
  restOfDay(time: number): Issue[] {
    const midnight = startOfDate(dateOf(time)) + DAY;
    const issues: Issue[] = [];
    let next = time;
    while (next < midnight && issues.length < 200) {
      const issue = this.at(next);
      issues.push(issue);
      next = issue.end;
    }
    return issues;
  }

  /** The newest issues drawn by this time, newest first. */
  drawn(time: number, count: number): Issue[] {
    const issues: Issue[] = [];
    for (let issue = this.at(time); issues.length < count; issue = this.before(issue)) {
      if (issue.drawnAt <= time) issues.push(issue);
    }
    return issues;
  }

  private issue(midnight: number, index: number): Issue {
    const start = midnight + index * this.period;
    const end = Math.min(start + this.period, midnight + DAY);
    const pause = Math.min(8000, this.period / 5);
    const no = dateOf(midnight).replaceAll('-', '') + String(index + 1).padStart(4, '0');
    return { no, start, end, drawnAt: end + pause, filedAt: end + 2 * pause };
  }
}
