import { runInAction } from 'mobx';
import { type Outcome, outcomeOf } from './outcome';

/** Sets a store's mark, such as `loading`, for as long as a task runs, whatever way it ends. */
export async function marked<Mark extends string, T>(
  store: Record<Mark, boolean>,
  mark: Mark,
  task: () => Promise<T>,
): Promise<Outcome<T>> {
  const set = (value: boolean) =>
    runInAction(() => {
      store[mark] = value;
    });
  set(true);
  const result = await outcomeOf(task);
  set(false);
  return result;
}
