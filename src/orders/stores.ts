import { orderList } from './orderListStore';

export const orderStores = { orderList };

type OrderStores = typeof orderStores;

declare module '@/app/lib/stores' {
  interface Stores extends OrderStores {}
}
