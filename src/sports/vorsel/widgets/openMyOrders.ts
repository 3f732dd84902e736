import { navigate } from '@/app/navigation/navigation';

/** The player's sports bets. */
export const openMyOrders = () =>
  navigate('MyOrder', { isGoback: true, prevLotteryIndex: 1, prevOrderTypeIndex: 0, targetOrderTypeIndex: 1 });
