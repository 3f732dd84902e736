/*
 * Works out a player's VIP level from what movedSince reports for his stakes, and from that level
 * three gifts: one for reaching it, one for the week and one for the month. Both per-player routes
 * build the gifts afresh through giftsOf. A gift's name is the key under which it counts as paid,
 * so isPaid and payOnce have to be given the same text.
 */
import type { Account } from '../accounts';
import { Refusal, type Routes, signedIn } from '../handler';
import { DAY, monthOf, weekOf } from '../time';
import { isPaid, movedSince, payOnce } from './rewards';

/** Turnover that a level asks for, and what it gives once, each week and each month. */
const LEVELS: [turnover: number, once: number, weekly: number, monthly: number][] = [
  [1_000, 8, 1, 3],
  [10_000, 18, 3, 8],
  [50_000, 58, 8, 28],
  [200_000, 188, 18, 68],
  [1_000_000, 588, 58, 188],
];

export const levels = LEVELS.map(([trafficAmount, gradeGiftAmount, weekGiftAmount, monthGiftAmount], i) => ({
  uvcId: i + 1,
  gradeName: `VIP${i + 1}`,
  trafficAmount,
  gradeGiftAmount,
  weekGiftAmount,
  weekTargetType: 1,
  weekTargetAmount: trafficAmount / 10,
  monthGiftAmount,
  monthTargetType: 2,
  monthTargetAmount: trafficAmount / 5,
}));

/**
 * Relies on the levels rising by turnover: the last one reached wins, so 12,000 gives VIP2. Below
 * 1,000 there is none and the answer is undefined.
 */
export function levelOf(account: Account) {
  const turnover = movedSince(account, '投注');
  return levels.findLast(({ trafficAmount }) => trafficAmount <= turnover);
}

/** His three gifts. The one-time gift is that of the lowest level whose gift he hasn't had. */
function giftsOf(account: Account, now: number) {
  const level = levelOf(account);
  // The slice ends with his own level, as uvcId is the place plus one. At VIP3 with only "vip 1"
  // paid this finds VIP2; once all are paid it falls back to his present level.
  const owed = levels.slice(0, level?.uvcId ?? 0).find(({ uvcId }) => !isPaid(account, `vip ${uvcId}`)) ?? level;
  // Without a level the amounts come in undefined and become 0, which getReward refuses.
  const gift = (name: string, vrId: number, amount = 0, targetType?: number, targetAmount = 0, progress = 0) => ({
    name,
    progress,
    slot: { vrId, amount, status: Number(isPaid(account, name)), uvcId: owed?.uvcId ?? 0, targetType, targetAmount },
  });
  // Weekly progress counts stakes, monthly progress deposits, both over rolling days up to now.
  const week = movedSince(account, '投注', now - 7 * DAY);
  const month = movedSince(account, '充值', now - 30 * DAY);
  const { weekGiftAmount, weekTargetType, weekTargetAmount } = level ?? {};
  const { monthGiftAmount, monthTargetType, monthTargetAmount } = level ?? {};
  return {
    grade: gift(`vip ${owed?.uvcId}`, 100 + (owed?.uvcId ?? 0), owed?.gradeGiftAmount),
    week: gift(`vip week ${weekOf(now)}`, 2, weekGiftAmount, weekTargetType, weekTargetAmount, week),
    month: gift(`vip month ${monthOf(now)}`, 3, monthGiftAmount, monthTargetType, monthTargetAmount, month),
  };
}

export const vipRoutes: Routes = {
  'api/UserVipConfig/getList': () => levels,
  'api/UserVipConfig/getUserVipInfo': (call) => {
    const account = signedIn(call);
    const { grade, week, month } = giftsOf(account, call.now);
    const uvcId = levelOf(account)?.uvcId ?? 0;
    return {
      info: { uvcId, betAmount: movedSince(account, '投注'), week: week.progress, month: month.progress },
      grade: grade.slot,
      week: week.slot,
      month: month.slot,
    };
  },
  'api/UserVipConfig/getReward': (call) => {
    const account = signedIn(call);
    const [, gift] = Object.entries(giftsOf(account, call.now)).find(([type]) => type === call.body.type) ?? [];
    // The one-time gift's vrId holds its level, 102 for VIP2, so a claim for a level other than
    // the one owed is refused.
    if (!gift?.slot.amount || gift.slot.vrId !== Number(call.body.vrId)) throw new Refusal(700003, '没有可领取的奖励');
    if (gift.progress < gift.slot.targetAmount) throw new Refusal(700004, '未达到领取条件');
    payOnce(account, gift.name, gift.slot.amount, 'VIP礼金', call.now);
    return { amount: gift.slot.amount };
  },
};
