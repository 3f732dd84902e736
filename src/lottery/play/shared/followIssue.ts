import { reaction } from 'mobx';
import { outcomeOf } from '@/app/lib/outcome';
import { msLeft } from '@/app/lib/serverTime';
import type { BettingStore } from '@/lottery/engine/bettingStore';
import { onForeground } from '@/platform/appState';
import { tellNewIssue } from './issueChange';

/** Keeps the issue that is bet on up to date while a screen shows it, and says when another one has come. */
export function followIssue(betting: BettingStore, lotteryId: number): () => void {
  // An issue that was over before has not changed under the player's eyes.
  let shown = openIssue(betting, lotteryId);
  const stopTelling = reaction(
    () => betting.meta.no,
    (no) => {
      if (shown && no) tellNewIssue(no);
      shown = no;
    },
  );
  const stopListening = onForeground(() => void outcomeOf(betting.polling));
  let isOver = false;
  void betting.load(lotteryId).then(({ ok }) => {
    // The server may still name the old issue in its last second: no clock will then run out.
    if (ok && !isOver && !msLeft(betting.meta)) betting.startPolling();
  });
  return () => {
    isOver = true;
    stopTelling();
    stopListening();
    betting.stopPolling();
  };
}

/** The number of the issue that takes bets, as far as it is known. */
export const openIssue = ({ meta }: BettingStore, lotteryId: number | string) =>
  meta.id === lotteryId && msLeft(meta) ? meta.no : '';
