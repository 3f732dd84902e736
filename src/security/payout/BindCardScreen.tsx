import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { useStores } from '@/app/lib/stores';
import { useNoSwipeBack } from '@/app/navigation/backControl';
import { endJump } from '@/app/navigation/navigation';
import { showToast } from '@/ui/dialogs/toast';
import { PickField, TextField } from '@/ui/fields/TextField';
import type { PayoutProvider } from '@/wallet/payout/payoutAccount';
import { useTrimmed } from '../shared/useTrimmed';
import { securityStores } from '../stores';
import { BindingForm, FixedRow, LONGEST } from './BindingForm';
import { chooseProvider } from './chooseProvider';

export const BindCardScreen = observer(function BindCardScreen() {
  const { auth, bindCard } = useStores(securityStores);
  const name = auth.user.realName ?? '';
  const number = useTrimmed();
  const branch = useTrimmed();
  const [bank, setBank] = useState<PayoutProvider>();
  useNoSwipeBack();
  useEffect(() => void bindCard.getBankList(), [bindCard]);

  async function chooseBank() {
    const providers = () => bindCard.bankList;
    const chosen = await chooseProvider({ title: '请选择银行卡', providers, load: bindCard.getBankList });
    if (chosen) setBank(chosen);
  }

  function bind({ id }: PayoutProvider, captcha: string) {
    showToast('检查中，请稍候');
    return bindCard.bindCard({ id, cardNumber: number.value, address: branch.value, captcha, name });
  }

  return (
    <BindingForm
      title="我的银行卡"
      lead="为了您账户安全，真实姓名需要与绑定银行卡姓名一致"
      onBack={endJump}
      bind={bank && number.value && branch.value ? (captcha) => bind(bank, captcha) : undefined}
    >
      <FixedRow label="姓名" value={name} />
      <TextField label="卡号" placeholder="请输入银行卡号" inputMode="numeric" maxLength={LONGEST} {...number} />
      <PickField label="银行" placeholder="选择存款银行" value={bank?.name} onPress={chooseBank} />
      <TextField label="开户行" placeholder="请输入开户行地址" maxLength={LONGEST} {...branch} />
    </BindingForm>
  );
});
