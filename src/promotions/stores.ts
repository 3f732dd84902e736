/*
 * Registers the promotion stores under the names by which screens take them from useStores; the
 * capitals differ, so CouponChoice and myMission must be spelt as here.
 */
import { addStores } from '@/app/lib/stores';
import { attendance } from './attendance/attendanceStore';
import { couponChoice } from './couponChoiceStore';
import { balanceInterest } from './interest/balanceInterestStore';
import { myMission } from './missions/myMissionStore';
import { cashback } from './vip/cashbackStore';

export const promotionStores = addStores({
  cashback,
  CouponChoice: couponChoice,
  Attendance: attendance,
  myMission,
  balanceInterest,
});
