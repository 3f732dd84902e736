import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import type { Failure } from '@/app/lib/outcome';
import { useStores } from '@/app/lib/stores';
import { useNoSwipeBack } from '@/app/navigation/backControl';
import { endJump } from '@/app/navigation/navigation';
import { OutlineButton } from '@/ui/controls/buttons';
import { showAlert } from '@/ui/dialogs/alerts';
import { consult } from '@/ui/dialogs/contactService';
import { TextField } from '@/ui/fields/TextField';
import { openAddress } from '@/ui/outside/openAddress';
import { OMBRIX_APP } from '@/wallet/payout/ombrixStore';
import { walletStores } from '@/wallet/stores';
import { useTrimmed } from '../shared/useTrimmed';
import { securityStores } from '../stores';
import { BindingForm, FixedRow, LONGEST } from './BindingForm';

/** The wallet doesn't know its holder's name yet. */
const WALLET_UNVERIFIED = 101098;

const askToVerify = (title: string, onPress: () => unknown) =>
  void showAlert({ title, buttons: [{ text: '去验证', onPress }] });

export const BindOmbrixScreen = observer(function BindOmbrixScreen() {
  const { auth, bindCard, ombrix } = useStores(securityStores, walletStores);
  const { userName = '', realName } = auth.user;
  const phone = useTrimmed();
  const password = useTrimmed();
  useNoSwipeBack();
  useEffect(() => void ombrix.getOmbrixURLs(), [ombrix]);

  const openSite = () => consult(ombrix.ombrixURLs.webURL);
  const openAppOrSite = async () => (await openAddress(OMBRIX_APP)).ok || openSite();
  const bind = (captcha: string) => bindCard.bindOmbrix({ userName: phone.value, password: password.value, captcha });

  function hasLegalName() {
    if (!realName) askToVerify(`帐号${userName}\n未完成真实姓名验证`, openAppOrSite);
    return Boolean(realName);
  }

  function onFailed({ errorcode, message }: Failure) {
    if (errorcode === WALLET_UNVERIFIED) askToVerify(message, openSite);
  }

  return (
    <BindingForm
      title="我的Ombrix"
      lead="为保证您的账户安全，真实姓名需与绑定支付宝的姓名一致。"
      onBack={endJump}
      submitText="绑定Ombrix"
      beside={<OutlineButton text="注册Ombrix" size={18} onPress={openSite} />}
      bind={phone.value && password.value ? bind : undefined}
      beforeSending={hasLegalName}
      onFailed={onFailed}
    >
      <FixedRow label="类别" value="Ombrix" />
      <FixedRow label="姓名" value={realName} />
      <TextField label="手机号" placeholder="请输入Ombrix手机号" inputMode="tel" maxLength={11} {...phone} />
      <TextField
        label="密码"
        placeholder="请输入Ombrix密码"
        secureTextEntry
        autoComplete="new-password"
        maxLength={LONGEST}
        {...password}
      />
    </BindingForm>
  );
});
