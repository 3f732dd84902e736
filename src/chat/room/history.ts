import { makeAutoObservable } from 'mobx';
import type { ChatMessage } from './messages';
import { type Past, withNewest, withOlder } from './placement';

const GIVE_UP_AFTER = 10_000;

/** Asks for a hall's past, one batch at a time, and puts each batch in its place. */
export class History {
  /** "missed": the last request has brought no batch. */
  state: 'idle' | 'waiting' | 'missed' = 'idle';

  private lastMid = '';
  private readonly answered = new Set<string>();
  /** The entries from before this connection, until its first batch has come. */
  private before: Past | undefined = undefined;
  private timer: ReturnType<typeof setTimeout> | undefined = undefined;

  /** `request` says whether it has gone out. */
  constructor(private readonly request: (lastMid: string) => boolean) {
    makeAutoObservable<this, 'request' | 'lastMid' | 'answered' | 'before' | 'timer'>(
      this,
      { request: false, lastMid: false, answered: false, before: false, timer: false },
      { autoBind: true },
    );
  }

  /** A connection has opened: what the list has from the server by now is older than all that will come. */
  begin(list: ChatMessage[]) {
    const known = new Set(list.filter(({ isPreview }) => !isPreview).map(({ _id }) => _id));
    // A connection that never got its first batch may have left a gap below what it brought.
    this.before = { known, whole: this.before?.whole ?? known };
  }

  /** The newest messages while those are still missing, else the ones before the oldest of the list. */
  ask(list: ChatMessage[]) {
    const oldest = this.before ? undefined : list.findLast(({ mId, isPreview }) => mId && !isPreview);
    const lastMid = oldest?.mId ?? '';
    if (this.state === 'waiting' || this.answered.has(lastMid) || !this.request(lastMid)) return;
    this.lastMid = lastMid;
    this.state = 'waiting';
    this.timer = setTimeout(() => this.end('missed'), GIVE_UP_AFTER);
  }

  /** Ends the request; the answer is the list with its batch. */
  take(list: ChatMessage[], batch: ChatMessage[]): ChatMessage[] {
    const { before, lastMid } = this;
    this.end();
    this.before = undefined;
    if (lastMid) this.answered.add(lastMid);
    if (!before) return withOlder(list, batch);
    const placed = withNewest(list, batch, before);
    if (placed.hasGap) this.answered.clear();
    return placed.list;
  }

  end(state: 'idle' | 'missed' = 'idle') {
    clearTimeout(this.timer);
    this.state = state;
  }
}
