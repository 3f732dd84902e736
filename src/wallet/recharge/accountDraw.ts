import { getRandomInt } from '@/app/lib/coreUtils';
import type { Figure } from '@/app/lib/records';
import { keepForLeaver } from '@/app/session/auth/leftCards';
import type { RechargeMerchant } from './merchant';

type AccountId = Figure | undefined;

/** By group, what this player was shown last. */
const drawn = new Map<number | undefined, AccountId>();
const disabled = new Set<AccountId>();

// A session may end while he pays in another app: his account is only drawn anew for somebody else.
keepForLeaver(() => () => {
  drawn.clear();
  disabled.clear();
});

/** One of the platform's bank accounts. It stays the same while it is listed: he may have paid to it already. */
export function drawAccount(groupId: number | undefined, accounts: RechargeMerchant[]): RechargeMerchant | undefined {
  const usable = accounts.filter(({ id }) => !disabled.has(id));
  const choice = usable.length > 0 ? usable : accounts;
  const account = choice.find(({ id }) => id === drawn.get(groupId)) ?? choice[getRandomInt(0, choice.length)];
  if (account) drawn.set(groupId, account.id);
  return account;
}

/** It takes no more money: from now on another one is drawn, if there is one. */
export const avoidAccount = (id: AccountId) => void disabled.add(id);
