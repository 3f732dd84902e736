import type { Figure } from '@/app/lib/records';

export interface CashbackCategory {
  gbtId: number;
  title: string;
}

/** What the turnover in one game earns. The scales are percentages. */
export interface GameCashback {
  betAmount?: Figure;
  scaleValue?: Figure;
  extraScaleValue?: Figure;
  amount?: Figure;
}

/** Still to be claimed. */
export interface CashbackDetailRow extends GameCashback {
  title?: string;
}

/** A cashback that has been paid; its category and its time name it. */
export interface CashbackPayout {
  gbtId: number;
  receiveTime: string;
  name?: string;
  betAmount?: Figure;
  amount?: Figure;
}

export interface CashbackPayoutDetailRow extends GameCashback {
  name?: string;
}

/** The percentages of one game, from the lowest level up. */
export interface CashbackVipPercentColumn {
  gameName?: string;
  data?: ({ name?: Figure; scaleValue?: Figure } | null)[];
}

export type CashbackExtraPercentTier = Pick<GameCashback, 'betAmount' | 'scaleValue'>;

export interface CashbackRewardResult {
  /** Whether `amount` was credited. Otherwise it is what the total still lacks. */
  status: boolean | Figure;
  amount?: Figure;
}

/** What the screens begin with, and what a claim of all categories names. */
export const FIRST_CATEGORY = 1;

export const percentText = (scale?: Figure) => (scale === undefined ? '' : `${scale}%`);
