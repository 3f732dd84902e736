import { orderDetail } from '@/orders/details/orderDetailStore';
import { hallIdOf } from '../../../../sandbox/orders/orders';
import type { Openings } from '../phone';

/** Of the demo player's past: a Mark Six bet, and a parlay. */
const id = 500_004;
const parlay = { id: 500_005 };

export const openings: Openings = {
  async MyOrder({ open, press }) {
    await open('MyOrder', { isGoback: true });
    for (const tab of ['电子', '电竞', '体育', '已结']) await press(tab);
  },
  DigitalOrderDetail: ({ open }) => open('DigitalOrderDetail', { id }),
  NewSportDetail: ({ open }) => open('NewSportDetail', { orderId: parlay.id }),
  SportOrderDetail: ({ open }) => open('SportOrderDetail', { rowId: hallIdOf(parlay), betNum: 3 }),
  async OrderDetail({ open }) {
    await orderDetail.getSportsDetail({ orderId: hallIdOf({ id: 500_006 }) });
    await open('OrderDetail', { species: 'sports' });
  },
};
