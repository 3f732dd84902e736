import { lottery } from '@/lottery/engine/openLottery';
import { showConfirm } from '@/ui/dialogs/alerts';
import { showToast } from '@/ui/dialogs/toast';

/** Before anything that empties the slip. Asks only when it holds orders. */
export async function mayGiveUpSlip(): Promise<boolean> {
  const { list, pending } = lottery.betting;
  if (!list.length) return true;
  if (!pending) return showConfirm({ title: '是否放弃所选号码？' });
  // What is on its way to the server can't be given up any more.
  showToast('正在投注，请稍候');
  return false;
}
