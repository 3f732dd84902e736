import { addStores } from '@/app/lib/stores';
import { securityCenter } from './securityCenterStore';

export const securityStores = addStores({ securityCenter });
