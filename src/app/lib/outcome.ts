/**
 * How an action ends. Callers read `ok`; an empty reply is no failure, a time-out no success.
 */
export type Outcome<T = void> = { ok: true; data: T } | { ok: false; error: Failure };

/**
 * What went wrong, as the request pipeline or the platform reported it. A refusal of the server carries its
 * `errorcode`; setting `propagate` to false at once keeps the global error dialogs quiet about it.
 */
export interface Failure {
  message: string;
  errorcode?: number;
  data?: unknown;
  propagate?: boolean;
}

export function succeeded<T = void>(data?: T): Outcome<T> {
  return { ok: true, data: data as T };
}

export function failed(error: unknown): { ok: false; error: Failure } {
  return { ok: false, error: asFailure(error) };
}

/** Runs a task that may throw and tells how it ended. */
export async function outcomeOf<T>(task: () => Promise<T>): Promise<Outcome<T>> {
  try {
    return { ok: true, data: await task() };
  } catch (error) {
    return failed(error);
  }
}

/** The same object where it already is one, so that setting `propagate` on it reaches the pipeline. */
function asFailure(error: unknown): Failure {
  if (typeof error === 'object' && error !== null) {
    const failure = error as Failure;
    if (typeof failure.message !== 'string') failure.message = '';
    return failure;
  }
  return { message: String(error ?? '') };
}
