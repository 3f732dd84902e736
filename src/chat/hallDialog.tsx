import { type ReactNode, useEffect } from 'react';
import { userBound } from '@/app/lib/userBound';
import { onCardClosed } from '@/app/navigation/navigation';
import { openDialog } from '@/ui/dialogs/dialogStack';

/** A card over one of the hall's screens. It goes with that screen and with its user; its answer is then undefined. */
export function showHallDialog<T = void>(
  label: string,
  render: (close: (answer?: T) => void) => ReactNode,
  { closesOutside = false } = {},
): Promise<T | undefined> {
  return openDialog<T | undefined>({
    slot: 'modal',
    label,
    dim: 0.5,
    otherwise: undefined,
    onTapOutside: closesOutside ? 'close' : undefined,
    closesByKeys: true,
    render: (answer) => <Bound close={() => answer(undefined)}>{render(answer)}</Bound>,
  });
}

function Bound({ close, children }: { close: () => void; children: ReactNode }) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: screen and user are those that it opened for
  useEffect(() => {
    const stops = [onCardClosed(close), userBound(close)];
    return () => {
      for (const stop of stops) stop();
    };
  }, []);
  return children;
}
