import { addStores } from '@/app/lib/stores';
import { result } from './resultStore';

export const resultStores = addStores({ result });
