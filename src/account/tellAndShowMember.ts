import { navigate } from '@/app/navigation/navigation';
import { showToast } from '@/ui/dialogs/toast';

/**
 * Says that it worked and then shows the member centre, unless the user has gone somewhere himself since his press:
 * `isOnTop` is the `watchTop` of that moment.
 */
export async function tellAndShowMember(text: string, isOnTop: () => boolean, duration?: number): Promise<void> {
  await new Promise<void>((hidden) => showToast(text, { duration, onHidden: hidden }));
  if (isOnTop()) navigate('Member');
}
