import type { Account } from '../accounts';
import { type Routes, signedIn } from '../handler';

const DAY = 86_400_000;

/** Turnover that a level asks for, and what it gives once, each week and each month. */
const LEVELS: [turnover: number, once: number, weekly: number, monthly: number][] = [
  [1_000, 8, 1, 3],
  [10_000, 18, 3, 8],
  [50_000, 58, 8, 28],
  [200_000, 188, 18, 68],
  [1_000_000, 588, 58, 188],
];

const levels = LEVELS.map(([trafficAmount, gradeGiftAmount, weekGiftAmount, monthGiftAmount], i) => ({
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

function progress({ movements }: Account, now: number) {
  const sum = (reason: string, days: number) =>
    movements
      .filter((movement) => movement.reason === reason && movement.at > now - days * DAY)
      .reduce((total, { amount }) => total + Math.abs(amount), 0) / 1000;
  return { betAmount: sum('投注', 36_500), week: sum('投注', 7), month: sum('充值', 30) };
}

export const vipRoutes: Routes = {
  'api/UserVipConfig/getList': () => levels,
  'api/UserVipConfig/getUserVipInfo': (call) => {
    const info = progress(signedIn(call), call.now);
    const level = levels.findLast(({ trafficAmount }) => trafficAmount <= info.betAmount);
    const uvcId = level?.uvcId ?? 0;
    const gift = (vrId: number, amount = 0) => ({ vrId, amount, status: 0, uvcId });
    return {
      info: { uvcId, ...info },
      grade: gift(1, level?.gradeGiftAmount),
      week: {
        ...gift(2, level?.weekGiftAmount),
        ...(level && { targetType: level.weekTargetType, targetAmount: level.weekTargetAmount }),
      },
      month: {
        ...gift(3, level?.monthGiftAmount),
        ...(level && { targetType: level.monthTargetType, targetAmount: level.monthTargetAmount }),
      },
    };
  },
};
