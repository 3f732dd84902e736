import { couponChoice } from './couponChoiceStore';
import { cashback } from './vip/cashbackStore';

export const promotionStores = { cashback, CouponChoice: couponChoice };

type PromotionStores = typeof promotionStores;

declare module '@/app/lib/stores' {
  interface Stores extends PromotionStores {}
}
