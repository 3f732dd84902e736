import { makeAutoObservable, observableRef } from 'mobx';

interface ToastOptions {
  /** In ms; 2,000 when missing. */
  duration?: number;
  /** Runs when it has gone, also when a newer toast takes its place. */
  onHidden?: () => void;
  /** Points from the top of the window; in its middle when missing or 0. */
  position?: number;
}

export interface Toast extends ToastOptions {
  text: string;
}

class ToastHolder {
  toast?: Toast = undefined;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor() {
    makeAutoObservable<this, 'timer'>(this, { toast: observableRef, timer: false }, { autoBind: true });
  }

  show(toast: Toast) {
    // What the old one leaves behind may itself be a toast: the newest call has the last word.
    while (this.toast) this.end();
    this.toast = toast;
    this.timer = setTimeout(this.end, toast.duration ?? 2000);
  }

  end() {
    const ended = this.toast;
    clearTimeout(this.timer);
    this.toast = undefined;
    ended?.onHidden?.();
  }
}

export const toastHolder = new ToastHolder();

/** A short message in the middle of the screen. There is one at a time, and it stops no presses. */
export function showToast(message?: unknown, options: ToastOptions = {}): void {
  toastHolder.show({ ...options, text: String(message ?? '') });
}
