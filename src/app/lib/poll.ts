/**
 * Something that repeats: runs `task` at once (or after a first wait), then again `interval` ms after each run for as
 * long as `task` returns true. A run that fails counts as "go on". Stopping also covers a run that is under way:
 * it arms no further timer. Whoever starts a poll stops it when he goes.
 */
export class Poll {
  private timer: ReturnType<typeof setTimeout> | undefined;
  private stopped = false;

  constructor(
    private readonly task: (poll: Poll) => Promise<boolean> | boolean,
    private readonly interval: number,
    firstWait = 0,
  ) {
    if (firstWait > 0) this.timer = setTimeout(this.run, firstWait);
    else void this.run();
  }

  get isStopped() {
    return this.stopped;
  }

  stop() {
    this.stopped = true;
    clearTimeout(this.timer);
  }

  private run = async () => {
    let goOn = true;
    try {
      goOn = await this.task(this);
    } catch {
      // The next run may have more luck.
    }
    if (this.stopped) return;
    if (goOn) this.timer = setTimeout(this.run, this.interval);
    else this.stopped = true;
  };
}
