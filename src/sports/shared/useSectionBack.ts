import { useBackControl, useNoSwipeBack } from '@/app/navigation/backControl';
import { interactionHallNavigation } from '@/app/navigation/interactionHallNavigation';

/**
 * Every way back out of a sports section: to the chat hall for whoever came from one. Returns what the header's back
 * control does.
 */
export function useSectionBack(): () => void {
  const { leave } = useBackControl(goBack);
  useNoSwipeBack();

  function goBack() {
    if (interactionHallNavigation.isFromInteractionLobby) interactionHallNavigation.backToInteractionLobby();
    else leave();
  }

  return goBack;
}
