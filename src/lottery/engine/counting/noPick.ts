import type { PickCount } from '../types';

/** Nothing is picked. */
export const NO_PICK: PickCount = { count: 0, max: 0, spRules: false, selection: [], position: [], combines: [] };
