/*
 * Turns the team overview into the title, subtitle and three product lines of a detail box.
 */
import type { Figure } from '@/app/lib/records';
import type { TeamOverview } from '../records';

export const CATEGORY_TYPES = { INCOME: 'income', BET: 'bet', AWARD: 'award' } as const;
export type CategoryKey = (typeof CATEGORY_TYPES)[keyof typeof CATEGORY_TYPES];

export interface CategoryDetail {
  title: Figure;
  subTitle: string;
  subItems: { key: string; value: Figure }[];
}

/**
 * The keys are the values of CATEGORY_TYPES. `total` names the field with the sum, and with
 * "Detail" added the field with its parts: award reads `bonus` and `bonusDetail`.
 */
const CATEGORIES = {
  income: { total: 'income', subTitle: '到帐收益(元)', digital: '数彩工资', sport: '体彩工资', game: '电子工资' },
  bet: { total: 'bet', subTitle: '总投注(元)', digital: '数字彩', sport: '体彩', game: '电子游艺' },
  award: { total: 'bonus', subTitle: '总派彩(元)', digital: '数彩派彩', sport: '体彩派彩', game: '电子游艺' },
} as const;

/** One sum of the overview, by product. */
export function categoryDetail(key: CategoryKey, overview: TeamOverview): CategoryDetail {
  const { total, subTitle, ...labels } = CATEGORIES[key];
  const parts = overview[`${total}Detail`];
  const products = ['digital', 'sport', 'game'] as const;
  // A missing sum or part counts as 0, so three lines come out even without details.
  return {
    title: overview[total] || 0,
    subTitle,
    subItems: products.map((product) => ({ key: labels[product], value: parts?.[product] || 0 })),
  };
}
