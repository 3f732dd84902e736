import { makeAutoObservable } from 'mobx';

/** How long the mark turns before a refresh. */
const TURN = 1000;

/**
 * Counts the seconds to the next refresh, lets its mark turn, refreshes and begins anew. The refresh hears whether the
 * player has asked for it. Its owner pauses it.
 */
export class Countdown {
  /** What it shows. */
  seconds: number;
  isTurning = false;

  private timer: ReturnType<typeof setTimeout> | undefined;
  private isPaused = false;

  constructor(
    /** Seconds from one refresh to the next turn. Asked whenever a count begins. */
    private readonly times: () => number,
    private readonly countOverHandler: (isAsked: boolean) => unknown,
  ) {
    this.seconds = times();
    makeAutoObservable<this, 'timer' | 'isPaused' | 'times' | 'countOverHandler'>(
      this,
      { timer: false, isPaused: false, times: false, countOverHandler: false },
      { autoBind: true },
    );
  }

  startRefresh() {
    this.isPaused = false;
    this.isTurning = false;
    this.tick(Date.now() + this.times() * 1000);
  }

  pauseRefresh() {
    clearTimeout(this.timer);
    this.isPaused = true;
    this.isTurning = false;
  }

  /** Turns the mark and then refreshes. A turn under way is cut short by its refresh. */
  manualRefresh() {
    if (this.isTurning) this.countOverHandler(true);
    this.turn(true);
  }

  private turn(isAsked: boolean) {
    clearTimeout(this.timer);
    this.isPaused = false;
    this.isTurning = true;
    this.timer = setTimeout(() => this.endTurn(isAsked), TURN);
  }

  private endTurn(isAsked: boolean) {
    this.countOverHandler(isAsked);
    if (!this.isPaused) this.startRefresh();
  }

  /** From the end instant, so that a phone that has slept refreshes at once. */
  private tick(endsAt: number) {
    clearTimeout(this.timer);
    const left = Math.round((endsAt - Date.now()) / 1000);
    this.seconds = left > 0 ? left - 1 : this.times();
    if (left > 0) this.timer = setTimeout(() => this.tick(endsAt), endsAt - (left - 1) * 1000 - Date.now());
    else this.turn(false);
  }
}
