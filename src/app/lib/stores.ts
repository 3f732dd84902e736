import { createContext, useContext } from 'react';

/** The stores that are there from the start, by their keys. The root names them with `declare module`. */
// biome-ignore lint/suspicious/noEmptyInterface: the root fills it
export interface Stores {}

const storeMap = {};

/** Puts stores into the one map under their keys. Returns that map. */
export const addStores = <Added extends object>(stores: Added): Added => Object.assign(storeMap, stores);

const StoresContext = createContext<Stores | undefined>(undefined);

export const StoresProvider = StoresContext.Provider;

type AllOf<Features> = Features extends [infer First, ...infer Others] ? First & AllOf<Others> : unknown;

/**
 * The stores of the start, and those of the features named: `useStores(walletStores)`. Naming a feature is what loads
 * its stores, so the types know no key of any other.
 */
export function useStores<Features extends object[]>(..._features: Features): Stores & AllOf<Features> {
  const stores = useContext(StoresContext);
  if (!stores) throw new Error('useStores needs a StoresProvider above it');
  return stores as Stores & AllOf<Features>;
}
