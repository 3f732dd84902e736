/*
 * Declares which parameters each promotion route takes and which screen it opens. The two halves
 * belong together: the type block makes the route names and their parameters known to the
 * compiler, and the table ties those names to modules that are imported when the loader is called.
 * A new screen needs an entry in both.
 */
import { lazyScreen, type ScreenTable } from '@/app/navigation/screens';

type Titled = { headerTitle?: string } | undefined;

/**
 * Merges with the Routes interface of the navigation module and adds to it instead of replacing
 * it. `undefined` means a route without parameters; where it is one half of a union, the
 * parameters may be left out.
 */
declare module '@/app/navigation/routes' {
  interface Routes {
    CouponChoice: { fromPage?: string } | undefined;
    CouponPage: undefined;
    CouponDescription: undefined;
    CouponActivity: undefined;
    Attendance: undefined;
    MyVIP: undefined;
    VIPUpgradeInfo: Titled;
    Cashback: undefined;
    CashbackRecord: Titled;
    CashbackRecordDetail: { headerTitle?: string; gbtId: number; receiveTime: string };
    /** 2 shows the percentages by VIP level, 3 those by turnover. */
    CashbackInfo: { cashbackInfoType: 2 | 3; gbtId: number };
    MyMission: undefined;
    BalanceInterest: undefined;
    BalanceInterestDescription: undefined;
    BalanceInterestDetail: undefined;
  }
}

/**
 * The last argument names the component's export, which need not match the route:
 * BalanceInterestDescription opens InterestRulesScreen. CashbackRecord and CashbackRecordDetail
 * take different exports from one module.
 */
export const promotionScreens: ScreenTable = {
  CouponChoice: lazyScreen(() => import('./coupons/CouponChoiceScreen'), 'CouponChoiceScreen'),
  CouponPage: lazyScreen(() => import('./coupons/CouponPageScreen'), 'CouponPageScreen'),
  CouponDescription: lazyScreen(() => import('./coupons/CouponDescriptionScreen'), 'CouponDescriptionScreen'),
  CouponActivity: lazyScreen(() => import('./coupons/CouponActivityScreen'), 'CouponActivityScreen'),
  Attendance: lazyScreen(() => import('./attendance/AttendanceScreen'), 'AttendanceScreen'),
  MyVIP: lazyScreen(() => import('./vip/MyVIPScreen'), 'MyVIPScreen'),
  VIPUpgradeInfo: lazyScreen(() => import('./vip/VIPUpgradeInfoScreen'), 'VIPUpgradeInfoScreen'),
  Cashback: lazyScreen(() => import('./cashback/CashbackScreen'), 'CashbackScreen'),
  CashbackRecord: lazyScreen(() => import('./cashback/CashbackRecordScreen'), 'CashbackRecordScreen'),
  CashbackRecordDetail: lazyScreen(() => import('./cashback/CashbackRecordScreen'), 'CashbackRecordDetailScreen'),
  CashbackInfo: lazyScreen(() => import('./cashback/CashbackInfoScreen'), 'CashbackInfoScreen'),
  MyMission: lazyScreen(() => import('./missions/MyMissionScreen'), 'MyMissionScreen'),
  BalanceInterest: lazyScreen(() => import('./interest/BalanceInterestScreen'), 'BalanceInterestScreen'),
  BalanceInterestDescription: lazyScreen(() => import('./interest/InterestRulesScreen'), 'InterestRulesScreen'),
  BalanceInterestDetail: lazyScreen(() => import('./interest/InterestPaymentsScreen'), 'InterestPaymentsScreen'),
};
