import { observer } from 'mobx-react-lite';
import { useStores } from '@/app/lib/stores';
import { useNoSwipeBack } from '@/app/navigation/backControl';
import { endJump } from '@/app/navigation/navigation';
import { showToast } from '@/ui/dialogs/toast';
import { TextField } from '@/ui/fields/TextField';
import { useTrimmed } from '../shared/useTrimmed';
import { securityStores } from '../stores';
import { BindingForm, FixedRow, LONGEST } from './BindingForm';

export const BindAlipayScreen = observer(function BindAlipayScreen() {
  const { auth, bindCard } = useStores(securityStores);
  const name = auth.user.realName ?? '';
  const account = useTrimmed();
  useNoSwipeBack();

  function bind(captcha: string) {
    showToast('检查中，请稍候');
    return bindCard.bindAlipay({ alipayAccount: account.value, captcha, name });
  }

  return (
    <BindingForm
      title="我的支付宝"
      lead="为了您账户安全，真实姓名需要与绑定支付宝姓名一致"
      onBack={endJump}
      bind={account.value ? bind : undefined}
    >
      <FixedRow label="姓名" value={name} />
      <TextField label="帐号" placeholder="请输入支付宝帐号" maxLength={LONGEST} {...account} />
    </BindingForm>
  );
});
