import type { Account } from '../accounts';
import { type Call, Refusal, signedIn } from '../handler';
import { categoryNames, type Lottery, lotteries, lotteryIcon, takesBets, userRebate } from '../lottery/lotteries';

/** In percent, by lottery category. */
type Rebates = Map<number, number>;

export interface Terms {
  isAgent: boolean;
  rebates: Rebates;
}

const subordinates = new WeakMap<Account, Account[]>();
const places = new WeakMap<Account, { agent: Account; rebates: Rebates }>();

/** One lottery of each category that takes bets. */
const categories = [...new Map(lotteries.filter(takesBets).map((one) => [one.categoryId, one])).values()];

export const isAgent = (account: Account) => account.profile.agentStatus === 1;

/** For handlers that only an agent may call. */
export function agentOf(call: Call): Account {
  const account = signedIn(call);
  if (!isAgent(account)) throw new Refusal(110001, '您还不是代理');
  return account;
}

export function join(agent: Account, member: Account, terms: Terms) {
  subordinates.set(agent, [member, ...directlyBelow(agent)]);
  places.set(member, { agent, rebates: new Map(terms.rebates) });
  if (terms.isAgent) Object.assign(member.profile, { isAgent: 1, agentStatus: 1 });
}

/** Newest first. */
export const directlyBelow = (agent: Account) => subordinates.get(agent) ?? [];

/** Everybody below him, however far. */
export const teamOf = (agent: Account): Account[] => directlyBelow(agent).flatMap((one) => [one, ...teamOf(one)]);

/** From the agent down to a member of his team. */
export function chainTo(agent: Account, member: Account): Account[] {
  const above = places.get(member)?.agent;
  return member === agent || !above ? [member] : [...chainTo(agent, above), member];
}

/** The member that a request names, if it names one. Nobody is told of people outside his own team. */
export function memberNamed(agent: Account, userName: unknown): Account | undefined {
  if (!userName) return undefined;
  const member = [agent, ...teamOf(agent)].find((one) => one.userName === userName);
  if (!member) throw new Refusal(110002, '该用户不在您的团队中');
  return member;
}

const pointOf = (account: Account, { categoryId }: Lottery) =>
  places.get(account)?.rebates.get(categoryId) ?? userRebate;

export const ownRebates = (account: Account): Rebates =>
  new Map(categories.map((lottery) => [lottery.categoryId, pointOf(account, lottery)]));

export const userRebateConfig = (account: Account) =>
  categories.map((lottery) => ({
    categoryId: lottery.categoryId,
    categoryName: categoryNames[lottery.categoryId],
    categoryImage: lotteryIcon(lottery),
    rebatePoint: pointOf(account, lottery),
  }));

/** What a request passes on. Categories that it leaves out stay as they were `before`. */
export function readRebates(agent: Account, written: unknown, before = ownRebates(agent)): Rebates {
  const own = ownRebates(agent);
  const rebates = new Map(before);
  for (const { categoryId, userRebate: text } of Array.isArray(written) ? written : []) {
    const most = own.get(Number(categoryId));
    if (most === undefined || !/^(\d+\.?\d?|\.\d)$/.test(text)) throw new Refusal(110003, '返点格式错误');
    if (Number(text) > most) throw new Refusal(110004, '返点不能超过自身返点');
    rebates.set(Number(categoryId), Number(text));
  }
  return rebates;
}
