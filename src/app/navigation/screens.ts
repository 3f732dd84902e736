import { type ComponentType, createElement, lazy } from 'react';
import type { RouteName } from './routes';

/** A feature's screens by route name. The root merges the tables of all features. */
export type ScreenTable = Partial<Record<RouteName, ComponentType>>;

/** A screen's file didn't arrive. Whoever has told the user calls `again`, so that the next try fetches it anew. */
export class ScreenNotLoaded extends Error {
  constructor(
    cause: unknown,
    readonly again: () => void,
  ) {
    super('a screen could not be loaded', { cause });
  }
}

/** A screen that is loaded when it is first opened: in a browser each one is a file of its own. */
export function lazyScreen<Name extends string>(
  load: () => Promise<Record<Name, ComponentType>>,
  name: Name,
): ComponentType {
  const begin = () =>
    lazy(async () => {
      const screens = await load().catch((cause) => {
        throw new ScreenNotLoaded(cause, () => {
          Screen = begin();
        });
      });
      return { default: screens[name] as ComponentType };
    });
  let Screen = begin();
  return () => createElement(Screen);
}
