import { useEffect } from 'react';
import { useStores } from '@/app/lib/stores';
import { useBackControl, useNoSwipeBack } from '@/app/navigation/backControl';
import { cleanJump } from '@/app/navigation/navigation';
import type { Lottery } from '@/lottery/engine/lotteryStore';
import { showConfirm } from '@/ui/dialogs/alerts';
import { closeDialog } from '@/ui/dialogs/dialogStack';

/** How long a lottery that can't be shown stays, so that the player can read why. */
const UNTIL_BACK = 2000;

/**
 * A visit to a lottery, from the opening of its screen to its end: loads it, again for another user or another lottery,
 * and leaves when there is nothing to show. The answer is what the back control does.
 */
export function useBettingVisit(kind: 'deep' | 'flat', { id, categoryId }: Lottery): () => void {
  const { auth, lottery, interactionHallNavigation } = useStores();
  const { userName } = auth.user;
  useNoSwipeBack();
  const { leave } = useBackControl(goBack);

  useEffect(() => {
    const close = lottery.open(kind);
    return () => {
      close();
      // A choice of plays that was open belongs to this screen.
      closeDialog('sheet');
    };
  }, [lottery, kind]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: odds follow whoever is logged in
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isHere = true;
    void lottery[kind].load({ id, categoryId }).then(() => {
      if (isHere && !lottery[kind].type) timer = setTimeout(leave, UNTIL_BACK);
    });
    return () => {
      isHere = false;
      clearTimeout(timer);
    };
  }, [lottery, kind, id, categoryId, userName]);

  async function goBack() {
    const { list, clear } = lottery.betting;
    if (list.length && !(await showConfirm({ title: '是否放弃所选号码？' }))) return;
    clear();
    cleanJump();
    if (interactionHallNavigation.isFromInteractionLobby) interactionHallNavigation.backToInteractionLobby();
    else leave();
  }

  return goBack;
}
