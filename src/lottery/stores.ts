import { lottery } from './engine/openLottery';
import { digitalBetSettings } from './play/chase/betSettingsStore';
import { bonusDetail, detailSet, helpFeedBack } from './play/help/helpStores';

export const lotteryStores = { lottery, digitalBetSettings, bonusDetail, detailSet, helpFeedBack };

type LotteryStores = typeof lotteryStores;

declare module '@/app/lib/stores' {
  interface Stores extends LotteryStores {}
}
