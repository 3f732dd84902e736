import type { Account } from '../accounts';
import { Refusal, type Routes, signedIn } from '../handler';
import { writtenTime } from '../time';
import { DEPOSIT_TYPES, type Deposit, ledgerOf, WITHDRAW_TYPES, type Withdrawal } from './ledger';
import { monthPage } from './monthPage';

/** A withdrawal is paid out so long after it was asked for. */
const PAID_OUT = 5000;
const AUDIT_PAGE = 10;

const written = ({ no, typeId, typeName, amount, at, remark }: Deposit | Withdrawal) => ({
  no,
  typeId,
  typeName,
  amount: amount / 1000,
  time: writtenTime(at),
  remark,
});

function statusOf({ isReceived, at }: Withdrawal, now: number) {
  if (isReceived) return { statusId: 3, statusName: '已到账' };
  return now < at + PAID_OUT ? { statusId: 1, statusName: '审核中' } : { statusId: 6, statusName: '待确认收款' };
}

const betSince = ({ movements }: Account, since: number) =>
  movements.filter(({ reason, at }) => reason === '投注' && at >= since).reduce((sum, { amount }) => sum - amount, 0);

export const recordRoutes: Routes = {
  'api/Account/rechargeTypes': () => DEPOSIT_TYPES.map((typeName, place) => ({ typeId: place + 1, typeName })),
  'api/Account/rechargeRecords': (call) => {
    const account = signedIn(call);
    const rows = ledgerOf(account).deposits.map((deposit) => ({
      ...written(deposit),
      status: deposit.isPaid ? 'success' : 'wait',
      rechargeDiscount: deposit.bonus / 1000,
      afterBalance: (deposit.balance ?? 0) / 1000,
      requiredAmount: betSince(account, deposit.at) / 1000,
    }));
    return monthPage(rows, call.body);
  },

  'api/Account/withdrawTypes': () => WITHDRAW_TYPES.map(({ id, name }) => ({ typeId: id, typeName: name })),
  'api/Account/withdrawRecords': (call) => {
    const rows = ledgerOf(signedIn(call)).withdrawals.map((withdrawal) => ({
      ...written(withdrawal),
      ...statusOf(withdrawal, call.now),
      handlingCharge: withdrawal.fee / 1000,
      balance: (withdrawal.balance ?? 0) / 1000,
    }));
    return monthPage(rows, call.body);
  },
  'api/Account/updatePayment': (call) => {
    const withdrawal = ledgerOf(signedIn(call)).withdrawals.find(({ no }) => no === call.body.orderNo);
    if (!withdrawal || statusOf(withdrawal, call.now).statusId !== 6) throw new Refusal(102107, '该订单无需确认');
    withdrawal.isReceived = true;
  },

  // It only tells: no withdrawal is held back for it here.
  'api/Withdraw/getWithdrawCheckList': (call) => {
    const account = signedIn(call);
    const first = Number(call.body.page) * AUDIT_PAGE;
    const paid = ledgerOf(account).deposits.filter(({ isPaid }) => isPaid);
    return paid.slice(first, first + AUDIT_PAGE).map(({ amount, bonus, at }) => {
      const needed = Math.round((amount + bonus) * 0.3);
      const bet = betSince(account, at);
      return {
        status: bet >= needed ? 1 : 0,
        rechargeAmount: amount / 1000,
        discountAmount: bonus / 1000,
        needBetAmount: needed / 1000,
        realBetAmount: bet / 1000,
        startTime: writtenTime(at),
        endTime: writtenTime(call.now),
      };
    });
  },
};
