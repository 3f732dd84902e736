import { isWeb } from './platformName';

/** Spread on a scroller whose rows are as wide as the screen or stand under a head: a desktop's bar would take its share. */
export const noUprightBar = { showsVerticalScrollIndicator: !isWeb };
