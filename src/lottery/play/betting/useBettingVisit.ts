import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useStores } from '@/app/lib/stores';
import { useBackControl, useNoSwipeBack } from '@/app/navigation/backControl';
import { cleanJump } from '@/app/navigation/navigation';
import type { Lottery } from '@/lottery/engine/lotteryStore';
import { lotteryStores } from '@/lottery/stores';
import { mayGiveUpSlip } from '../shared/mayGiveUpSlip';

/** How long a lottery that can't be shown stays, so that the player can read why. */
const UNTIL_BACK = 2000;

/**
 * A visit to a lottery, from the opening of its screen to its end: loads it, again for another user or another lottery,
 * and leaves when there is nothing to show. Returns what the back control does.
 */
export function useBettingVisit(kind: 'deep' | 'flat', { id, categoryId }: Lottery): () => void {
  const { auth, lottery, interactionHallNavigation } = useStores(lotteryStores);
  // Another one takes its place when an old order is bet again: the visit then begins anew.
  const store = lottery[kind];
  const { userName } = auth.user;
  const navigation = useNavigation();
  useNoSwipeBack();
  const { leave } = useBackControl(goBack);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new store is a new visit
  useEffect(() => lottery.open(kind), [lottery, kind, store]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: odds follow whoever is logged in
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isHere = true;
    const leaveSoon = () => {
      if (!isHere || store.type) return;
      // What lies over this screen isn't closed in its place.
      timer = setTimeout(() => (navigation.isFocused() ? leave() : leaveSoon()), UNTIL_BACK);
    };
    void store.load({ id, categoryId }).then(leaveSoon);
    return () => {
      isHere = false;
      clearTimeout(timer);
    };
  }, [store, id, categoryId, userName]);

  async function goBack() {
    if (lottery.betting.list.length && !(await mayGiveUpSlip())) return;
    lottery.betting.clear();
    cleanJump();
    if (interactionHallNavigation.isFromInteractionLobby) interactionHallNavigation.backToInteractionLobby();
    else leave();
  }

  return goBack;
}
