/*
 * Works out the numbers of an issue from a hash of the seed, the lottery and the issue number, so
 * a draw comes out the same each time it is asked for and need not be stored. The category decides
 * how many numbers there are and whether they may repeat. The other functions read such a draw,
 * relying on its layout, to derive the figures and winning seats shown with it.
 */
import { createHash } from 'node:crypto';
import { writtenTime } from '../time';
import type { Issue } from './issues';
import type { Lottery } from './lotteries';
import { elements, two } from './markSix';

/** The drawn numbers as texts, in drawing order. */
export type Draw = string[];

/** Numbers that any server with the same seed draws for this issue. */
export function drawNumbers(seed: string, lottery: Lottery, issue: Pick<Issue, 'no'>): Draw {
  // The 64 bytes are enough for 16 places of four bytes; a higher place would throw. The slashes
  // keep lottery 1 with issue 23 apart from lottery 12 with issue 3.
  const noise = createHash('sha512').update(`${seed}/${lottery.id}/${issue.no}`).digest();
  const chance = (place: number, below: number) => noise.readUInt32LE(place * 4) % below;
  const free = (count: number, from: number, to: number) =>
    Array.from({ length: count }, (_, place) => from + chance(place, to - from + 1));
  // Taken numbers leave the list, so none repeats and the range shrinks with each pick. count must
  // not exceed highest.
  const different = (count: number, highest: number) => {
    const rest = Array.from({ length: highest }, (_, index) => two(index + 1));
    return Array.from({ length: count }, (_, place) => rest.splice(chance(place, rest.length), 1)[0] as string);
  };

  switch (lottery.categoryId) {
    case 2:
      return free(3, 1, 6).map(String).sort();
    case 3:
      return different(5, 11);
    case 4:
      return free(3, 0, 9).map(String);
    case 5:
    case 9:
    case 11:
      return different(10, 10);
    case 6: {
      const digits = free(3, 0, 9);
      // 3, 5 and 9 become 3, 5, 9, 17, and figures reads the sum from index 3.
      return [...digits, sum(digits)].map(String);
    }
    case 7:
      // Place 6 is the first that the six numbers have not used.
      return [...different(6, 33).sort(), two(1 + chance(6, 16))];
    case 8:
      return different(7, 49);
    case 13:
      return different(5, 39);
    default:
      return free(5, 0, 9).map(String);
  }
}

export const sum = (numbers: readonly (string | number)[]) =>
  numbers.reduce<number>((total, one) => total + Number(one), 0);

/** A draw with the figures that clients show for its category. */
export function drawRow(lottery: Lottery, issue: Issue, draw: Draw) {
  return {
    lotteryId: lottery.id,
    issueNo: issue.no,
    prizeNumber: draw.join(','),
    prizeTime: writtenTime(issue.drawnAt),
    ...figures(lottery.categoryId, draw),
  };
}

export function figures(categoryId: number, draw: Draw) {
  const total = sum(draw);
  const span = () => Math.max(...draw.map(Number)) - Math.min(...draw.map(Number));
  const halves = (value: number, smallest: number) => ({
    size: value >= smallest ? 'big' : 'small',
    single: value % 2 ? 'odd' : 'even',
  });
  switch (categoryId) {
    case 1:
      // 23 splits the sums 0 to 45 evenly. The 总和 play passes the same bound.
      return { sum: total, ...halves(total, 23), douNiu: bull(draw) };
    case 2:
      return { sum: total, ...halves(total, 11) };
    case 3:
      return { sum: total, span: span() };
    case 4:
      return { sum: total, span: span(), shape: new Set(draw).size };
    case 5: {
      const gySum = sum(draw.slice(0, 2));
      return { gySum, ...halves(gySum, 12) };
    }
    case 6:
      // total would count the three digits twice.
      return { sum: Number(draw[3]), ...halves(Number(draw[3]), 14) };
    case 8: {
      const special = draw[6] as string;
      const wx = Object.keys(elements).find((name) => elements[name]?.includes(special));
      return { wx, speHead: special[0], speEnd: special[1] };
    }
    case 9:
    case 10:
      return { win: winningSeats(categoryId, draw) };
    case 11:
      // All ten cars would make 55 every time.
      return { sum: sum(draw.slice(0, 3)) };
    case 12:
      return { sum: total };
    default:
      return {};
  }
}

/** Three of the five digits make a multiple of ten; the other two are the points. */
function bull(draw: Draw): string {
  // Once three digits make a multiple of ten, the points equal the last digit of the whole sum, so
  // the first find will do: 2, 3, 5, 8, 9 gives 牛七. A pair ending in 0 gives 牛牛.
  for (let one = 0; one < 5; one++) {
    for (let other = one + 1; other < 5; other++) {
      const pair = Number(draw[one]) + Number(draw[other]);
      if ((sum(draw) - pair) % 10 === 0) return `牛${'牛一二三四五六七八九'[pair % 10]}`;
    }
  }
  return '无牛';
}

/** The bank and the seats that play against it, with their points: the last digit of the sum of their numbers. */
export function bullTable(categoryId: number, draw: Draw) {
  // In category 10, the draw 3, 8, 5, 1, 6 gives the bank 6 and the seats 1, 3, 6 and 7. Only 闲四
  // wins, since a tie goes to the bank.
  const bank = sum(draw.slice(0, 3)) % 10;
  const seats = ['闲一', '闲二', '闲三', '闲四', '闲五'].slice(0, categoryId === 9 ? 5 : 4).map((name, seat) => {
    const points = sum([draw[seat] as string, draw[(seat + 1) % draw.length] as string]) % 10;
    return { name, points, wins: points > bank };
  });
  return [{ name: '庄家', points: bank, wins: !seats.some(({ wins }) => wins) }, ...seats];
}

const winningSeats = (categoryId: number, draw: Draw) =>
  bullTable(categoryId, draw)
    .flatMap(({ name, wins }) => (wins ? name : []))
    .join(',');
