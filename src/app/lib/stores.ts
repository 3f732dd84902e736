import { createContext, useContext } from 'react';

/** The stores by their keys. Each feature's `stores.ts` adds its own with `declare module`. */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface Stores {}

const StoresContext = createContext<Stores | undefined>(undefined);

export const StoresProvider = StoresContext.Provider;

export function useStores(): Stores {
  const stores = useContext(StoresContext);
  if (!stores) throw new Error('useStores needs a StoresProvider above it');
  return stores;
}
