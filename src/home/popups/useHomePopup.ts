import { type ReactNode, use, useEffect, useRef, useState } from 'react';
import { InSight } from '@/platform/motion';
import { closeDialog, dialogStack, openDialog } from '@/ui/dialogs/dialogStack';
import { popupQueue } from '@/ui/popups/popupQueue';

interface HomePopup {
  /** Its kind in the queue. */
  uniqKey: string;
  label: string;
  dim: number;
  /** Only its own controls close it, by no longer wanting it. */
  render: () => ReactNode;
}

/**
 * For an `observer`: shows a popup while it is wanted, the home tab is in sight and no other popup shows. Out of sight
 * it holds no place in the queue.
 */
export function useHomePopup(isWanted: boolean, { uniqKey, label, dim, render }: HomePopup) {
  const queues = use(InSight) && isWanted;
  const [modalId, setModalId] = useState('');
  // The popups of a login and of the member tab take their slot without queueing.
  const isTurn = popupQueue.checkCurrentModal(modalId) && !dialogStack.inSlot('popup');
  const newest = useRef(render);
  newest.current = render;

  useEffect(() => {
    if (!queues) return;
    const id = popupQueue.createModalId('Home', uniqKey);
    setModalId(id);
    return () => popupQueue.shiftModal(id);
  }, [queues, uniqKey]);

  useEffect(() => {
    if (!isTurn) return;
    let isShown = true;
    const shown = openDialog<void>({
      slot: 'homePopup',
      label,
      dim,
      otherwise: undefined,
      outlastsUser: true,
      render: newest.current,
    });
    // One that can't be drawn is closed from outside, and must not keep the others waiting.
    void shown.then(() => isShown && popupQueue.shiftModal(modalId));
    return () => {
      isShown = false;
      closeDialog('homePopup');
    };
  }, [isTurn, modalId, label, dim]);
}
