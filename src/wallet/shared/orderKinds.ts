import { OrderKind } from '@/app/session/moneyOrder';

export const deposits = new OrderKind('deposit', { action: '充值', records: '充值记录' });
export const withdrawalOrders = new OrderKind('withdrawal', { action: '提款', records: '提现记录' });
export const directRecharges = new OrderKind('direct', { action: '直充', records: '账户明细' });
