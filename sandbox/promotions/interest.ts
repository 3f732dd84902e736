import { type Account, type Movement, yuan } from '../accounts';
import { type Routes, signedIn } from '../handler';
import { DAY, HOUR, startOfDay } from '../time';

/** Among the types of an account's records. */
export const INTEREST_TYPE = 35;

/** The demo player's payments, at three in the morning, newest first. They are made up, and move no money. */
export const interestPayments = ({ userName, balance }: Account, now: number): Movement[] =>
  Array.from({ length: userName === 'talvix01' ? 45 : 0 }, (_, days) => ({
    amount: 22_310 - days * 370,
    balance,
    reason: '余额生金',
    at: startOfDay(now - 3 * HOUR) + 3 * HOUR - days * DAY,
  }));

export const interestRoutes: Routes = {
  'api_talvix/interest/information': (call) => {
    const account = signedIn(call);
    const payments = interestPayments(account, call.now);
    return {
      lastBalance: yuan(payments[0]?.amount ?? 0),
      accountBalance: yuan(account.balance),
      totalBalance: yuan(payments.reduce((total, { amount }) => total + amount, 0)),
      levelBasePercent: 0.08,
      levelPercent: 0.05,
      levelTraffic: 1000,
      levelBaseAmountLimit: 50,
    };
  },
};
