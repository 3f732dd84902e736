import { yuan } from '../accounts';
import { DEMO_ACCOUNTS } from '../demoAccounts';
import type { Feature, World } from '../feature';
import { page } from '../pages/sitePages';
import { DAY } from '../time';
import { depositRoutes, type Tickets } from './deposits';
import { credit, type Deposit, ledgerOf } from './ledger';
import { newMerchants } from './merchants';
import { recordRoutes } from './records';
import { withdrawalRoutes } from './withdrawals';

const paymentPage = ({ no, amount, isPaid }: Deposit) =>
  page(
    '收银台',
    `<h1>演示收银台</h1><p>订单 ${no}</p><p>金额 ${yuan(amount)} 元</p>` +
      (isPaid ? '<p>支付成功，请返回应用。</p>' : '<form method="post"><button>确认支付</button></form>'),
  );

export function startWallet({ accounts, control, switches }: World) {
  const merchants = newMerchants();
  const tickets: Tickets = new Map();
  accounts.get(DEMO_ACCOUNTS[0].userName)?.coupons.push({
    id: 31,
    name: '充值加赠券',
    amount: 20,
    thresholdAmount: 500,
    useType: 'recharge',
    used: false,
    expires: control.now() + 7 * DAY,
  });

  const feature: Feature = {
    routes: { ...depositRoutes(merchants, tickets), ...withdrawalRoutes(switches), ...recordRoutes },
    settle(account, now) {
      for (const deposit of ledgerOf(account).deposits) {
        if (deposit.dueAt !== undefined && deposit.dueAt <= now) credit(account, deposit, now);
      }
    },
    page(path, { method }) {
      const order = path.startsWith('pay/') ? tickets.get(path.slice('pay/'.length)) : undefined;
      if (!order) return undefined;
      if (method === 'POST') credit(order.account, order.deposit, control.now());
      return { type: 'text/html; charset=utf-8', text: paymentPage(order.deposit) };
    },
  };
  return { ...feature, merchants };
}
