import { addStores } from '@/app/lib/stores';
import { recharge } from './recharge/rechargeStore';
import { withDraw } from './withdraw/withDrawStore';

export const walletStores = addStores({ recharge, withDraw });
