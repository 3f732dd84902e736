import { randomUUID } from 'node:crypto';
import { usableCoupon } from '../account/coupons';
import type { Account } from '../accounts';
import { type Call, Refusal, type Routes, signedIn } from '../handler';
import { payoutsOf } from '../security/payouts';
import { qrCode } from '../site/pictures';
import { HOUR } from '../time';
import { bookDeposit, credit, type Deposit, ledgerOf, thousandths } from './ledger';
import { FRIEND_TERMS, GROUPS, type Merchant } from './merchants';
import { checkFundPassword } from './withdrawals';

/** Nobody really pays here: a reported transfer is found after a few seconds, a QR code is scanned a little later. */
const TRANSFER_FOUND = 4000;
const CODE_SCANNED = 15_000;

const ONLINE = 1;
const TRANSFER = 2;
const SYSTEM = 3;

/** The orders that wait on their payment page, by the secret in its address. */
export type Tickets = Map<string, { account: Account; deposit: Deposit }>;

export function depositRoutes(merchants: Merchant[], tickets: Tickets): Routes {
  function merchantOf(id: unknown): Merchant {
    const merchant = merchants.find((one) => one.id === Number(id));
    if (!merchant) throw new Refusal(102001, '充值渠道不存在');
    return merchant;
  }

  /** Books what arrives, as often as it arrives. `extra` tells one transfer from another. */
  function order(call: Call, merchant: Merchant, typeId: number, { after = Number.NaN, extra = 0 } = {}) {
    const account = signedIn(call);
    const amount = thousandths(call.body.amount);
    const most = Number(merchant.maxAmount) || Number.POSITIVE_INFINITY;
    if (account.identity === 'guest') throw new Refusal(102002, '试玩账号不能充值');
    if (merchant.disabled) throw new Refusal(102003, '该账号已禁用');
    if (!(amount >= merchant.minAmount * 1000 && amount < (most + 1) * 1000))
      throw new Refusal(102004, '充值金额超出限额');
    if (merchant.fixedAmount && !merchant.fixedAmount.split(',').includes(String(call.body.amount))) {
      throw new Refusal(102005, '该渠道仅支持固定金额');
    }
    const coupon = usableCoupon(account, call, 'recharge', amount);
    if (coupon) coupon.used = true;
    const bonus = (coupon?.amount ?? 0) * 1000;
    const dueAt = Number.isNaN(after) ? undefined : call.now + after;
    return bookDeposit(account, { typeId, amount: amount + extra, bonus, at: call.now, dueAt, remark: merchant.name });
  }

  const written = ({ no, amount }: Deposit) => ({ orderNo: no, amount: amount / 1000 });

  function checkCoins({ exchangeRate }: Merchant, { amount }: Call['body'], coins: unknown, rate: unknown) {
    if (Number(rate) !== Number(exchangeRate)) throw new Refusal(102006, '汇率已变动，请重新下单');
    if (thousandths(amount) !== Math.round(Number(coins) * Number(rate) * 1000)) throw new Refusal(102007, '金额有误');
  }

  function checkDate({ body, now }: Call) {
    const at = Date.parse(`${String(body.rechargeDate).replace(' ', 'T')}+08:00`);
    if (!(at < now + HOUR)) throw new Refusal(102008, '存款时间有误');
  }

  function payByOmbrix(call: Call, merchant: Merchant) {
    const account = signedIn(call);
    const ledger = ledgerOf(account);
    if (!payoutsOf(account).ombrix) throw new Refusal(102009, '请先绑定Ombrix');
    if (thousandths(call.body.amount) > ledger.coins) throw new Refusal(102010, 'O币不足');
    const deposit = order(call, merchant, ONLINE, { after: 0 });
    ledger.coins -= deposit.amount;
    return { ...written(deposit), toastMessage: '充值成功，已从Ombrix钱包扣款' };
  }

  return {
    'api/Index/getRechargeGroup': (call) => signedIn(call) && GROUPS,
    'api/Index/getMerchantList': (call) =>
      signedIn(call) && merchants.filter((one) => one.groupId === call.body.groupId),
    'api/Index/checkBankAccount': ({ body }) => ({ validate: merchantOf(body.rechargeAccountId).disabled ? 0 : 1 }),
    'api/Index/currentVirtualCurrencyRate': ({ body }) => ({ exchangeRate: merchantOf(body.merchantId).exchangeRate }),
    'api/Bank/getCompanyBankList': () => [],
    'api/Bank/getCompanyRechargeTypeList': () => [],

    'api/Index/onlineRecharge': (call) => {
      const { body } = call;
      const merchant = merchantOf(body.merchantId);
      if (merchant.shortName === 'om') return payByOmbrix(call, merchant);
      if (merchant.exchangeRate) checkCoins(merchant, body, body.coin, body.exchangeRate);
      if (merchant.bank?.every(({ bankCode }) => bankCode !== body.bankCode)) throw new Refusal(102011, '请选择银行');
      if (merchant.byQrCode || merchant.exchangeRate) {
        const deposit = order(call, merchant, ONLINE, { after: CODE_SCANNED });
        const toAddress = merchant.exchangeRate && 'TDemoOnlyNeverSendCoinsHere0000003';
        return { ...written(deposit), codeImgUrl: qrCode(deposit.no), toAddress };
      }
      const deposit = order(call, merchant, ONLINE);
      const ticket = randomUUID();
      tickets.set(ticket, { account: signedIn(call), deposit });
      return { ...written(deposit), rechargeUrl: `${call.pages}/pay/${ticket}` };
    },

    'api/Recharge/specialAgentPay': (call) => {
      const account = signedIn(call);
      if (account.identity !== 'special') throw new Refusal(102012, '仅限特殊代理');
      credit(account, order(call, merchantOf(call.body.merchantId), SYSTEM), call.now);
    },

    'api/Index/companyRecharge': (call) => {
      const { body } = call;
      const merchant = merchantOf(body.rechargeAccountId);
      if (!body.userName) throw new Refusal(102013, '请填写存款人姓名');
      if (merchant.exchangeRate) checkCoins(merchant, body, body.virtualCurrencyCoins, body.virtualCurrencyRate);
      checkDate(call);
      order(call, merchant, TRANSFER, { after: TRANSFER_FOUND });
    },

    'api/Index/friendToBank': (call) => {
      const deposit = order(call, merchantOf(call.body.rechargeAccountId), ONLINE, { after: CODE_SCANNED, extra: 300 });
      return { amount: deposit.amount / 1000, codeImgUrl: qrCode(deposit.no) };
    },

    'api/Recharge/getFriendsPayAccount': ({ body }) => {
      const { id, shortName } = merchantOf(body.payTypeId);
      return { ...FRIEND_TERMS, id, shortName, account: 'talvix_pay', qrCodeUrl: qrCode(id), scheme: 'weixin://' };
    },

    // It says no by an answer, and yes by none.
    'api/Index/friendRecharge': (call) => {
      if (!String(call.body.remark ?? '').trim()) return { data: { message: '验证信息有误' } };
      checkDate(call);
      order(call, merchantOf(call.body.rechargeAccountId), TRANSFER, { after: TRANSFER_FOUND });
    },

    'api_talvix/OMBRIXDeepBind/getBalance': (call) => ({ balance: ledgerOf(signedIn(call)).coins / 1000 }),
    'api_talvix/OMBRIXDeepBind/getOmUserToken': (call) => {
      checkFundPassword(call);
      return { token: `${randomUUID()}+/=` };
    },
  };
}
