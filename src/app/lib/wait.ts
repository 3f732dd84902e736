export const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

/** Until what has just been changed is on screen. */
export const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));
