import { currentRouteName, navigate } from '@/app/navigation/navigation';
import { showToast } from '@/ui/dialogs/toast';

/** Says that it worked and then shows the member centre, unless the user has already gone somewhere himself. */
export async function tellAndShowMember(text: string, duration?: number): Promise<void> {
  const from = currentRouteName();
  await new Promise<void>((hidden) => showToast(text, { duration, onHidden: hidden }));
  if (currentRouteName() === from) navigate('Member');
}
