/** One stake: the numbers that it names at the places of the draw, "" at a place that it leaves open. */
export type Stake = readonly string[];

/**
 * Writes out every single stake that an order's text stands for; undefined when the text isn't one of the play.
 * Clients count with formulas. This side counts one by one, so the two can't make the same mistake.
 */
export type Reader = (content: string, positions: readonly string[]) => Iterable<Stake> | undefined;

type Numbers = readonly string[];

export const upTo = (last: number, first = 1) => Array.from({ length: last - first + 1 }, (_, i) => String(i + first));
export const digits = upTo(9, 0);
export const PLACES = ['万位', '千位', '百位', '十位', '个位'];

/** The picks of each row, or undefined when a picker that shows these rows can't have made the text. */
function readRows(content: string, shown: readonly Numbers[]): string[][] | undefined {
  const rows = content.split('|').map((row) => (row === '_' ? [] : row.split(',')));
  const fits = (row: string[], index: number) => differ(row) && row.every((item) => shown[index]?.includes(item));
  return rows.length === shown.length && rows.every(fits) && rows.some((row) => row.length) ? rows : undefined;
}

const differ = (numbers: Numbers) => new Set(numbers).size === numbers.length;

/** Every choice of `size` among the items, in their order. */
function* choose<T>(items: readonly T[], size: number): Generator<T[]> {
  if (size === 0) yield [];
  for (let first = 0; size > 0 && first <= items.length - size; first++) {
    for (const rest of choose(items.slice(first + 1), size - 1)) yield [items[first] as T, ...rest];
  }
}

/** One pick from every row. */
function* oneOfEach([row, ...others]: readonly Numbers[]): Generator<string[]> {
  if (!row) return yield [];
  for (const pick of row) for (const rest of oneOfEach(others)) yield [pick, ...rest];
}

function put(numbers: Numbers, places: readonly number[]): Stake {
  const stake = Array<string>(Math.max(...places) + 1).fill('');
  for (const [index, place] of places.entries()) stake[place] = numbers[index] as string;
  return stake;
}

/**
 * A row of numbers for each place. A stake takes one pick from each of `size` rows: all of them unless said, or those
 * that have picks. With `unique` no number stands in a stake twice, be it alone or in a pair.
 */
export const rowsAt = (places: readonly number[], items: Numbers, size?: number | 'picked', unique?: boolean): Reader =>
  rowsOf(
    places,
    places.map(() => items),
    size,
    unique,
  );

export function rowsOf(
  places: readonly number[],
  shown: readonly Numbers[],
  size: number | 'picked' = places.length,
  unique = false,
): Reader {
  const repeats = (numbers: Numbers) =>
    numbers.some((one, i) => numbers.some((other, j) => i !== j && other.includes(one)));
  function* stakes(rows: string[][]) {
    const all = [...places.keys()];
    for (const some of size === 'picked' ? [all.filter((row) => rows[row]?.length)] : choose(all, size)) {
      const at = some.map((row) => places[row] as number);
      for (const numbers of oneOfEach(some.map((row) => rows[row] as string[]))) {
        if (!unique || !repeats(numbers)) yield put(numbers, at);
      }
    }
  }
  return (content) => {
    const rows = readRows(content, shown);
    return rows && stakes(rows);
  };
}

/** Each choice across the rows is a stake on all places, one on all but the first, and so on to the last place alone. */
export function withTails(places: readonly number[]): Reader {
  const whole = rowsAt(places, digits);
  function* stakes(all: Iterable<Stake>) {
    for (const stake of all) {
      for (const first of places) yield stake.map((number, place) => (place < first ? '' : number));
    }
  }
  return (content, positions) => {
    const all = whole(content, positions);
    return all && stakes(all);
  };
}

