import { makeAutoObservable } from 'mobx';
import type { ChatMessage } from './messages';
import { type Past, withNewest, withOlder } from './placement';

const GIVE_UP_AFTER = 10_000;
/** So many batches without a message are passed over in one go. */
const MOST_BARREN = 10;

/** Asks for a hall's past, one batch at a time, and puts each batch in its place. */
export class History {
  /** "missed": the last request has brought no batch. "paused": the last batches have brought no message. */
  state: 'idle' | 'waiting' | 'missed' | 'paused' = 'idle';

  private lastMid = '';
  /** What has been asked for and answered on this connection. */
  private readonly answered = new Set<string>();
  /** The entries from before this connection, until its first batch with a message has come. */
  private before: Past | undefined = undefined;
  /** How many batches in a row have brought no message, and the oldest entry of the last of them. */
  private barren = 0;
  private barrenEnd = '';
  /** How many requests of this connection were given up: their answers may still come. */
  private givenUp = 0;
  private timer: ReturnType<typeof setTimeout> | undefined = undefined;

  /** `request` says whether it has gone out. */
  constructor(private readonly request: (lastMid: string) => boolean) {
    makeAutoObservable<
      this,
      'request' | 'lastMid' | 'answered' | 'before' | 'barren' | 'barrenEnd' | 'givenUp' | 'timer'
    >(
      this,
      {
        request: false,
        lastMid: false,
        answered: false,
        before: false,
        barren: false,
        barrenEnd: false,
        givenUp: false,
        timer: false,
      },
      { autoBind: true },
    );
  }

  /** A connection has opened: what the list has from the server by now is older than all that will come. */
  begin(list: ChatMessage[]) {
    const known = new Set(list.filter(({ isPreview }) => !isPreview).map(({ _id }) => _id));
    // A connection that never got its first batch may have left a gap below what it brought.
    this.before = { known, whole: this.before?.whole ?? known };
    this.answered.clear();
    this.barren = 0;
    this.barrenEnd = '';
    this.givenUp = 0;
  }

  /**
   * The newest messages while those are still missing, else the ones before the oldest of the list. Deletions, muting and
   * the like are entries too: where a batch held nothing else, it goes on below that.
   */
  ask(list: ChatMessage[]) {
    const oldest = this.before ? undefined : list.findLast(({ mId, isPreview }) => mId && !isPreview);
    const lastMid = this.barrenEnd || oldest?.mId || '';
    const isAnswered = !this.before && this.answered.has(lastMid);
    if (this.state === 'waiting' || isAnswered || !this.request(lastMid)) return;
    this.lastMid = lastMid;
    this.state = 'waiting';
    this.timer = setTimeout(() => {
      this.givenUp += 1;
      this.end('missed');
    }, GIVE_UP_AFTER);
  }

  /** Ends the request. Returns the list with its batch, whose oldest entry was `oldestMid`. */
  take(list: ChatMessage[], batch: ChatMessage[], oldestMid?: string): ChatMessage[] {
    const { before, lastMid } = this;
    // What was asked for again comes twice where the first answer was only late. It ends where this request begins.
    if (this.givenUp > 0 && lastMid && oldestMid === lastMid) {
      this.givenUp -= 1;
      return list;
    }
    this.end();
    if (lastMid) this.answered.add(lastMid);
    const placed = before ? withNewest(list, batch, before) : withOlder(list, batch);
    const isBarren = before ? batch.length === 0 : placed.length === list.length;
    if (isBarren && oldestMid && oldestMid !== lastMid) {
      this.barrenEnd = oldestMid;
      this.barren += 1;
      if (this.barren % MOST_BARREN === 0) this.state = 'paused';
      else this.ask(list);
      return placed;
    }
    this.before = undefined;
    this.barren = 0;
    this.barrenEnd = '';
    return placed;
  }

  end(state: 'idle' | 'missed' = 'idle') {
    clearTimeout(this.timer);
    this.state = state;
  }
}
