import { makeAutoObservable, observableRef } from 'mobx';
import type { ReactNode } from 'react';
import { userBound } from '@/app/lib/userBound';
import { isWeb } from '@/platform/platformName';

/**
 * A dialog takes the place of the one in its slot. Dialogs of different slots lie over each other, the newest on top:
 * an alert about a sheet's content leaves the sheet open.
 */
type DialogSlot =
  'card' | 'sheet' | 'picker' | 'modal' | 'confirmModal' | 'orderSummary' | 'popup' | 'homePopup' | 'versionNotice';

interface DialogOptions<T> {
  slot: DialogSlot;
  /** What a screen reader calls it. */
  label?: string;
  /** In the middle, where it may also fill the window, or at the foot, where it slides in. */
  place?: 'middle' | 'foot';
  /** Opacity of the black layer behind it. */
  dim?: number;
  /** How long it takes to come and go, in ms. */
  duration?: number;
  /** The answer when it is closed or replaced without one. */
  otherwise: T;
  /** What a tap outside, the back key and Escape do; nothing when missing. */
  onTapOutside?: 'close' | (() => void);
  /** Android's back key does nothing either way. A browser's can't be switched off: it would close the screen below. */
  ignoresKeys?: boolean;
  /** The keys close it, although a tap outside doesn't. */
  closesByKeys?: boolean;
  /** It is about the site or the client. Any other goes with the user, or would lie over the login for the next one. */
  outlastsUser?: boolean;
  /** Its content. `answer` closes it; true the first time only, so that a button acts once. */
  render(answer: (value: T) => boolean): ReactNode;
}

export interface Dialog {
  id: number;
  slot: DialogSlot;
  label?: string;
  place: 'middle' | 'foot';
  dim: number;
  duration: number;
  /** False while it fades out. */
  isOpen: boolean;
  render(): ReactNode;
  dismiss(): void;
  /** No key closes it, so a screen reader has to find what lies around it. */
  closesOutsideOnly: boolean;
  tapOutside(): void;
  pressBack(): void;
}

class DialogStack {
  dialogs: readonly Dialog[] = [];

  constructor() {
    makeAutoObservable(this, { dialogs: observableRef }, { autoBind: true });
  }

  /** The one that takes presses and keys. */
  get top(): Dialog | undefined {
    return this.dialogs.filter((dialog) => dialog.isOpen).pop();
  }

  put(dialog: Dialog) {
    this.inSlot(dialog.slot)?.dismiss();
    this.dialogs = [...this.dialogs.filter((other) => other.slot !== dialog.slot), dialog];
  }

  /** Begins to close; true when it was open. */
  close(id: number): boolean {
    const wasOpen = this.dialogs.some((dialog) => dialog.id === id && dialog.isOpen);
    if (wasOpen)
      this.dialogs = this.dialogs.map((dialog) => (dialog.id === id ? { ...dialog, isOpen: false } : dialog));
    return wasOpen;
  }

  /** After it has faded out. */
  remove(id: number) {
    this.dialogs = this.dialogs.filter((dialog) => dialog.id !== id || dialog.isOpen);
  }

  inSlot(slot: DialogSlot) {
    return this.dialogs.find((dialog) => dialog.slot === slot && dialog.isOpen);
  }
}

export const dialogStack = new DialogStack();

let lastId = 0;

/**
 * What every dialog is made of. Settles when the dialog closes, whatever way: with the given answer, or with
 * `otherwise`.
 */
export function openDialog<T>(options: DialogOptions<T>): Promise<T> {
  const { slot, label, place = 'middle', dim = 0.3, duration, otherwise, onTapOutside, render } = options;
  const ignoresKeys = options.ignoresKeys && !isWeb;
  return new Promise((settle) => {
    lastId += 1;
    const id = lastId;
    const answer = (value: T) => {
      const isFirst = dialogStack.close(id);
      stopFollowingUser?.();
      if (isFirst) settle(value);
      return isFirst;
    };
    const dismiss = () => void answer(otherwise);
    const stopFollowingUser = options.outlastsUser ? undefined : userBound(dismiss);
    const tapOutside = () => (onTapOutside === 'close' ? dismiss() : onTapOutside?.());
    dialogStack.put({
      id,
      slot,
      label,
      place,
      dim,
      duration: duration ?? (place === 'foot' ? 300 : 150),
      isOpen: true,
      render: () => render(answer),
      dismiss,
      closesOutsideOnly: Boolean(ignoresKeys && onTapOutside),
      tapOutside,
      pressBack: ignoresKeys ? () => undefined : options.closesByKeys ? dismiss : tapOutside,
    });
  });
}

/** Closes what is open in a slot; its answer is its `otherwise`. */
export function closeDialog(slot: DialogSlot): void {
  dialogStack.inSlot(slot)?.dismiss();
}
