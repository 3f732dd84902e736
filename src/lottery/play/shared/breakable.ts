/** Lets a long row of numbers break after its commas, never within a number. */
export const breakable = (picks: string) => picks.replaceAll(',', ',\u200b');
