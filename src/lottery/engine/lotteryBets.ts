import { OrderKind } from '@/app/session/moneyOrder';

/** Every lottery bet is of this kind, also one that is followed in a chat hall. */
export const lotteryBets = new OrderKind('lotteryBet', { action: '投注', records: '注单', isBet: true });
