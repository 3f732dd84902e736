import { useState } from 'react';
import { useStores } from '@/app/lib/stores';
import {
  bottomTab,
  cleanJump,
  isCardOpen,
  makeLotteryPage,
  openCard,
  resetRoutesByNames,
} from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { lottery } from '@/lottery/engine/openLottery';
import { mayGiveUpSlip } from '@/lottery/play/shared/mayGiveUpSlip';
import { orderStores } from '../stores';
import { LotteryOrderPage } from './LotteryOrderPage';

/** A lottery bet out of the records, or out of a chat hall's list of bets to share. */
export function DigitalOrderDetailScreen() {
  const { orderDetail } = useStores(orderStores);
  const { id, fromInteractionLobby } = useParams('DigitalOrderDetail');
  const [sharing] = useState(() => orderDetail.sharing);

  return (
    <LotteryOrderPage
      id={id}
      actionFor={(order, categoryId) =>
        fromInteractionLobby
          ? { text: '立即分享', disabled: !sharing, onPress: () => sharing?.shareOrder(order) }
          : { text: '再来一注', onPress: () => betAgain({ id: order.lotteryId, categoryId }) }
      }
    />
  );
}

/** Over the tab of the records the lottery just opens. From anywhere else all begins anew, with the lobby below it. */
async function betAgain(params: { id: number; categoryId: number }) {
  const name = makeLotteryPage(params.categoryId);
  if (bottomTab() === 'Order' && !isCardOpen('FlatLottery') && !isCardOpen('DeepLottery')) {
    return openCard(name, params);
  }
  if (!(await mayGiveUpSlip())) return;
  cleanJump();
  lottery.reset();
  resetRoutesByNames([{ name: 'LobbyMain' }, { name, params }]);
}
