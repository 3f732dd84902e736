import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { type Outcome, outcomeOf, succeeded } from '@/app/lib/outcome';
import { LateReply } from '@/app/net/httpClient';

/** Callers of a task that is under way for the same key get its answer, in place of a run of their own. */
export function joined<Key, T>(task: (key: Key) => Promise<T>): (key: Key) => Promise<T> {
  const running = new Map<Key, Promise<T>>();
  return (key) => {
    const run = running.get(key) ?? task(key).finally(() => running.delete(key));
    running.set(key, run);
    return run;
  };
}

/** For what is the same for every user: a reply that came after a change of user is asked for again. */
export async function forEverybody<T>(task: () => Promise<T>): Promise<Outcome<T>> {
  const result = await outcomeOf(task);
  return !result.ok && result.error instanceof LateReply ? forEverybody(task) : result;
}

/** What is fetched once a run: asked for until it has arrived, and never twice at a time. */
export class LoadedOnce<T> {
  /** Missing until it has arrived. */
  data: T | undefined = undefined;
  /** The last try failed. */
  failed = false;

  constructor(private readonly fetch: () => Promise<T>) {
    makeAutoObservable<this, 'fetch' | 'run'>(this, { data: observableRef, fetch: false, run: false, load: false });
  }

  load = (): Promise<Outcome> => (this.data === undefined ? this.run(undefined) : Promise.resolve(succeeded()));

  private readonly run = joined(async (): Promise<Outcome> => {
    runInAction(() => {
      this.failed = false;
    });
    const result = await forEverybody(this.fetch);
    runInAction(() => {
      this.failed = !result.ok;
      if (result.ok) this.data = result.data;
    });
    return result.ok ? succeeded() : result;
  });
}
