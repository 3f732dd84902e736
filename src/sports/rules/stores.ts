/*
 * Hands the rules pages to `addStores` for `SportPlayRuleScreen` to use.
 */
import { addStores } from '@/app/lib/stores';
import { sportPlayRule } from './sportPlayRuleStore';

export const sportRuleStores = addStores({ sportPlayRule });
