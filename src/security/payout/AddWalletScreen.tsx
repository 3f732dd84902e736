import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { useStores } from '@/app/lib/stores';
import { PickField, TextField } from '@/ui/fields/TextField';
import type { AddressCategory } from '@/wallet/payout/payoutAccount';
import { walletStores } from '@/wallet/stores';
import { useTrimmed } from '../shared/useTrimmed';
import { BindingForm, FixedRow } from './BindingForm';
import { chooseProvider } from './chooseProvider';

/** Binds an address at a digital wallet or on a USDT chain. */
export const AddWalletScreen = observer(function AddWalletScreen() {
  const { auth, digitalWallet } = useStores(walletStores);
  const address = useTrimmed();
  const [category, setCategory] = useState<AddressCategory>();
  useEffect(() => void digitalWallet.getUnbindAddrCategories(), [digitalWallet]);

  async function chooseCategory() {
    const providers = () => digitalWallet.categories;
    const chosen = await chooseProvider({
      title: '请选择类别',
      providers,
      load: digitalWallet.getUnbindAddrCategories,
    });
    if (chosen) setCategory(chosen);
  }

  const bind = ({ type, id }: AddressCategory, captcha: string) =>
    digitalWallet.addBindAddress({ type, bankId: id, address: address.value, captcha, captchaType: 1 });

  return (
    <BindingForm
      title="我的地址"
      lead="为保证您的账户安全，地址姓名需与绑定的真实姓名一致。"
      captchaLength={4}
      keepsCaptcha
      bind={category && address.value ? (captcha) => bind(category, captcha) : undefined}
    >
      <PickField label="类别" placeholder="请选择地址类别" value={category?.name} onPress={chooseCategory} />
      <FixedRow label="姓名" value={auth.user.realName} />
      <TextField label="地址" placeholder="请输入地址" {...address} />
    </BindingForm>
  );
});
