import { type ComponentType, useEffect, useState } from 'react';
import { goBack } from '@/app/navigation/navigation';
import type { PlacedOrder } from '../placedOrder';
import { recharge } from '../rechargeStore';

/** The screen of a page behind the cashier. It keeps the order that it was opened with, and closes without one. */
export function payingPage(Page: ComponentType<{ order: PlacedOrder }>) {
  return function PayingPage() {
    const [order] = useState(recharge.placedOrder);
    useEffect(() => {
      if (!order) goBack();
    }, [order]);
    return order ? <Page order={order} /> : null;
  };
}
