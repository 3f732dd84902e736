import { useEffect } from 'react';
import { chosenCoupon } from '@/app/session/chosenCoupon';

/** There is one choice for the whole client: a bet's coupon doesn't go with a deposit, nor a deposit's with a bet. */
export function useOwnCoupon() {
  useEffect(() => {
    chosenCoupon.clear();
    return chosenCoupon.clear;
  }, []);
}
