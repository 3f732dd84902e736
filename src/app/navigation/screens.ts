import { type ComponentType, createContext, createElement, type ReactNode, use, useEffect, useState } from 'react';
import type { RouteName } from './routes';

type Screen = ComponentType & {
  /** Fetches it ahead, so that it opens at once. A failure is told only to whoever opens it. */
  prefetch?: () => void;
};

/** A feature's screens by route name. The root merges the tables of all features. */
export type ScreenTable = Partial<Record<RouteName, Screen>>;

/** What shows in place of a screen that is on its way. */
export const WhileLoading = createContext<ReactNode>(null);

/**
 * A screen that is loaded when it is first opened. When it doesn't arrive it throws, and the next opening fetches it
 * anew. It doesn't suspend: once React has shown a fallback, it holds the content back for 300 ms.
 */
export function lazyScreen<Name extends string>(load: () => Promise<Record<Name, ComponentType>>, name: Name): Screen {
  let loaded: ComponentType | undefined;
  async function fetchScreen() {
    loaded = (await load())[name];
    return loaded;
  }

  // biome-ignore lint/correctness/noComponentHookFactories: made once, in a route table
  function LazyScreen() {
    const [{ screen, failure }, setState] = useState<{ screen?: ComponentType; failure?: Error }>({ screen: loaded });
    useEffect(() => {
      if (screen) return;
      fetchScreen().then(
        (arrived) => setState({ screen: arrived }),
        (cause) => setState({ failure: new Error(`${name} could not be loaded`, { cause }) }),
      );
    }, [screen]);

    if (failure) throw failure;
    return screen ? createElement(screen) : use(WhileLoading);
  }
  LazyScreen.prefetch = () => void fetchScreen().catch(() => undefined);
  return LazyScreen;
}
