import { actionBound, makeObservable } from 'mobx';
import { bind, playsOf } from './deepHelpers';
import { DeepPicks } from './deepPicks';
import { LotteryStore } from './lotteryStore';
import { deepOrders } from './orders';
import type { BetOrder, Play, PlayConfig, PlayType } from './types';

/** A lottery of every category but 6 and 8: its plays are picked in rows or typed in. */
export class DeepStore extends LotteryStore<PlayType> {
  readonly picks = new DeepPicks();

  constructor() {
    super();
    makeObservable(this, { changeType: actionBound, changeLayout: actionBound });
  }

  /** The play that shows. */
  get layout(): Play | undefined {
    return this.picks.layout;
  }

  /** Shows the first play of another type. */
  changeType(type: PlayType) {
    const [play] = playsOf(type);
    if (play) this.changeLayout(play);
  }

  /** Shows another play, without picks. */
  changeLayout(play: Play) {
    this.type = this.types.find((type) => playsOf(type).includes(play));
    this.picks.show(play);
  }

  makeLottery(price: string): BetOrder[] {
    if (!this.layout || !this.type) return [];
    return deepOrders(this.summary, this.type.label, this.layout, this.picks.counted, price);
  }

  protected get title() {
    return this.type && this.layout ? `${this.type.label} - ${this.layout.label}` : '';
  }

  protected formatTypes = ({ layout }: PlayConfig) => layout;

  protected showTypes(types: PlayType[]) {
    const shown = this.type && this.layout?.name;
    const choice = bind(types, shown);
    this.types = types;
    this.type = choice?.type;
    if (choice && choice.play.name === shown) this.picks.reprice(choice.play);
    else this.picks.show(choice?.play);
  }
}
