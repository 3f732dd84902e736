import { lazyScreen, type ScreenTable } from '@/app/navigation/screens';

declare module '@/app/navigation/routes' {
  interface Routes {
    Order: undefined;
    /** The same screen as a card. Its back arrow puts the `prev…` indexes back; the target is a product to show. */
    MyOrder:
      | { isGoback?: boolean; prevLotteryIndex?: number; prevOrderTypeIndex?: number; targetOrderTypeIndex?: number }
      | undefined;
    OrderDigitalScreen: undefined;
    OrderSportScreen: undefined;
    VideoOrderFilter: undefined;
    /** From a chat hall it shares by what the hall has left in `orderDetail.sharing`, and so does the next. */
    DigitalOrderDetail: { id: number | string; fromInteractionLobby?: boolean };
    SportOrderDetail: {
      rowId: number | string;
      playType?: string;
      betNum?: number | string;
      fromInteractionLobby?: boolean;
    };
    NewSportDetail: { orderId: number | string };
    OrderDetail: { species: 'digital' | 'sports' };
  }
}

const OrderScreen = lazyScreen(() => import('./lists/OrderScreen'), 'OrderScreen');

export const orderScreens: ScreenTable = {
  Order: OrderScreen,
  MyOrder: OrderScreen,
  OrderDigitalScreen: lazyScreen(() => import('./filters/filterScreens'), 'OrderDigitalScreen'),
  OrderSportScreen: lazyScreen(() => import('./filters/filterScreens'), 'OrderSportScreen'),
  VideoOrderFilter: lazyScreen(() => import('./filters/filterScreens'), 'VideoOrderFilter'),
  DigitalOrderDetail: lazyScreen(() => import('./details/DigitalOrderDetailScreen'), 'DigitalOrderDetailScreen'),
  SportOrderDetail: lazyScreen(() => import('./details/SportOrderDetailScreen'), 'SportOrderDetailScreen'),
  NewSportDetail: lazyScreen(() => import('./details/NewSportDetailScreen'), 'NewSportDetailScreen'),
  OrderDetail: lazyScreen(() => import('./details/OrderDetailScreen'), 'OrderDetailScreen'),
};
