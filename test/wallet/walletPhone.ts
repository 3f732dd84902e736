import { act, fireEvent, screen } from '@testing-library/react-native/pure';
import { forgetClock } from '@/app/net/clock';
import { REQUEST_KEYS, type RequestKey } from '@/app/net/requestKeys';
import { signUpCoupons } from '../../sandbox/account/coupons';
import { type Account, newAccount } from '../../sandbox/accounts';
import type { Fault } from '../../sandbox/control';
import { payoutsOf } from '../../sandbox/security/payouts';
import { ledgerOf } from '../../sandbox/wallet/ledger';
import { startPhone } from '../app/routes/phone';

export const ADDRESSES = { usdt: 'TBoundOnTheChain000001', wallet: 'BoundInTheWallet000001' };

export type WalletPhone = Awaited<ReturnType<typeof startWalletPhone>>;

/** The whole client, where each test begins with a player of its own who has 1000 yuan and everything bound. */
export async function startWalletPhone() {
  const phone = await startPhone();
  const { control, accounts } = phone.sandbox;
  await phone.skipSplash();
  let player: Account;
  const requests = (key: RequestKey) => control.requests({ path: REQUEST_KEYS[key] });

  return {
    ...phone,
    async enter(known: Partial<Account> = {}) {
      player = newAccount(`player${accounts.size}`, 'Abcdef12', 'normal', 0);
      const usual = { balance: 1_000_000, fundPassword: '123456', profile: { isBindBank: 1 } };
      Object.assign(player, usual, { coupons: signUpCoupons(Date.now()) }, known);
      Object.assign(payoutsOf(player), {
        cards: [1, 2].map((id) => ({ id, bankId: id, number: `622800001234000${id}`, branch: '' })),
        alipays: [{ id: 7, account: '13800001111' }],
        ombrix: { id: 8, phone: '', address: 'om123' },
        addresses: [
          { bankId: 21, address: ADDRESSES.usdt },
          { bankId: 11, address: ADDRESSES.wallet },
        ],
      });
      accounts.set(player.userName, player);
      await phone.goHome();
      await phone.signIn(player);
      control.reset();
      // The phone is two hours fast.
      control.clock({ ahead: -7_200_000 });
      forgetClock();
      return player;
    },
    ledger: () => ledgerOf(player),
    isDisabled: (label: string) => screen.getByLabelText(label).props.accessibilityState.disabled,
    fault: (key: RequestKey, fault: Omit<Fault, 'path'>) => control.fault({ path: REQUEST_KEYS[key], ...fault }),
    /** The bodies that have arrived, without what every request carries. */
    sent: (key: RequestKey) => requests(key).map(({ body: { nonce: _n, timestamp: _t, ...body } }) => body),
    /** A press that doesn't wait for what it begins. */
    async tap(label: string) {
      await act(async () => void fireEvent.press(screen.getAllByLabelText(label).at(-1) as never));
      await act(() => new Promise((done) => setTimeout(done, 40)));
    },
    /** The next request of this key leaves only when the answer is called. */
    hold(key: RequestKey) {
      const send = globalThis.fetch;
      let release = () => {};
      const released = new Promise<void>((resolve) => {
        release = resolve;
      });
      globalThis.fetch = async (...request) => {
        if (String(request[0]).endsWith(REQUEST_KEYS[key])) await released;
        return send(...request);
      };
      return async () => {
        globalThis.fetch = send;
        release();
        await phone.settle();
      };
    },
    /** On a keypad. */
    async type(keys: string) {
      for (const key of keys) {
        await phone.press(key === '.' ? '小数点' : key);
      }
    },
  };
}
