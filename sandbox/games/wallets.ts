/*
 * Moves money between the main account and the game platforms and keeps a history of it. Real
 * movements go through `transfer`, which changes both balances and then writes the record;
 * `collect` and `takeAlong` are built on it. The made-up past writes records alone. Amounts are
 * held in thousandths and become yuan in the replies.
 */
import { type Account, move, yuan } from '../accounts';
import { type Call, pageOf, Refusal, type Routes, signedIn } from '../handler';
import { epochSeconds, HOUR } from '../time';
import { platforms } from './catalogue';

/** Stands for the main account wherever a platform is named. */
const MAIN = 999;
/**
 * The main account is listed like a platform, so names and balances can be looked up in one way
 * for both.
 */
const WALLETS = [{ id: MAIN, name: '主账户' }, ...platforms];

interface Transfer {
  id: number;
  from: number;
  to: number;
  /** In thousandths. */
  amount: number;
  at: number;
  status: '成功' | '失败';
}

const transfers = new WeakMap<Account, Transfer[]>();

/**
 * Writes history only and touches no balance. Ids count up from 1 for each account, and the newest
 * transfer stands first.
 */
function record(account: Account, transfer: Omit<Transfer, 'id'>) {
  const earlier = transfers.get(account) ?? [];
  transfers.set(account, [{ id: earlier.length + 1, ...transfer }, ...earlier]);
}

const nameOf = (id: number) => WALLETS.find((wallet) => wallet.id === id)?.name;
/**
 * A platform he has not yet sent money to counts as holding 0.
 */
const held = (account: Account, id: number) =>
  id === MAIN ? account.balance : (account.platformBalances.get(id) ?? 0);

/** The one way money goes to a platform or comes from it. */
function transfer(account: Account, from: number, to: number, amount: number, at: number) {
  // Lets `collect` pass over empty wallets without leaving records of 0. Whether `from` holds
  // enough is for the caller to ensure.
  if (amount <= 0) return;
  const add = (id: number, sum: number) =>
    id === MAIN ? move(account, sum, '额度转换', at) : account.platformBalances.set(id, held(account, id) + sum);
  add(from, -amount);
  add(to, amount);
  record(account, { from, to, amount, at, status: '成功' });
}

/** Brings what he has at all platforms back to the main account, in multiples of `step`. */
function collect(account: Account, now: number, step = 1) {
  // The remainder stays behind: with a step of 1000, a wallet of 12,345 gives 12,000 and keeps
  // 345. With a step of 1 whole thousandths all go.
  for (const [id, amount] of account.platformBalances) transfer(account, id, MAIN, amount - (amount % step), now);
}

/**
 * Only 0 means off; a profile without the field counts as on.
 */
const switchesByItself = (account: Account) => account.profile.isAutoSwitchAmount !== 0;

/** Unless he has turned that off, all that he has goes into the game with him. */
export function takeAlong(account: Account, platformId: number, now: number) {
  if (!switchesByItself(account)) return;
  // Must come first, so that `account.balance` below already includes what lay at the platforms.
  // With 500 in the main account and 200 at another platform, 700 go into the game.
  collect(account, now);
  transfer(account, MAIN, platformId, account.balance, now);
}

/** There and back again, so that no balance is left over from them; one attempt failed. */
export function addPastTransfers(account: Account, now: number) {
  for (let round = 16; round > 0; round--) {
    // Picks among the first ten platforms; the eleventh is left out.
    const platform = platforms[round % 10]?.id as number;
    // Between 100 and 1,100 yuan; round 16 gives 350, stored as 350,000.
    const amount = (100 + (round % 5) * 250) * 1000;
    const at = now - round * 61 * HOUR;
    if (round === 2) record(account, { from: MAIN, to: platform, amount, at: at - HOUR, status: '失败' });
    record(account, { from: MAIN, to: platform, amount, at, status: '成功' });
    record(account, { from: platform, to: MAIN, amount, at: at + HOUR, status: '成功' });
  }
}

const balances = (account: Account) =>
  WALLETS.map(({ id, name }) => ({ platformId: id, platformName: name, balance: yuan(held(account, id)) }));

function withRealMoney(call: Call): Account {
  const account = signedIn(call);
  if (account.identity === 'guest') throw new Refusal(100303, '试玩帐号不能转换额度');
  return account;
}

export const walletRoutes: Routes = {
  'api_entertainment/GamePlatform/getAll': (call) => {
    const account = signedIn(call);
    return WALLETS.map((wallet) => ({ ...wallet, balance: yuan(held(account, wallet.id)) }));
  },
  'api_entertainment/GameUser/refreshBalance': (call) => {
    const { platformId } = call.body;
    return balances(signedIn(call)).filter((one) => !platformId || one.platformId === Number(platformId));
  },

  'api_entertainment/GameUser/switchAmount': (call) => {
    const account = withRealMoney(call);
    // The cast converts nothing, and wallets are compared strictly: an id sent as text finds no
    // name and is refused.
    const [from, to] = [call.body.fromPlatformId, call.body.toPlatformId] as [number, number];
    if (!nameOf(from) || !nameOf(to) || from === to) throw new Refusal(100304, '转换平台有误');
    // Takes whole yuan, with a trailing point allowed: "12." becomes 12,000. Anything like "12.5"
    // or "-3" becomes 0 and is refused below.
    const amount = /^\d+\.?$/.test(String(call.body.amount)) ? Number(call.body.amount) * 1000 : 0;
    if (amount === 0) throw new Refusal(100305, '转换金额须为正整数');
    if (amount > held(account, from)) throw new Refusal(100306, '转出平台余额不足');
    transfer(account, from, to, amount, call.now);
    return balances(account);
  },
  'api_entertainment/GameUser/switchAmountToMain': (call) => {
    const account = withRealMoney(call);
    // Moves whole yuan only; the two routes below bring back fractions too.
    collect(account, call.now, 1000);
    return balances(account);
  },
  'api_entertainment/GameUser/autoSwitchAmount': (call) => collect(signedIn(call), call.now),
  'api_entertainment/GameUser/switchAllAmount': (call) => collect(signedIn(call), call.now),

  'api/User/changeAutoSwitchAmount': (call) => {
    const account = signedIn(call);
    // Flips the setting. As an absent field counts as on, the first call then answers 0.
    const isAutoSwitchAmount = switchesByItself(account) ? 0 : 1;
    Object.assign(account.profile, { isAutoSwitchAmount });
    return { isAutoSwitchAmount };
  },

  'api_entertainment/GameUser/getSwitchRecord': (call) => {
    const all = transfers.get(signedIn(call)) ?? [];
    const list = pageOf(all, call.body).map(({ id, from, to, amount, at, status }) => ({
      id,
      createtime: epochSeconds(at),
      fromPlatform: nameOf(from),
      toPlatform: nameOf(to),
      amount: yuan(amount),
      status,
    }));
    return { list, totalCount: all.length };
  },
};
