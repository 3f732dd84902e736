/*
 * Checks in a table how VIP reward data reach the screen. rewardOf turns a selector and its data
 * into a title and an optional condition, and rewardButtonOf turns that reward's slot into a
 * button with a label and a route.
 */
import { rewardButtonOf, rewardOf } from '@/promotions/vip/rewards';

const turnover = { amount: 8, status: 0, targetType: 1, targetAmount: '500' };
/**
 * The week's turnover may come as text. As text '1200' sorts before '500', so the target counts as
 * reached only if both are compared as numbers.
 */
const progress = (week: number | string) => ({ info: { uvcId: 1, betAmount: 0, week, month: 0 }, week: turnover });

test.each([
  ['turnover that is missing', 'week', progress(120), '累计打码送周礼金', '本周打码: 120/500', '去玩游戏', 'LobbyMain'],
  ['more than enough, compared as numbers', 'week', progress('1200'), '累计打码送周礼金', '已达成条件', '可领取', null],
  ['no reward', 'month', {}, '月礼金', undefined, '不可领取', null],
  [
    'a month without a condition',
    'month',
    { month: { ...turnover, targetType: 0 } },
    '月礼金',
    undefined,
    '可领取',
    null,
  ],
  [
    'already claimed',
    'week',
    { week: { ...turnover, status: 1 } },
    '累计打码送周礼金',
    '本周打码: 0/500',
    '已领取',
    null,
  ],
  [
    'a level’s gift',
    'grade',
    { grade: turnover, gradeInfo: { gradeName: 'vip2' } },
    'VIP2 礼金',
    undefined,
    '可领取',
    null,
  ],
  ['no level yet', 'grade', { grade: turnover, gradeInfo: false }, 'VIP礼金', undefined, '不可领取', null],
] as const)('%s', (_case, selector, data, title, condition, label, route) => {
  const reward = rewardOf(selector, data);
  // A reward without a condition leaves this undefined, which is what those rows expect.
  const text = reward.condition && reward.condition.label + reward.condition.progress;
  expect([reward.title, text]).toEqual([title, condition]);
  expect(rewardButtonOf(reward.slot)).toMatchObject({ label, route });
});
