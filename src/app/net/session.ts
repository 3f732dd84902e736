import type { AuthInfo } from '@/app/lib/records';

/**
 * The session as requests carry it. Who is behind it is the business of the floor above, which is told of every new
 * session by `onSession`.
 */
let current: AuthInfo | undefined;
let restored: Promise<unknown> = Promise.resolve();
let listener: (session: AuthInfo) => void = () => undefined;

export const currentSession = () => current;

export function setSession(session: AuthInfo | undefined) {
  current = session;
}

/** Told when a reply brings a session, before the caller of that request goes on. */
export function onSession(listen: (session: AuthInfo) => void) {
  listener = listen;
}

export function takeSession(session: AuthInfo) {
  current = session;
  listener(session);
}

/** At the start every request waits until the stored session is back, or is known to be none. */
export function holdRequestsUntil(task: Promise<unknown>) {
  restored = task.catch(() => undefined);
}

export const sessionRestored = () => restored;

export const sessionHeaders = (): Record<string, string> =>
  current ? { 'auth-token': current.token ?? '', 'auth-identity': current.identity ?? '' } : {};
