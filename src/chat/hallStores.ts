import { addStores } from '@/app/lib/stores';
import { lotteryBanner } from './banner/lotteryBannerStore';
import { interactiveMsg } from './interactiveMsgStore';
import { interactive } from './interactiveStore';
import { followOrder } from './orders/followOrderStore';
import { orderShare } from './orders/orderShareStore';

/** The hall's own. They stand apart from `chatStores`, which every lottery loads to find its way back to a room. */
export const hallStores = addStores({
  InteractiveMsg: interactiveMsg,
  Interactive: interactive,
  OrderShare: orderShare,
  followOrder,
  lotteryBanner,
});
