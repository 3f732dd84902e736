import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { WITHDRAW_TYPE } from '@/app/lib/appConstants';
import { isOn } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { beginJump, cleanJump, navigate, watchTop } from '@/app/navigation/navigation';
import { auth } from '@/app/session/auth';
import { SignedIn } from '@/app/session/SignedIn';
import { showConfirm } from '@/ui/dialogs/alerts';
import { showToast } from '@/ui/dialogs/toast';
import { Row } from '@/ui/lists/Row';
import { Screen } from '@/ui/screen/Screen';
import { walletStores } from '@/wallet/stores';
import { Lead } from '../shared/Form';

const TITLE = '安全中心';

interface PayoutList {
  route: 'BankCard' | 'AliCard' | 'Ombrix';
  /** Undefined while nobody knows. */
  isBound: boolean | undefined;
}

/** Brings the user record up to date on the way. */
const leadOn = (open: () => void) => () => {
  void auth.refresh();
  open();
};

/** The way to everything that guards the money that leaves an account, each with how it stands. */
export function SecurityScreen() {
  return (
    <SignedIn title={TITLE}>
      <Entries />
    </SignedIn>
  );
}

const Entries = observer(function Entries() {
  const { ombrix, withDraw } = useStores(walletStores);
  const { user, siteConfig } = auth;
  const hasFundPassword = isOn(user.isSetFundPassword);

  useEffect(() => {
    const isOnTop = watchTop();
    // What he has set or bound elsewhere counts too.
    void auth.refresh();
    // The load is a quiet one, and without it the payout rows are missing.
    void withDraw.getWithdrawConfig().then(({ ok }) => {
      if (!ok && !withDraw.hasConfig && isOnTop()) showToast('加载失败，请重试', { givesWay: true });
    });
    void ombrix.getBindedOmbrixAddrs();
  }, [withDraw, ombrix]);

  const cards: PayoutList = { route: 'BankCard', isBound: isOn(user.isBindBank) };
  const payoutLists: Record<number, PayoutList> = {
    [WITHDRAW_TYPE.BANK_CARD]: cards,
    [WITHDRAW_TYPE.USDT]: cards,
    [WITHDRAW_TYPE.ALIPAY]: { route: 'AliCard', isBound: isOn(user.isBindAlipay) },
    [WITHDRAW_TYPE.OMBRIX]: { route: 'Ombrix', isBound: ombrix.hasAnswer ? ombrix.isBind : undefined },
  };

  function openFundPassword() {
    if (hasFundPassword) return navigate('ResetPasscode');
    beginJump({ closing: true });
    navigate('SetPasscode');
  }

  async function openDevices() {
    if (hasFundPassword) return navigate('TrustDevice', { from: 'Security' });
    if (!(await showConfirm({ title: '请先设置资金密码' }))) return;
    cleanJump();
    navigate('SetPasscode');
  }

  return (
    <Screen title={TITLE}>
      <Lead>账户安全设置</Lead>
      {(withDraw.config.showWithdrawType ?? [])
        .filter(({ status }) => isOn(status))
        .map(({ id, name = '' }) => {
          const list = payoutLists[Number(id)];
          return (
            <Row
              key={id}
              title={`我的${name}`}
              value={list?.isBound === undefined ? undefined : `${list.isBound ? '已绑定' : '未绑定'}${name}`}
              onPress={leadOn(() => list && navigate(list.route, { isFromRecharge: false }))}
            />
          );
        })}
      {isOn(siteConfig.cryptoAddressSwitch) || isOn(siteConfig.digitalWalletAddressSwitch) ? (
        <Row title="我的地址" onPress={leadOn(() => navigate('Wallet'))} />
      ) : null}
      <Row title="登录密码" onPress={leadOn(() => navigate('SetPassword'))} />
      <Row
        title="资金密码"
        value={hasFundPassword ? '修改资金密码' : '请设置资金密码'}
        onPress={leadOn(openFundPassword)}
      />
      {Number(siteConfig.deviceBind) === 1 && !auth.isSpecialUser ? (
        <Row title="信任装置" onPress={openDevices} />
      ) : null}
    </Screen>
  );
});
