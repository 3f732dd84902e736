/*
 * Keeps bets that players saved, in memory, with one list for each account and lottery. Listing
 * and editing both go through `of`, which checks the account, makes a missing list and hands out
 * the stored array itself, so changes made in place show up in the next listing.
 */
import type { Account } from '../accounts';
import { type Call, Refusal, signedIn } from '../handler';
import type { Lottery } from './lotteries';

interface SavedPlay {
  id: number;
  playId: number | string;
  content: string;
  amount: number;
}

const MOST = 150;
const ADD = 1;
const CHANGE = 2;
const DELETE = 3;

/** The Mark Six bets that players keep to place them again. */
export class SavedPlays {
  private readonly kept = new WeakMap<Account, Map<Lottery, SavedPlay[]>>();
  /**
   * Shared by all accounts and lotteries, so no two saved plays get the same id.
   */
  private lastId = 0;

  constructor(private readonly lotteryOf: (call: Call) => Lottery) {}

  list = (call: Call) => this.of(call);

  edit = (call: Call) => {
    const plays = this.of(call);
    const items = call.body.data as Partial<SavedPlay>[];
    if (call.body.type === ADD) {
      // Checked before anything is added: 148 kept and 2 new ones pass, 3 new ones are refused as
      // a whole.
      if (plays.length + items.length > MOST) throw new Refusal(103030, '已达收藏量上限');
      const added = items.map(({ playId = '', content = '', amount = 0 }) => {
        this.lastId += 1;
        return { id: this.lastId, playId, content, amount };
      });
      plays.push(...added);
      return added;
    }
    for (const item of items) {
      // Looked up anew for each item, since a deletion moves the later ones. An unknown id gives
      // -1, where no play stands.
      const place = plays.findIndex(({ id }) => id === item.id);
      const play = plays[place];
      if (!play) throw new Refusal(103031, '收藏不存在');
      if (call.body.type === CHANGE) Object.assign(play, item);
      if (call.body.type === DELETE) plays.splice(place, 1);
    }
    return undefined;
  };

  private of(call: Call): SavedPlay[] {
    const account = signedIn(call);
    if (account.identity !== 'normal') throw new Refusal(103032, '当前账号不支持收藏');
    const mine = this.kept.get(account) ?? new Map<Lottery, SavedPlay[]>();
    this.kept.set(account, mine);
    const lottery = this.lotteryOf(call);
    const plays = mine.get(lottery) ?? [];
    mine.set(lottery, plays);
    return plays;
  }
}
