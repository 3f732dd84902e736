import type { ReactNode } from 'react';
import { showScreenDialog } from '@/ui/dialogs/screenDialog';

/** A card over one of the hall's screens. It goes with that screen and with its user; its answer is then undefined. */
export function showHallDialog<T = void>(
  label: string,
  render: (close: (answer?: T) => void) => ReactNode,
  { closesOutside = false } = {},
): Promise<T | undefined> {
  return showScreenDialog<T | undefined>({
    label,
    dim: 0.5,
    onTapOutside: closesOutside ? 'close' : undefined,
    closesByKeys: true,
    render,
  });
}
