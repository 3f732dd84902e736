import { decimal } from '@/app/lib/money';
import { goBack, watchTop } from '@/app/navigation/navigation';
import { auth } from '@/app/session/auth';
import { tellRefusal } from '@/app/session/tellRefusal';
import { showToast } from '@/ui/dialogs/toast';
import { askPassword } from '../shared/askPassword';
import { confirmAddress } from './confirmAddress';
import { withDraw } from './withDrawStore';
import { addressTitle } from './withdrawTypes';

/** The other limits are the server's to check. */
function objectionTo(amount: string): string | undefined {
  const { allowWithdrawAmount = 0 } = auth.user;
  if (decimal(amount).eq(0)) return '请输入提现金额';
  if (amount.includes('.')) return '请输入整数';
  return decimal(amount).gt(decimal(allowWithdrawAmount)) ? `可提取金额为${allowWithdrawAmount}` : undefined;
}

/** From "下一步" to the outcome. What is confirmed and sent is the form as it was at the press. */
export async function submitWithdrawal(closeKeypad: () => void): Promise<void> {
  const { request, target, missingTarget } = withDraw;
  if (missingTarget) return showToast(missingTarget);
  const isOnTop = watchTop();
  if (addressTitle(request.withdrawType)) {
    closeKeypad();
    if (!(await confirmAddress({ request, chain: target?.name })) || !isOnTop()) return;
  }
  const objection = objectionTo(request.amount);
  if (objection) {
    // A bet may have been paid since: the next press goes by the balance of now.
    void auth.refreshBalance('ORDER');
    return showToast(objection);
  }

  closeKeypad();
  await askPassword({
    amount: request.amount,
    async submit(fundsPassword) {
      const result = await withDraw.withdrawals({ ...request, fundsPassword });
      if (result.status === 'failed') {
        tellRefusal(result);
        return 'stay';
      }
      if (result.status !== 'sent') return;
      showToast('提款成功');
      withDraw.clearFormData();
      if (isOnTop()) goBack();
    },
  });
}
