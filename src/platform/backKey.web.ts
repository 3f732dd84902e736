const listeners: (() => boolean)[] = [];

function ask(event: KeyboardEvent) {
  // While Chinese is being typed, Escape is for the characters on offer.
  if (event.key !== 'Escape' || event.isComposing) return;
  for (const listener of [...listeners].reverse()) if (listener()) return;
}

export function onBackKey(listener: () => boolean): () => void {
  if (listeners.length === 0) window.addEventListener('keydown', ask);
  listeners.push(listener);
  return () => {
    listeners.splice(listeners.indexOf(listener), 1);
    if (listeners.length === 0) window.removeEventListener('keydown', ask);
  };
}
