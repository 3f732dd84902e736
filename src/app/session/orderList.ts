import { makeAutoObservable } from 'mobx';
import { openCard } from '@/app/navigation/navigation';
import { settings } from './settings';

/** Which product and which status the order screen shows. */
class OrderListStore {
  /** 0 lottery, 1 sports, 2 e-sports, 3 electronic games. It begins with what the user has said he prefers. */
  lotteryIndex = settings.preference === 'sports' ? 1 : 0;
  orderTypeIndex = 0;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  changeLotteryIndex(index: number) {
    this.lotteryIndex = index;
  }

  changeOrderTypeIndex(index: number) {
    this.orderTypeIndex = index;
  }
}

export const orderList = new OrderListStore();

/**
 * A product's orders of every status, from its betting screen. The back arrow brings back the tabs shown before, unless
 * the product `stays` chosen. It lies over the betting screen, whose slip would go with a return to older records.
 */
export function openOrders(product: 'lottery' | 'sports', { stays = false } = {}) {
  const index = product === 'sports' ? 1 : 0;
  const prevLotteryIndex = stays ? index : orderList.lotteryIndex;
  const prevOrderTypeIndex = stays ? 0 : orderList.orderTypeIndex;
  orderList.changeLotteryIndex(index);
  orderList.changeOrderTypeIndex(0);
  openCard('MyOrder', { isGoback: true, prevLotteryIndex, prevOrderTypeIndex, targetOrderTypeIndex: index });
}
