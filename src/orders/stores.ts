/*
 * Joins the order stores into the one set that the order components pass to `useStores`.
 */
import { addStores } from '@/app/lib/stores';
import { orderList } from '@/app/session/orderList';
import { orderDetail } from './details/orderDetailStore';
import { orderScreen } from './filters/orderScreenStore';
import { order } from './lists/orderStore';

export const orderStores = addStores({ orderList, orderScreen, order, orderDetail });
