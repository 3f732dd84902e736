import { addStores } from '@/app/lib/stores';
import { bindCard } from './payout/bindCardStore';
import { securityCenter } from './securityCenterStore';

export const securityStores = addStores({ securityCenter, bindCard });
