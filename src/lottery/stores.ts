import { addStores } from '@/app/lib/stores';
import { lottery } from './engine/openLottery';
import { digitalBetSettings } from './play/chase/betSettingsStore';
import { bonusDetail, detailSet, helpFeedBack } from './play/help/helpStores';

export const lotteryStores = addStores({
  lottery,
  digitalBetSettings,
  bonusDetail,
  detailSet,
  sportDetailSet: detailSet.sport,
  helpFeedBack,
});
