import type { ComponentType } from 'react';
import { closeDialog, openDialog } from './dialogStack';

/**
 * Shows a component of the caller's own over the screen, in place of the one before. It fills the window or stands in
 * its middle, by its own size, and closes itself by `closeModal`. Settles when it has closed, whatever way.
 */
export function showModal(Content: ComponentType, tapOutSideToClose = false): Promise<void> {
  return openDialog<void>({
    slot: 'modal',
    otherwise: undefined,
    onTapOutside: tapOutSideToClose ? 'close' : undefined,
    render: () => <Content />,
  });
}

export const closeModal = () => closeDialog('modal');
