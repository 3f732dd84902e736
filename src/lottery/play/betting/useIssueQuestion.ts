import { useNavigation } from '@react-navigation/native';
import { compareStructural, reaction } from 'mobx';
import { useEffect, useRef } from 'react';
import { msLeft } from '@/app/lib/serverTime';
import { useStores } from '@/app/lib/stores';
import type { LotteryStore } from '@/lottery/engine/lotteryStore';
import { lotteryStores } from '@/lottery/stores';
import { asksForNewIssue, tellNewIssue } from '../shared/issueChange';

/**
 * Tells when the issue moves on. Returns a function that asks before picks that were made for an earlier issue are bet
 * on the one that is open now.
 */
export function useIssueQuestion(store: LotteryStore): () => Promise<boolean> {
  const { lottery } = useStores(lotteryStores);
  const navigation = useNavigation();
  /** What was picked when the issue last changed, until the player has agreed to the new one. */
  const keptOver = useRef<string | undefined>(undefined);

  useEffect(
    () =>
      reaction(
        () => ({ lotteryId: store.summary.lotteryId, no: store.curInfo?.issueNo }),
        ({ lotteryId, no }, before) => {
          if (!no || !before.no || lotteryId !== before.lotteryId) return;
          keptOver.current = store.picked;
          if (navigation.isFocused()) tellNewIssue(no);
        },
        { equals: compareStructural },
      ),
    [store, navigation],
  );

  return async () => {
    const { meta } = lottery.betting;
    const isClosed = msLeft(meta) === 0;
    const isOther = meta.no !== store.summary.no || keptOver.current === store.picked;
    if (!isClosed && !isOther) return true;
    const goesOn = await asksForNewIssue(isClosed ? undefined : meta.no);
    if (goesOn) keptOver.current = undefined;
    return goesOn;
  };
}
