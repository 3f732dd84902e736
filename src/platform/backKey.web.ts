import type { BackKeyAnswer } from './backKey';

const listeners: (() => BackKeyAnswer)[] = [];

function press(): BackKeyAnswer {
  for (const listener of [...listeners].reverse()) {
    const answer = listener();
    if (answer) return answer;
  }
  return false;
}

function ask(event: KeyboardEvent) {
  // While Chinese is being typed, Escape is for the characters on offer.
  if (event.key === 'Escape' && !event.isComposing) press();
}

export function onBackKey(listener: () => BackKeyAnswer): () => void {
  if (listeners.length === 0) window.addEventListener('keydown', ask);
  listeners.push(listener);
  return () => {
    listeners.splice(listeners.indexOf(listener), 1);
    if (listeners.length === 0) window.removeEventListener('keydown', ask);
  };
}

export const isBrowserMoving = () => window.event?.type === 'popstate';

let asked: Event | undefined;
let hasAnswered = false;

/**
 * For whoever is about to close a screen: the browser's back button first does what Escape does. True when that has
 * answered the press, however often it is asked about.
 */
export function backButtonAnswered(): boolean {
  if (!isBrowserMoving()) return false;
  const { event } = window;
  if (event !== asked) {
    asked = event;
    hasAnswered = press() === true;
  }
  return hasAnswered;
}
