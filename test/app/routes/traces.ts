import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { isObservableMap, isObservableSet } from 'mobx';
import { PagedList } from '@/app/lib/pagedList';

const SOURCE = join(__dirname, '../../../src');
/** A store that only joins others is met in them. */
const MAKES_STORE = /^export const (\w+) = (?:new [A-Z]|joinStores\(\s*(?:new|store))/gm;

/**
 * What may outlive a user: "store" or "store.field". Everything else counts as his, so a new store or field fails the
 * test until it is reset with `userBound`, or named here: it is the same for everybody, or a slip or form that
 * waits for its user over a login and has a test of its own.
 */
const NOBODYS = `
  assets site lobby notice activity advertising result commonRecord sportDetail sports markSixNumbers AboutAgent login
  captcha rememberedLogin orderList member storage popupQueue toastHolder dialogStack versionCheckNotice
  home.loads home.banners home.indexTabs home.showPlatform home.platforms home.notifications home.MarqueeMessege
  home.rewards home.games home.listStates home.listLoading games.videoFilterCategory bindCard.bankList coupon.signInHint
  games.list bonusDetail.list helpFeedBack.list sportPlayRule vipLevels.vipLevelList couponChoice.use
  cashbackLists.cashbackCategoryList cashbackLists.cashbackVIPPercentList cashbackLists.vipPercentSchema
  cashbackLists.vipPercentData agentCenter.wageTotal agentCenter.rechargeTypes agentCenter.totalPage
  interactiveMsg.hallConfigs interactiveMsg.hallId interactiveMsg.bots interactiveMsg.announceList
  interactiveMsg.visitorNum interactiveMsg.memberNum vorselFetch.previousQuery vorselFetch.sportObjWithSportId
  vorselFetch.leagueLimitArray currentUser.balances currentUser.initialization signIn.lastLoginUsername
  lottery.betting vorselBet.bettingAmount recharge.companyModeAttrs recharge.selectedRechargeGroup
  recharge.loading recharge.updateCurrentVirtualCurrencyRateResult depositOrders.updateCurrentVirtualCurrencyRateResult
`.split(/\s+/);

/** Every store that the source makes, whether or not a store map names it. */
export function allStores(): Record<string, object> {
  const files = readdirSync(SOURCE, { recursive: true, encoding: 'utf8' }).filter((file) => /\.tsx?$/.test(file));
  return Object.fromEntries(
    files.flatMap((file) =>
      [...readFileSync(join(SOURCE, file), 'utf8').matchAll(MAKES_STORE)].map(([, name = '']) => [
        name,
        require(join(SOURCE, file))[name],
      ]),
    ),
  );
}

/** What each "store.field" holds now, as plain data. */
export function contentsOf(stores: Record<string, object>): Record<string, unknown> {
  return Object.fromEntries(
    Object.entries(stores).flatMap(([store, fields]) =>
      membersOf(fields).map(([field, value]) => [`${store}.${field}`, plain(value, [fields])]),
    ),
  );
}

/** The fields that hold something else than they did at first, and may not. */
export function leftIn(stores: Record<string, object>, untouched: Record<string, unknown>): string[] {
  return Object.entries(contentsOf(stores))
    .filter(([name]) => !NOBODYS.includes(name) && !NOBODYS.includes(name.split('.')[0] ?? ''))
    .flatMap(([name, held]) => (JSON.stringify(held) === JSON.stringify(untouched[name]) ? [] : name));
}

function plain(value: unknown, above: unknown[]): unknown {
  if (typeof value === 'function' || above.includes(value)) return undefined;
  if (!value || typeof value !== 'object') return value;
  const held = value instanceof PagedList ? value.rows : value;
  return membersOf(held).map(([name, member]) => [name, plain(member, [...above, value])]);
}

/** Getters too: a store that is made of parts shows them that way. */
function membersOf(value: object): [unknown, unknown][] {
  if (value instanceof Map || value instanceof Set || isObservableMap(value) || isObservableSet(value)) {
    return [...value.entries()];
  }
  return Object.getOwnPropertyNames(value).map((name) => {
    try {
      return [name, Reflect.get(value, name)];
    } catch {
      // Some have an answer only while their screen is open.
      return [name, undefined];
    }
  });
}
