interface Part {
  /** 1 when missing. */
  weight?: number;
  minWidth: number;
}

/**
 * The widths of what shares a row by weight, though some of it needs more than its share. A style can't say so: phones
 * add a `minWidth` to the share.
 */
export function sharesOf(room: number, parts: readonly Part[]): number[] {
  let left = room;
  let weights = parts.reduce((sum, { weight = 1 }) => sum + weight, 0);
  const neediest = [...parts].sort((a, b) => b.minWidth / (b.weight ?? 1) - a.minWidth / (a.weight ?? 1));
  for (const { weight = 1, minWidth } of neediest) {
    if (minWidth * weights <= left * weight) break;
    left -= minWidth;
    weights -= weight;
  }
  return parts.map(({ weight = 1, minWidth }) => Math.max(minWidth, (left / weights) * weight));
}
