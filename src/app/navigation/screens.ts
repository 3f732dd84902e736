import { type ComponentType, lazy } from 'react';
import type { RouteName } from './routes';

/** A feature's screens by route name. The root merges the tables of all features. */
export type ScreenTable = Partial<Record<RouteName, ComponentType>>;

/** A screen that is loaded when it is first opened: in a browser each one is a file of its own. */
export function lazyScreen<Name extends string>(
  load: () => Promise<Record<Name, ComponentType>>,
  name: Name,
): ComponentType {
  return lazy(async () => ({ default: (await load())[name] as ComponentType }));
}
