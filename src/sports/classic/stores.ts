import { sports } from './sportsStore';

export const classicSportStores = { sports };

type ClassicSportStores = typeof classicSportStores;

declare module '@/app/lib/stores' {
  interface Stores extends ClassicSportStores {}
}
