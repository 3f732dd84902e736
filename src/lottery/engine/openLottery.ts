import { makeAutoObservable, observableRef } from 'mobx';
import { chosenCoupon } from '@/app/session/chosenCoupon';
import { BettingStore } from './bettingStore';
import { DeepStore } from './deepStore';
import { FlatStore } from './flatStore';

type Kind = 'flat' | 'deep';

/**
 * The stores behind the lottery screens. Fresh ones take their places when a lottery screen closes, so they are read
 * through this record each time.
 */
class OpenLottery {
  flat = new FlatStore(() => this.betting);
  deep = new DeepStore();
  betting = new BettingStore(() => this.current);

  /** The lottery screens that are open, the newest last. */
  private visits: { kind: Kind }[] = [];

  constructor() {
    makeAutoObservable<this, 'visits'>(
      this,
      { flat: observableRef, deep: observableRef, betting: observableRef, visits: observableRef },
      { autoBind: true },
    );
  }

  /** The lottery whose numbers are being picked. */
  get current(): FlatStore | DeepStore | undefined {
    const kind = this.visits.at(-1)?.kind;
    return kind && this[kind];
  }

  /** For a lottery screen that opens. Returns a function that it calls when it closes. */
  open(kind: Kind): () => void {
    const visit = { kind };
    this.visits = [...this.visits, visit];
    return () => this.close(visit);
  }

  /** Starts everything afresh. Screens that are still open leave nothing to reset behind. */
  reset() {
    this.visits = [];
    this.renewFlat();
    this.renewDeep();
    this.renewBetting();
  }

  /** Once for each visit, and without touching what another open screen uses. */
  private close(visit: { kind: Kind }) {
    const others = this.visits.filter((one) => one !== visit);
    if (others.length === this.visits.length) return;
    this.visits = others;
    if (!others.length) this.renewBetting();
    if (others.some(({ kind }) => kind === visit.kind)) return;
    if (visit.kind === 'flat') this.renewFlat();
    else this.renewDeep();
  }

  private renewFlat() {
    this.flat.dispose();
    this.flat = new FlatStore(() => this.betting);
  }

  private renewDeep() {
    this.deep.dispose();
    this.deep = new DeepStore();
  }

  private renewBetting() {
    this.betting.dispose();
    chosenCoupon.clear();
    this.betting = new BettingStore(() => this.current);
  }
}

export const lottery = new OpenLottery();
