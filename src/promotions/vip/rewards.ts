import type { VipInfo, VipRewardSlot } from './vipLevels';

export type RewardSelector = 'grade' | 'week' | 'month';

/** A reward as its card shows it. */
export interface MarkedSlot extends VipRewardSlot {
  /** 1 when there is nothing to claim. */
  empty?: 1;
  /** Whether its condition is kept; missing where there is none. */
  meetCondition?: boolean;
}

export interface RewardCardData extends VipInfo {
  /** The gift of a level, with the name of the level; false when nobody knows the level. */
  gradeInfo?: ({ gradeName?: string } & VipRewardSlot) | false;
}

interface Reward {
  title: string;
  amount: string;
  slot: MarkedSlot;
  /** Nothing where there is no condition. */
  condition?: { label: string; progress: string };
}

const PERIODS = { week: { gift: '周礼金', label: '本周' }, month: { gift: '月礼金', label: '本月' } };
/** By the kind of condition. */
const KINDS: Record<number, string> = { 1: '打码', 2: '充值' };

export function rewardOf(selector: RewardSelector, data: RewardCardData): Reward {
  const given = data[selector] ?? {};
  if (selector === 'grade') {
    const name = data.gradeInfo ? data.gradeInfo.gradeName : undefined;
    return {
      title: name ? `${name.toUpperCase()} 礼金` : 'VIP礼金',
      amount: String(given.amount ?? '-'),
      slot: name ? given : { ...given, empty: 1 },
    };
  }

  const { gift, label } = PERIODS[selector];
  const { targetType } = given;
  if (targetType === undefined || targetType === null)
    return { title: gift, amount: '-', slot: { ...given, empty: 1 } };
  const amount = String(given.amount ?? '-');
  const kind = KINDS[targetType];
  if (!kind) return { title: gift, amount, slot: given };
  const progress = data.info?.[selector];
  const meetCondition = progress !== undefined && Number(progress) >= Number(given.targetAmount);
  return {
    title: `累计${kind}送${gift}`,
    amount,
    slot: { ...given, meetCondition },
    condition: meetCondition
      ? { label: '已达成条件', progress: '' }
      : { label: `${label}${kind}: `, progress: `${progress ?? 0}/${given.targetAmount}` },
  };
}

interface RewardButtonLook {
  label: string;
  background: string;
  color: string;
  /** Where the missing turnover or money can be made up. */
  route: 'LobbyMain' | 'Recharge' | null;
}

export function rewardButtonOf({ status, empty, meetCondition = true, targetType }: MarkedSlot): RewardButtonLook {
  const route = null;
  if (status === 1) return { label: '已领取', background: '#c9c9c9', color: '#666666', route };
  if (empty) return { label: '不可领取', background: '#dde1e7', color: '#666666', route };
  if (meetCondition) return { label: '可领取', background: '#cc0000', color: '#ffffff', route };
  return targetType === 1
    ? { label: '去玩游戏', background: '#ff8500', color: '#ffffff', route: 'LobbyMain' }
    : { label: '去充值', background: '#ff8500', color: '#ffffff', route: 'Recharge' };
}
