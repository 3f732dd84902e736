import { makeAutoObservable, observableRef } from 'mobx';
import { uuid } from '@/app/lib/uuid';

interface PopupQueueEntry {
  modalId: string;
  /** The screen that asked. */
  routeName: string;
  /** The kind of popup. */
  uniqKey?: string;
}

/**
 * Popups that greet the player show one at a time, in the order in which they asked, and none before the splash screen
 * has gone. A popup asks with `createModalId`, shows while `checkCurrentModal` is true, and ends with `shiftModal`.
 */
export class PopupQueueStore {
  isShowTime = false;
  modalQueue: readonly PopupQueueEntry[] = [];

  constructor() {
    makeAutoObservable(this, { modalQueue: observableRef }, { autoBind: true });
  }

  setShowTime(isShowTime: boolean) {
    this.isShowTime = isShowTime;
  }

  /** With `replace`, the entries of the same screen and kind go first. */
  createModalId(routeName = 'auto', uniqKey?: string, replace = false): string {
    const modalId = `modal${uuid()}`;
    const isReplaced = (entry: PopupQueueEntry) => entry.routeName === routeName && entry.uniqKey === uniqKey;
    const others = replace ? this.modalQueue.filter((entry) => !isReplaced(entry)) : this.modalQueue;
    this.modalQueue = [...others, { modalId, routeName, uniqKey }];
    return modalId;
  }

  /** Removes the popup's own entry, wherever it stands. */
  shiftModal(modalId?: string) {
    this.modalQueue = this.modalQueue.filter((entry) => entry.modalId !== modalId);
  }

  checkCurrentModal(modalId: string): boolean {
    return this.isShowTime && this.modalQueue[0]?.modalId === modalId;
  }
}

export const popupQueue = new PopupQueueStore();
