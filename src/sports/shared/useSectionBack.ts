import { useBackControl, useNoSwipeBack } from '@/app/navigation/backControl';
import { interactionHallNavigation } from '@/app/navigation/interactionHallNavigation';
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
    // A lottery that lies between closes with the section.
    if (await mayGiveUpSlip()) interactionHallNavigation.backToInteractionLobby();
  }

  return goBack;
}