/** One row that names a property of the digits at these places, such as their sum. */
export function digitsWith(places: readonly number[], property: (numbers: Numbers) => number): Reader {
  const all = [...oneOfEach(places.map(() => digits))];
  const shown = [...new Set(all.map(property))].map(String);
  return (content) => {
    const picks = readRows(content, [shown])?.[0];
    return picks && all.filter((one) => picks.includes(String(property(one)))).map((one) => put(one, places));
  };
}

/**
 * Groups: numbers whose order in the draw doesn't matter. Each row gives `picks` different numbers, each of them
 * `times` times, and no two rows give the same one.
 */
export function groups(
  places: readonly number[],
  items: Numbers,
  ...shape: { times: number; picks: number }[]
): Reader {
  const repeat = (numbers: Numbers, times = 1) => numbers.flatMap((number) => Array<string>(times).fill(number));
  function* stakes([row, other]: string[][]) {
    for (const first of choose(row as string[], shape[0]?.picks ?? 0)) {
      const rest = (other ?? []).filter((number) => !first.includes(number));
      for (const second of choose(rest, shape[1]?.picks ?? 0)) {
        yield put([...repeat(first, shape[0]?.times), ...repeat(second, shape[1]?.times)], places);
      }
    }
  }
  return (content) => {
    const rows = readRows(
      content,
      shape.map(() => items),
    );
    return rows && stakes(rows);
  };
}

/** 组三: two numbers of one row, either of them doubled. */
export function pairs(places: readonly number[]): Reader {
  function* stakes(picks: string[]) {
    for (const [one = '', other = ''] of choose(picks, 2)) {
      yield put([one, one, other], places);
      yield put([one, other, other], places);
    }
  }
  return (content) => {
    const picks = readRows(content, [digits])?.[0];
    return picks && stakes(picks);
  };
}

/** 包胆: every group of digits, not all the same, that holds the picked one. */
export function groupsHolding(places: readonly number[]): Reader {
  const all = [...oneOfEach(places.map(() => digits))].filter(
    (numbers) => numbers.join() === [...numbers].sort().join() && new Set(numbers).size > 1,
  );
  return (content) =>
    digits.includes(content) ? all.filter((one) => one.includes(content)).map((one) => put(one, places)) : undefined;
}

interface Typed {
  /** The numbers are written in ascending order, since their order in the draw doesn't matter. */
  sorted?: boolean;
  /** How many different numbers a stake has; any unless said. */
  different?: readonly number[];
}

/** Stakes that were typed in, a number for each place run together. */
export function typed(places: readonly number[], items: Numbers, { sorted, different }: Typed = {}): Reader {
  const width = items[0]?.length ?? 1;
  const split = (text: string) => places.map((_, index) => text.slice(index * width, (index + 1) * width));
  const fits = (text: string) => {
    const numbers = split(text);
    return (
      text.length === places.length * width &&
      numbers.every((number) => items.includes(number)) &&
      (!different || different.includes(new Set(numbers).size)) &&
      (!sorted || numbers.sort().join('') === text)
    );
  };
  return (content) => {
    const texts = content.split(',');
    return differ(texts) && texts.every(fits) ? texts.map((text) => put(split(text), places)) : undefined;
  };
}

/** Any places: a stake on the first `size` places counts once for each choice of as many among the ticked positions. */
export function atPositions(size: number, read: Reader): Reader {
  function* stakes(all: Iterable<Stake>, places: number[]) {
    for (const stake of all) for (const some of choose(places, size)) yield put(stake, some);
  }
  return (content, positions) => {
    const all = read(content, positions);
    const places = [...PLACES.keys()].filter((place) => positions.includes(PLACES[place] as string));
    return all && places.length === positions.length ? stakes(all, places) : undefined;
  };
}

/** Every pick of the one row is a stake of its own. */
export const single = (items: Numbers): Reader => rowsAt([0], items);

/** The whole row is one stake; less than that is none. */
export const wholeRow =
  (items: Numbers): Reader =>
  (content) =>
    content === items.join(',') ? [items] : undefined;
