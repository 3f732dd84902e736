/*
 * Hands the classic slip to `addStores` and exports what comes back.
 */
import { addStores } from '@/app/lib/stores';
import { sportBet } from './slip/sportBetStore';

export const classicSportStores = addStores({ sportBet });
