/** Kinds of matches that count something else than goals. */
export const SIDE_MARKETS = ['角球数', '罚牌数'];
