import { onCardClosed } from '@/app/navigation/navigation';
import { openDialog } from './dialogStack';

type Options<T> = Omit<Parameters<typeof openDialog<T>>[0], 'otherwise' | 'slot'> & { slot?: 'modal' | 'sheet' };

/** A dialog about the screen that shows: it closes with it, and answers undefined. */
export async function showScreenDialog<T = void>({ slot = 'modal', render, ...options }: Options<T>) {
  let close = () => {};
  const stopWatching = onCardClosed(() => close());
  const result = await openDialog<T | undefined>({
    ...options,
    slot,
    otherwise: undefined,
    render(answer) {
      close = () => answer(undefined);
      return render(answer);
    },
  });
  stopWatching();
  return result;
}
