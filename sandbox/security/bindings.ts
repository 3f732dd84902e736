import type { Account } from '../accounts';
import type { World } from '../feature';
import { type Call, Refusal, type Routes, signedIn } from '../handler';
import { BANKS, CHAINS, PICTURES, payoutsOf, WALLETS } from './payouts';

/** An Ombrix wallet whose holder hasn't proved his name there. */
export const UNVERIFIED_OMBRIX_PHONE = '13000000000';

const USDT = 3;
const WALLET = 5;

const maskedCard = (number: string) => `${number.slice(0, 4)} **** **** ${number.slice(-4)}`;
const maskedAlipay = (account: string) => `${account.slice(0, 3)}****${account.slice(-4)}`;

/** Lists and binds the accounts that withdrawals are paid to. */
export function bindingRoutes({ captchas, switches }: World): Routes {
  let lastId = 100;

  /** The player behind a binding form. */
  function binder(call: Call): Account {
    const account = signedIn(call);
    captchas.check(call);
    if (!account.fundPassword) throw new Refusal(100501, '请先设置资金密码');
    if ('name' in call.body && call.body.name !== account.realName) throw new Refusal(100510, '姓名与真实姓名不一致');
    return account;
  }

  return {
    'api/Bank/getBankList': () => BANKS,
    'api/Account/getBanks': (call) =>
      payoutsOf(signedIn(call)).cards.map(({ id, bankId, number }) => ({
        ...BANKS.find((bank) => bank.id === bankId),
        id,
        account: maskedCard(number),
      })),
    'api/UserConfig/bindCard': (call) => {
      const account = binder(call);
      const { cards } = payoutsOf(account);
      const bankId = Number(call.body.id);
      const number = String(call.body.cardNumber);
      const most = switches.multiBanksSwitch === '1' ? 3 : 1;
      if (!BANKS.some(({ id }) => id === bankId) || !call.body.address) throw new Refusal(100511, '银行或开户行有误');
      if (!/^\d{16,19}$/.test(number)) throw new Refusal(100512, '银行卡号须为16至19位数字');
      if (cards.some((card) => card.number === number)) throw new Refusal(100513, '该银行卡已绑定');
      if (cards.length >= most) throw new Refusal(100514, `最多绑定${most}张银行卡`);
      cards.push({ id: ++lastId, bankId, number, branch: String(call.body.address) });
      account.profile.isBindBank = 1;
    },

    'api/Account/getAlipay': (call) =>
      payoutsOf(signedIn(call)).alipays.map(({ id, account }) => ({
        id,
        name: '支付宝',
        image: PICTURES.alipay,
        account: maskedAlipay(account),
      })),
    'api/UserConfig/bindAlipay': (call) => {
      const account = binder(call);
      const { alipays } = payoutsOf(account);
      const alipay = String(call.body.alipayAccount);
      if (!/^(1\d{10}|\S+@\S+\.\S+)$/.test(alipay)) throw new Refusal(100515, '支付宝帐号须为手机号或邮箱');
      if (alipays.length > 0) throw new Refusal(100516, '您已绑定支付宝');
      alipays.push({ id: ++lastId, account: alipay });
      account.profile.isBindAlipay = 1;
    },

    'api_talvix/OMBRIXDeepBind/getOmUrl': ({ pages }) => ({ webURL: `${pages}/ombrix` }),
    'api_talvix/OMBRIXDeepBind/getOmPay': (call) => {
      const { ombrix } = payoutsOf(signedIn(call));
      return ombrix ? { id: ombrix.id, image: PICTURES.ombrix, userWalletAddress: ombrix.address } : {};
    },
    'api_talvix/OMBRIXDeepBind/bind': (call) => {
      const payouts = payoutsOf(binder(call));
      const phone = String(call.body.userName);
      if (phone === UNVERIFIED_OMBRIX_PHONE) throw new Refusal(101098, '该Ombrix帐号尚未完成实名认证');
      if (!/^1\d{10}$/.test(phone) || String(call.body.password).length < 6) {
        throw new Refusal(100517, 'Ombrix手机号或密码错误');
      }
      if (payouts.ombrix) throw new Refusal(100518, '您已绑定Ombrix');
      payouts.ombrix = { id: ++lastId, phone, address: `om${Number(phone).toString(16)}7c41e9b0` };
    },

    'api/Withdraw/getDigitalWalletList': () => WALLETS,
    'api/Withdraw/getUsdtList': () => ({ image: PICTURES.usdt, item: CHAINS }),
    'api/User/getBindAddressList': (call) => payoutsOf(signedIn(call)).addresses,
    'api/User/addBindAddress': (call) => {
      const { addresses } = payoutsOf(binder(call));
      const { type } = call.body;
      const bankId = Number(call.body.bankId);
      const address = String(call.body.address);
      const categories = type === USDT ? CHAINS : type === WALLET ? WALLETS : [];
      if (!categories.some(({ id }) => id === bankId)) throw new Refusal(100519, '地址类别有误');
      if (!/^[a-z\d]{16,64}$/i.test(address)) throw new Refusal(100520, '地址须为16至64位字母或数字');
      if (addresses.some((one) => one.bankId === bankId)) throw new Refusal(100521, '该类别已绑定地址');
      addresses.push({ bankId, address });
    },
  };
}
