import { WITHDRAW_TYPE } from '@/app/lib/appConstants';
import { isOn } from '@/app/lib/records';
import { auth } from '@/app/session/auth';
import { digitalWallet } from '../payout/digitalWalletStore';
import { withDraw } from './withDrawStore';
import { needsBoundAddress } from './withdrawTypes';

const { BANK_CARD, ALIPAY, USDT, WALLET, OMBRIX } = WITHDRAW_TYPE;

const BINDINGS = {
  card: { text: '您还没有绑定的銀行卡！', button: '添加銀行卡', route: 'BindCard' },
  alipay: { text: '您还没有绑定的支付宝！', button: '添加支付宝', route: 'BindAlipay' },
  address: { text: '您还没有绑定的地址！', button: '添加地址', route: 'AddWallet' },
  ombrix: { text: '您还没有绑定Ombrix！', button: '添加Ombrix', route: 'BindOmbrix' },
} as const;

/** What the player must bind before he can withdraw as he has chosen. */
export function missingBinding(): (typeof BINDINGS)[keyof typeof BINDINGS] | undefined {
  const type = withDraw.params.selectTypeIndex;
  if (type === USDT || type === WALLET) {
    if (!isOn(auth.user.isBindBank)) return BINDINGS.card;
    const lacksAddress = needsBoundAddress(type) && withDraw.target && !withDraw.form.addr;
    return lacksAddress || (type === USDT && digitalWallet.hideUsdtList) ? BINDINGS.address : undefined;
  }
  if (withDraw.accounts.length > 0) return undefined;
  return { [BANK_CARD]: BINDINGS.card, [ALIPAY]: BINDINGS.alipay, [OMBRIX]: BINDINGS.ombrix }[type];
}
