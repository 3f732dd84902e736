import { dropCards, openCardKeys } from '@/app/navigation/navigation';

type Forget = () => void;

/** What the last real user had open when his session ended: he may go on there, and nobody else. */
let left: { userName: string; cards: string[]; forgetters: Forget[] } | undefined;

const keepers: (() => Forget)[] = [];

/**
 * For what waits for its user over a login although no open card holds it. `keep` runs when he leaves, and its answer
 * when another one comes: a visitor may have put something of his own there in between.
 */
export const keepForLeaver = (keep: () => Forget) => void keepers.push(keep);

export function leaveCards(userName: string) {
  left = { userName, cards: openCardKeys(), forgetters: keepers.map((keep) => keep()) };
}

/** What somebody had half filled in is not for the next user to see. */
export function takeCards(userName: string | undefined) {
  if (left && left.userName !== userName) {
    dropCards(left.cards);
    for (const forget of left.forgetters) forget();
  }
  left = undefined;
}
