/*
 * Answers an agent's wage pages from a fixed table of types; only the members' names and team
 * sizes come from his real team. runningWage picks a type's figures and wageFor turns them into a
 * percentage and an amount, for the detail and the list alike. period gives each its dates.
 */
import type { Routes } from '../handler';
import { DAY, dateOf, startOfDate } from '../time';
import { agentOf, directlyBelow, teamOf } from './team';

/** Wages are fixed figures. */
const TYPES = [
  { type: 1, typeName: '数字彩', betAmount: 86_400, userCount: 18 },
  { type: 2, typeName: '体彩', betAmount: 23_150, userCount: 9 },
  { type: 3, typeName: '电子游艺', betAmount: 6_020, userCount: 4 },
] as const;

/**
 * Has to rise in both figures, because wageFor takes the last level whose two conditions hold.
 */
const LEVELS = [
  { betAmount: 5_000, userCount: 3, percent: 0.2 },
  { betAmount: 20_000, userCount: 8, percent: 0.4 },
  { betAmount: 50_000, userCount: 15, percent: 0.6 },
  { betAmount: 200_000, userCount: 30, percent: 0.8 },
  { betAmount: 1_000_000, userCount: 60, percent: 1 },
];

function wageFor(betAmount: number, userCount: number) {
  // 86,400 with 18 users reaches the third level, 0.6 percent: 51,840 / 100 = 518.4. Rounding
  // before the division keeps hundredths. Below the first level the percentage is 0.
  const percent =
    LEVELS.findLast((level) => level.betAmount <= betAmount && level.userCount <= userCount)?.percent ?? 0;
  return { betAmount, userCount, percent, wageAmount: Math.round(betAmount * percent) / 100 };
}

/** Of the first type where none is asked for. */
export function runningWage(type?: unknown) {
  // A missing type becomes NaN and matches nothing, so it falls back to the first, as an unknown
  // one does.
  const { betAmount, userCount } = TYPES.find((one) => one.type === Number(type)) ?? TYPES[0];
  return wageFor(betAmount, userCount);
}

/** Ten days each; the running one began a week ago. */
function period(now: number, back: number) {
  // With back at 1 this is 17 days before today, and the period ends one second before the running
  // one begins.
  const start = startOfDate(dateOf(now)) - (7 + back * 10) * DAY;
  return {
    startTime: start / 1000,
    endTime: (start + 10 * DAY) / 1000 - 1,
    status: ['进行中', '待审核'][back] ?? '已发放',
  };
}

export const wageRoutes: Routes = {
  'api_talvix/AgentRebate/getWageType': () => TYPES.map(({ type, typeName }) => ({ type, typeName })),
  'api_talvix/AgentRebate/getCurWageLevel': () => LEVELS,

  'api_talvix/AgentRebate/getCurWageDetail': (call) => {
    const wage = runningWage(call.body.type);
    const members = directlyBelow(agentOf(call)).slice(0, 4);
    const wageDetails = members.map((member) => ({
      userName: member.userName,
      betAmount: Math.round(wage.betAmount / members.length),
      userCount: Math.min(1 + teamOf(member).length, Math.floor(wage.userCount / 2) - 1),
    }));
    return { ...period(call.now, 0), ...wage, wageDetails };
  },

  'api_talvix/AgentRebate/getWageList': (call) => {
    // Called just for its refusal of callers who aren't agents.
    agentOf(call);
    const { betAmount, userCount } = runningWage(call.body.type);
    // Each step back takes off an eighth of the running bets: the fifth period has 43,200 of
    // 86,400 and so drops to 0.4 percent, with the user count unchanged.
    return [0, 1, 2, 3, 4].map((back) => ({
      ...period(call.now, back),
      ...wageFor(Math.round(betAmount * (1 - back / 8)), userCount),
    }));
  },
};
