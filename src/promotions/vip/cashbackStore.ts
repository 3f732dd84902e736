/*
 * Joins the VIP ladder and the cashback lists into one store.
 */
import { joinStores } from '@/app/lib/joinStores';
import { cashbackLists } from '../cashback/cashbackLists';
import { vipLevels } from './vipLevels';

export const cashback = joinStores(vipLevels, cashbackLists);
