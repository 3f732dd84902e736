import dayjs from 'dayjs';
import { serverText } from '@/app/lib/serverTime';
import { navigate } from '@/app/navigation/navigation';
import { phoneLead } from '@/app/net/clock';
import { trustDevice } from '@/app/session/trustDevice';
import { showConfirm } from '@/ui/dialogs/alerts';
import { dialogStack } from '@/ui/dialogs/dialogStack';
import { showToast } from '@/ui/dialogs/toast';
import type { PlacedOrder } from '../placedOrder';
import { TRANSFER_TIME } from '../rechargeStore';

// What the forms share on which a transfer is reported.

/** A time by the phone's clock as the server's had it. One without seconds is rounded to its minute. */
export function byServerClock(phoneTime: string): string {
  const rounding = phoneTime.length < TRANSFER_TIME.length ? 30 : 0;
  return serverText(dayjs(phoneTime).valueOf() + 1000 * (rounding - (phoneLead() ?? 0))).slice(0, phoneTime.length);
}

const QUESTION = '返回将清空信息，是否确认？';

/** Runs `leave` if the player agrees to lose what the page holds. Once the transfer is filed, nothing is lost. */
export async function askBeforeLeaving(order: PlacedOrder, leave: () => void) {
  if (order.isFiled || (await showConfirm({ title: QUESTION }))) leave();
}

/** Tells of the success and leads to the records, from where there is no way back to the form. */
export function endFiling(order: PlacedOrder, requestKey: string, isOnTop: () => boolean) {
  order.markFiled();
  const open = dialogStack.inSlot('card');
  if (isOnTop() && open?.label === QUESTION) open.dismiss();
  showToast('提单成功', {
    onHidden() {
      if (!isOnTop()) return;
      navigate('RechargeRecordList', { preventBack: true });
      void trustDevice.showModalOrTo(requestKey);
    },
  });
}
