import { useBackControl, useNoSwipeBack } from '@/app/navigation/backControl';
import { interactionHallNavigation } from '@/app/navigation/interactionHallNavigation';
import { lottery } from '@/lottery/engine/openLottery';
import { mayGiveUpSlip } from '@/lottery/play/shared/mayGiveUpSlip';

/**
 * Every way back out of a sports section: to the chat hall for whoever came from one. Returns what the header's back
 * control does.
 */
export function useSectionBack(): () => void {
  const { leave } = useBackControl(goBack);
  useNoSwipeBack();

  async function goBack() {
    if (!interactionHallNavigation.isFromInteractionLobby) return leave();
    // A lottery that lies between closes with the section. Without a slip nothing is awaited, for the browser's sake.
    if (lottery.betting.list.length && !(await mayGiveUpSlip())) return;
    interactionHallNavigation.backToInteractionLobby();
  }

  return goBack;
}
