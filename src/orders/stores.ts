import { addStores } from '@/app/lib/stores';
import { orderDetail } from './details/orderDetailStore';
import { orderScreen } from './filters/orderScreenStore';
import { order } from './lists/orderStore';
import { orderList } from './orderListStore';

export const orderStores = addStores({ orderList, orderScreen, order, orderDetail });
