export const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

/** What a task brings, or `otherwise` where that takes longer. */
export const within = <T>(ms: number, task: Promise<T>, otherwise: T): Promise<T> =>
  Promise.race([task, wait(ms).then(() => otherwise)]);

/** Until what has just been changed is on screen. */
export const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));
