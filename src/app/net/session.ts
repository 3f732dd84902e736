import type { AuthInfo } from '@/app/lib/records';

/** The session as requests carry it. Who is behind it is the business of the floor above. */
let current: AuthInfo | undefined;
let restored: Promise<unknown> = Promise.resolve();
let tellRenewal: (session: AuthInfo) => void = () => undefined;

export const currentSession = () => current;

export function setSession(session: AuthInfo | undefined) {
  current = session;
}

/** Told when a reply brings a new token for the session that is under way. */
export function onRenewal(listener: (session: AuthInfo) => void) {
  tellRenewal = listener;
}

export function renewSession(session: AuthInfo) {
  current = session;
  tellRenewal(session);
}

/** At the start every request waits until the stored session is back, or is known to be none. */
export function holdRequestsUntil(task: Promise<unknown>) {
  restored = task.catch(() => undefined);
}

export const sessionRestored = () => restored;

export const sessionHeaders = (): Record<string, string> =>
  current ? { 'auth-token': current.token ?? '', 'auth-identity': current.identity ?? '' } : {};
