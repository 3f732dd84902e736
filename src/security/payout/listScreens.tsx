import { observer } from 'mobx-react-lite';
import { BANK, SITE_CONFIG } from '@/app/lib/appConstants';
import type { Outcome } from '@/app/lib/outcome';
import { isOn } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { auth } from '@/app/session/auth';
import { bankCard } from '@/wallet/payout/bankCardStore';
import { walletStores } from '@/wallet/stores';
import { PayoutList } from './PayoutList';

/** These lists show only when the user record agrees that something is bound: an empty one needs both answers. */
const withUser = (loadList: () => Promise<Outcome>) => async () => {
  const [list, user] = await Promise.all([loadList(), auth.refresh()]);
  return list.ok ? user : list;
};
const loadCards = withUser(bankCard.getBankCards);
const loadAlipays = withUser(bankCard.getAlipays);

export const BankCardScreen = observer(function BankCardScreen() {
  const { isFromRecharge = false } = useParams('BankCard');
  const cards = isOn(auth.user.isBindBank) ? bankCard.cards : [];
  const allowsSeveral = auth.siteConfig.multiBanksSwitch === SITE_CONFIG.MULTI_BANKS_SWITCH_ENUM.OPEN;
  return (
    <PayoutList
      title="我的银行卡"
      load={loadCards}
      accounts={cards.map(({ image, name, account }) => ({ image, name, kind: '储蓄卡', number: account }))}
      picture="cards"
      noneText="您还没有绑定的银行卡！"
      addText="添加银行卡"
      takesMore={allowsSeveral && cards.length < BANK.BANK_CARD_MAX}
      openForm={() => navigate('BindCard', { isFromRecharge })}
    />
  );
});

export const AliCardScreen = observer(function AliCardScreen() {
  const alipays = isOn(auth.user.isBindAlipay) ? bankCard.alipays : [];
  return (
    <PayoutList
      title="我的支付宝"
      load={loadAlipays}
      accounts={alipays.map(({ image, name, account }) => ({ image, name: name || '支付寶', number: account }))}
      picture="cards"
      noneText="您还没有绑定的支付宝！"
      addText="添加支付宝"
      openForm={() => navigate('BindAlipay')}
    />
  );
});

export const OmbrixScreen = observer(function OmbrixScreen() {
  const { ombrix } = useStores(walletStores);
  const { image, userWalletAddress } = ombrix.bindAddr;
  return (
    <PayoutList
      title="我的Ombrix"
      load={ombrix.getBindedOmbrixAddrs}
      accounts={ombrix.isBind ? [{ image, name: 'Ombrix', number: userWalletAddress }] : []}
      picture="wallet"
      noneText="您还没有绑定Ombrix！"
      addText="添加Ombrix"
      openForm={() => navigate('BindOmbrix')}
    />
  );
});

export const WalletScreen = observer(function WalletScreen() {
  const { digitalWallet } = useStores(walletStores);
  return (
    <PayoutList
      title="我的地址"
      load={digitalWallet.getBindAddressList}
      accounts={digitalWallet.bindAddrList.map((one) => ({
        image: one.image,
        name: one.displayName,
        number: one.address,
      }))}
      picture="wallet"
      noneText="您还没有绑定地址！"
      addText="添加地址"
      takesMore
      openForm={() => navigate('AddWallet')}
    />
  );
});
