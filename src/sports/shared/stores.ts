import { addStores } from '@/app/lib/stores';
import { sports } from './sportsStore';

export const sportStores = addStores({ sports });
