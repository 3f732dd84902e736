import { addStores } from '@/app/lib/stores';
import { lotteryBanner } from '@/chat/banner/lotteryBannerStore';
import { followOrder } from '@/chat/orders/followOrderStore';
import { orderShare } from '@/chat/orders/orderShareStore';
import { interactiveMsg } from './interactiveMsgStore';
import { interactive } from './interactiveStore';

export const chatStores = addStores({
  InteractiveMsg: interactiveMsg,
  Interactive: interactive,
  OrderShare: orderShare,
  followOrder,
  lotteryBanner,
});
