import { type Account, move, yuan } from '../accounts';
import { type Call, Refusal, type Routes, signedIn } from '../handler';
import { CHAINS, payoutsOf, WALLETS } from '../security/payouts';
import type { Switches } from '../site/switches';
import { bookDeposit, credit, ledgerOf, orderNumber, thousandths, WITHDRAW_TYPES } from './ledger';
import { withdrawLimits } from './limits';

const DIRECT_BONUS = { directDiscountPercentage: 1.5, directDiscountMaxAmount: 50 };

export function checkFundPassword(call: Call): Account {
  const account = signedIn(call);
  if (!account.fundPassword) throw new Refusal(100501, '请先设置资金密码');
  if (call.body.fundsPassword !== account.fundPassword) throw new Refusal(102101, '资金密码错误');
  return account;
}

/** The sum that a request takes from the balance. */
function affordable(account: Account, { body }: Call): number {
  const amount = thousandths(body.amount);
  if (account.identity === 'guest' || !(amount <= account.balance)) throw new Refusal(102102, '可提现金额不足');
  return amount;
}

export function withdrawalRoutes(switches: Switches): Routes {
  /** Whether the money would go to something of the player's own. */
  function hasTarget(account: Account, { withdrawType, userBankId, usdtType, usdtAddress }: Call['body']): boolean {
    const { cards, alipays, ombrix, addresses } = payoutsOf(account);
    const isAddress = (categories: { id: number }[], id: unknown, mustBeBound: number) =>
      categories.some((category) => category.id === id) &&
      (mustBeBound
        ? addresses.some(({ bankId, address }) => bankId === id && address === usdtAddress)
        : /^[a-z\d]{16,64}$/i.test(String(usdtAddress)));
    if (withdrawType === 3) return isAddress(CHAINS, usdtType, switches.cryptoAddressSwitch);
    if (withdrawType === 5) return isAddress(WALLETS, userBankId, switches.digitalWalletAddressSwitch);
    const accounts = { 1: cards, 2: alipays, 6: ombrix ? [ombrix] : [] }[Number(withdrawType)];
    return accounts ? accounts.some(({ id }) => id === userBankId) : withdrawType === 9;
  }

  const withdraw = (identity: Account['identity']) => (call: Call) => {
    const { body, now } = call;
    const account = checkFundPassword(call);
    const type = WITHDRAW_TYPES.find(({ id }) => id === body.withdrawType);
    if (account.identity !== identity) throw new Refusal(102103, '账号类型有误');
    if (!type || !hasTarget(account, body)) throw new Refusal(102104, '提款账户有误');

    const amount = affordable(account, call);
    const sum = amount / 1000;
    const limits = withdrawLimits(account, now);
    const { everytimeWithdrawMinAmount: least, everytimeWithdrawMaxAmount: most, todayWithdrawNum: count } = limits;
    if (!Number.isInteger(sum) || sum < least || sum > most)
      throw new Refusal(102105, `单笔提款须为${least}至${most}元`);
    if (count >= limits.everydayWithdrawCount || limits.todayWithdrawAmount + sum > limits.everydayWithdrawMaxAmount) {
      throw new Refusal(102106, '已超出今日提款限额');
    }
    move(account, -amount, '提现', now);
    ledgerOf(account).withdrawals.unshift({
      no: orderNumber('W', now),
      typeId: type.id,
      typeName: type.name,
      amount,
      fee: count < limits.everydayWithdrawFreeCount ? 0 : (amount * limits.withdrawFee) / 100,
      at: now,
      balance: account.balance,
      remark: String(body.usdtAddress ?? ''),
      isReceived: false,
    });
  };

  return {
    'api/Withdraw/getWithdrawConfig': () => ({
      withdrawType: WITHDRAW_TYPES,
      showWithdrawType: WITHDRAW_TYPES.filter(({ id }) => id !== 5 && id !== 9),
    }),
    'api/Withdraw/applyWithdraw': withdraw('normal'),
    'api/Withdraw/specialAgentWithdraw': withdraw('special'),

    'api/Withdraw/getDirectConfig': ({ account }) => {
      if (!account || account.identity === 'guest') return { isDirect: 0 };
      const balance = yuan(account.balance);
      return { isDirect: 1, accountBalance: balance, allowWithdrawAmount: balance, ...DIRECT_BONUS };
    },
    'api/Withdraw/applyDirect': (call) => {
      const account = checkFundPassword(call);
      const amount = affordable(account, call);
      const { directDiscountPercentage: percent, directDiscountMaxAmount: most } = DIRECT_BONUS;
      const bonus = Math.min(Math.floor((amount * percent) / 100), most * 1000);
      move(account, -amount, '免提直充', call.now);
      credit(account, bookDeposit(account, { typeId: 3, amount, bonus, at: call.now, remark: '免提直充' }), call.now);
    },
  };
}
