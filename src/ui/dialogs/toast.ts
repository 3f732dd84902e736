import { makeAutoObservable, observableRef } from 'mobx';

interface ToastOptions {
  /** In ms; 2,000 when missing. */
  duration?: number;
  /** Runs when it has gone, also when a newer toast takes its place. */
  onHidden?: () => void;
  /** Points from the top of the window; in its middle when missing or 0. */
  position?: number;
  /** Even a toast that would wait for others takes its place. */
  givesWay?: boolean;
}

export interface Toast extends ToastOptions {
  text: string;
}

class ToastHolder {
  toast?: Toast = undefined;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private next: Toast | undefined;

  constructor() {
    makeAutoObservable<this, 'timer' | 'next'>(
      this,
      { toast: observableRef, timer: false, next: false },
      { autoBind: true },
    );
  }

  show(toast: Toast) {
    this.next = undefined;
    // What the old one leaves behind may itself be a toast: the newest call has the last word.
    while (this.toast) this.end();
    this.toast = toast;
    this.timer = setTimeout(this.end, toast.duration ?? 2000);
  }

  showLater(toast: Toast) {
    if (!this.toast || this.toast.givesWay) this.show(toast);
    else if (this.toast.text !== toast.text) this.next = toast;
  }

  end() {
    const { toast, next } = this;
    clearTimeout(this.timer);
    this.toast = undefined;
    this.next = undefined;
    toast?.onHidden?.();
    if (next) this.showLater(next);
  }

  /** For what says more than any toast. */
  clear() {
    this.next = undefined;
    this.end();
  }
}

export const toastHolder = new ToastHolder();

/** A short message in the middle of the screen. There is one at a time, and it stops no presses. */
export function showToast(message?: unknown, options: ToastOptions = {}): void {
  toastHolder.show({ ...options, text: String(message ?? '') });
}

/**
 * For what no press has asked for, such as a failure of something that only loads. The toast that shows may say what has
 * become of the player's money: it keeps its time, and this one comes after it, unless a newer one does.
 */
export function showToastLater(text: string, options: Pick<ToastOptions, 'givesWay'> = {}): void {
  toastHolder.showLater({ ...options, text });
}
