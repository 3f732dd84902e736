/*
 * Joins the routes of all promotions into one feature and keeps the account's mission flag up to
 * date.
 */
import type { Feature, World } from '../feature';
import { attendanceRoutes } from './attendance';
import { cashbackRoutes } from './cashback';
import { interestRoutes } from './interest';
import { hasReward, missionRoutes } from './missions';
import { playRuleRoutes } from './playRules';

export function startPromotions(world: World): Feature {
  return {
    routes: { ...attendanceRoutes(), ...cashbackRoutes(world), ...missionRoutes, ...interestRoutes, ...playRuleRoutes },
    settle(account, now) {
      // 1 while a reward can be claimed, otherwise 0, as of the latest `settle`.
      account.profile.missionNotify = Number(hasReward(account, now));
    },
  };
}
