import { sessionNumber } from '@/app/lib/userBound';
import { watchTop } from '@/app/navigation/navigation';
import { tellFailure } from '@/app/session/tellFailure';
import { showConfirm } from '@/ui/dialogs/alerts';
import { showToast } from '@/ui/dialogs/toast';
import { showEnvelope } from '../envelopes/envelopeSteps';
import type { Draft } from '../input/draft';
import type { Place } from '../input/panelActions';
import { interactiveMsg } from '../interactiveMsgStore';
import { followLotteryOrder, followSportOrder } from '../orders/followSteps';
import type { LotteryOrder, SportOrder } from '../records';
import type { ChatMessage } from './messages';

/** What a tap on a message, or on a part of it, does. */
export const messageActions = ({ room, draft, covered }: Omit<Place, 'closePanel'> & { draft: Draft }) => ({
  mention: draft.mention,
  followLottery: (order: LotteryOrder) => followLotteryOrder(order, room.hall.id),
  followSport: (order: SportOrder) => followSportOrder(order, room.hall.id),

  async openEnvelope(id: number) {
    const stillShows = watchTop();
    const session = sessionNumber();
    await covered('正在加载...', interactiveMsg.envelopeStatus(id));
    if (stillShows() && session === sessionNumber()) void showEnvelope(id);
  },

  async remove(message: ChatMessage) {
    if (!(await showConfirm({ title: '删除这条消息？', text4ok: '删除' }))) return;
    const result = await interactiveMsg.deleteMessage(message);
    if (result.ok) showToast('删除成功');
    else tellFailure(result.error, '删除失敗');
  },
});

export type MessageActions = ReturnType<typeof messageActions>;
