import { lazyScreen, type ScreenTable } from '@/app/navigation/screens';

declare module '@/app/navigation/routes' {
  interface Routes {
    CouponChoice: { fromPage?: string } | undefined;
  }
}

export const promotionScreens: ScreenTable = {
  CouponChoice: lazyScreen(() => import('./coupons/CouponChoiceScreen'), 'CouponChoiceScreen'),
};
