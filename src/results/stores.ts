import { result } from './resultStore';

export const resultStores = { result };

type ResultStores = typeof resultStores;

declare module '@/app/lib/stores' {
  interface Stores extends ResultStores {}
}
