/** How many sets of k there are among n things. */
export function choose(n: number, k: number): number {
  let result = 1;
  for (let i = 0; i < k; i++) result = (result * (n - i)) / (i + 1);
  return n < k ? 0 : result;
}

/** Over every choice of k of the counts: the sum of their products. */
export function sumOfProducts(counts: readonly number[], k: number): number {
  // sums[j] holds the answer for j of the counts seen so far.
  const sums = [1, ...Array<number>(k).fill(0)];
  for (const count of counts) {
    for (let j = k; j > 0; j--) sums[j] = (sums[j] ?? 0) + (sums[j - 1] ?? 0) * count;
  }
  return sums[k] ?? 0;
}

/** In how many ways one value can be taken from each row so that all of them differ. */
export function differentPicks(rows: readonly (readonly unknown[])[]): number {
  // ways[rowsServed] holds the ways in which the values seen so far serve that set of rows, written as bits.
  const ways = Array<number>(1 << rows.length).fill(0);
  ways[0] = 1;
  for (const value of new Set(rows.flat())) {
    const before = [...ways];
    rows.forEach((row, index) => {
      if (!row.includes(value)) return;
      before.forEach((count, served) => {
        if (!(served & (1 << index))) ways[served | (1 << index)] = (ways[served | (1 << index)] ?? 0) + count;
      });
    });
  }
  return ways[ways.length - 1] ?? 0;
}

/** That many different things, drawn uniformly; they keep their order. */
export function drawSome<T>(things: readonly T[], count: number): T[] {
  const places = new Set<number>();
  const wanted = Math.min(count, things.length);
  while (places.size < wanted) places.add(Math.floor(Math.random() * things.length));
  return things.filter((_, place) => places.has(place));
}
