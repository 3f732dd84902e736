import { addStores } from '@/app/lib/stores';
import { orderList } from './orderListStore';

export const orderStores = addStores({ orderList });
