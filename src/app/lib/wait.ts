import type { Outcome } from './outcome';

export const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

/** What a task brings, or `otherwise` where that takes longer. */
export const within = <T>(ms: number, task: Promise<T>, otherwise: T): Promise<T> =>
  Promise.race([task, wait(ms).then(() => otherwise)]);

/**
 * For a list that a press can do without. It waits for its `patience` in ms at most, counted from the end of what runs
 * `beside` it; and not at all while the list that kept the last press waiting hasn't come.
 */
export function briefly<T>(load: () => Promise<Outcome<T>>, patience = 1000) {
  let isDown = false;
  return async (beside?: Promise<unknown>): Promise<T | undefined> => {
    const answer = load();
    void answer.then(({ ok }) => {
      if (ok) isDown = false;
    });
    await beside;
    const result = await within(isDown ? 0 : patience, answer, undefined);
    if (!result) isDown = true;
    return result?.ok ? result.data : undefined;
  };
}

/** Until what has just been changed is on screen. */
export const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));
