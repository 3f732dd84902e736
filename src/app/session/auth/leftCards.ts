import { dropCards, openCardKeys } from '@/app/navigation/navigation';

/** What the last real user had open when his session ended: he may go on there, and nobody else. */
let left: { userName: string; cards: string[] } | undefined;

const forgetters: (() => void)[] = [];

/** For what waits for its user over a login although no open card holds it: it goes when another one comes. */
export const onOtherUser = (forget: () => void) => void forgetters.push(forget);

export function leaveCards(userName: string) {
  left = { userName, cards: openCardKeys() };
}

/** What somebody had half filled in is not for the next user to see. */
export function takeCards(userName: string | undefined) {
  if (left && left.userName !== userName) {
    dropCards(left.cards);
    for (const forget of forgetters) forget();
  }
  left = undefined;
}
