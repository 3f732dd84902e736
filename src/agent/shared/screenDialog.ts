import { userBound } from '@/app/lib/userBound';
import { onCardClosed } from '@/app/navigation/navigation';
import { openDialog } from '@/ui/dialogs/dialogStack';

type Options = Omit<Parameters<typeof openDialog<void>>[0], 'otherwise' | 'slot'> & { slot?: 'modal' | 'sheet' };

/** A dialog about the screen that shows and about its user: it closes when either goes. */
export async function showScreenDialog({ slot = 'modal', render, ...options }: Options): Promise<void> {
  let close = () => {};
  const stops = [onCardClosed(() => close()), userBound(() => close())];
  await openDialog<void>({
    ...options,
    slot,
    otherwise: undefined,
    render(answer) {
      close = answer;
      return render(answer);
    },
  });
  for (const stop of stops) stop();
}
