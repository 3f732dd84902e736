import { lottery } from './engine/openLottery';

export const lotteryStores = { lottery };

type LotteryStores = typeof lotteryStores;

declare module '@/app/lib/stores' {
  interface Stores extends LotteryStores {}
}
