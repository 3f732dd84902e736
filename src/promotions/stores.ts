import { addStores } from '@/app/lib/stores';
import { couponChoice } from './couponChoiceStore';
import { cashback } from './vip/cashbackStore';

export const promotionStores = addStores({ cashback, CouponChoice: couponChoice });
