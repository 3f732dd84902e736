import { isOn } from '@/app/lib/records';
import { singleFlight } from '@/app/lib/singleFlight';
import { sessionNumber } from '@/app/lib/userBound';
import { navigate, watchTop } from '@/app/navigation/navigation';
import { auth } from '@/app/session/auth';
import { tellFailure } from '@/app/session/tellFailure';
import { tellRefusal } from '@/app/session/tellRefusal';
import { sportBet } from '@/sports/classic/slip/sportBetStore';
import { showConfirm } from '@/ui/dialogs/alerts';
import { dialogStack } from '@/ui/dialogs/dialogStack';
import { showToast } from '@/ui/dialogs/toast';
import { showHallDialog } from '../hallDialog';
import { interactiveMsg } from '../interactiveMsgStore';
import type { LotteryOrder, SportOrder } from '../records';
import { NO_RIGHT } from '../refusals';
import { FollowBetModal } from './FollowBetModal';
import { type FollowBet, followOrder } from './followOrderStore';

const mayFollow = () => isOn(interactiveMsg.rights.follow);

/** From "跟投" to the bet. One at a time: a second form would take the place of the one that is being read. */
export const followLotteryOrder = singleFlight(async (shared: LotteryOrder, hallId: number) => {
  if (!shared.lotteryId) return showToast('彩种 id 获取有误，请选择其他注单再试');
  const stillShows = watchTop();
  const session = sessionNumber();
  // A form that comes late gives way to what he has opened meanwhile.
  const isWanted = () => stillShows() && session === sessionNumber() && !dialogStack.top;

  const current = await followOrder.querryCurrentIssue(shared.lotteryId);
  if (!isWanted()) return;
  if (!current.ok) return tellFailure(current.error, '获取彩期失败，请稍后再试');
  const order = { ...shared, issueNo: String(current.data.issueNo) };
  const isSameIssue = order.issueNo === String(shared.issueNo);
  if (!isSameIssue && !((await showConfirm({ title: '彩期已变化, 是否继续投注?' })) && isWanted())) return;

  const bet = await showHallDialog<FollowBet>('跟投注单', (close) => (
    <FollowBetModal order={order} currentIssue={current.data} close={close} />
  ));
  if (bet) await placeBet(bet, hallId);
});

async function placeBet(bet: FollowBet, hallId: number) {
  if (!mayFollow()) return showToast(NO_RIGHT);
  const result = await followOrder.lotteryFollowOrder({ ...bet, hallId });
  tellRefusal(result);
  if (result.status !== 'sent') return;
  showToast('跟投成功!');
  void auth.safeUpdateUser(true);
}

export function followSportOrder(order: SportOrder, hallId: number) {
  if (!mayFollow()) return showToast(NO_RIGHT);
  const { sportId, sportEngName: engName = '', sportName: name = '' } = order;
  sportBet.follow({ order, hallId });
  navigate('ParlayOrder', { id: Number(sportId), engName, name, isFollow: true });
}
