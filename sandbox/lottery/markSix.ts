/*
 * Gives the numbers 01 to 49 their colour, element and zodiac animal. Colours and elements are
 * fixed tables, while the animals move on with the zodiac year. A date passes through zodiacYear
 * first, and the resulting year decides which animal each number has.
 */
import { DAY, dateOf, startOfDate } from '../time';

export const two = (number: number) => String(number).padStart(2, '0');
export const numbers49 = Array.from({ length: 49 }, (_, index) => two(index + 1));

export const animals = [...'鼠牛虎兔龙蛇马羊猴鸡狗猪'];

export const elements: Record<string, string[]> = {
  金: ['02', '03', '10', '11', '24', '25', '32', '33', '40', '41'],
  木: ['06', '07', '14', '15', '22', '23', '36', '37', '44', '45'],
  水: ['12', '13', '20', '21', '28', '29', '42', '43'],
  火: ['01', '08', '09', '16', '17', '30', '31', '38', '39', '46', '47'],
  土: ['04', '05', '18', '19', '26', '27', '34', '35', '48', '49'],
};

const RED = [1, 2, 7, 8, 12, 13, 18, 19, 23, 24, 29, 30, 34, 35, 40, 45, 46];
const BLUE = [3, 4, 9, 10, 14, 15, 20, 25, 26, 31, 36, 37, 41, 42, 47, 48];
/**
 * Green has no list: it is what the other two leave over, such as 5 or 49.
 */
export const waveOf = (number: number) => (RED.includes(number) ? 'red' : BLUE.includes(number) ? 'blue' : 'green');
const colour = (number: number) => ({ red: '#cc0000', blue: '#0e86e3', green: '#38be4f' })[waveOf(number)];

const chineseDay = new Intl.DateTimeFormat('en-u-ca-chinese', {
  timeZone: 'Asia/Shanghai',
  month: 'numeric',
  day: 'numeric',
});

const newYears = new Map<number, string>();

function lunarNewYear(year: number): string {
  const known = newYears.get(year);
  if (known) return known;
  let time = startOfDate(`${year}-01-20`);
  // The lunar new year falls between 21 January and 20 February, so a walk from 20 January cannot
  // miss it. The result is kept per year to spare later calls the walk.
  while (chineseDay.format(time) !== '1/1') time += DAY;
  newYears.set(year, dateOf(time));
  return dateOf(time);
}

/** The zodiac year that a day falls in begins at the lunar new year. */
function zodiacYear(date: string): number {
  // Dates compare as strings because they are zero-padded: 2024-02-09 is before 2024-02-10 and so
  // still belongs to 2023.
  const year = Number(date.slice(0, 4));
  return date < lunarNewYear(year) ? year - 1 : year;
}

/** "01" is the year's own animal, "02" the one before it, and so on round. */
const animalOf = (number: number, year: number) => animals[(((year - 4 - (number - 1)) % 12) + 12) % 12] as string;

/**
 * On 2024-02-10 the number 1 gives (2024 - 4 - 0) % 12 = 4, which is 龙, and 2 gives 3, which is 兔.
 */
export const animalOn = (date: string, number: number) => animalOf(number, zodiacYear(date));

const symbols = (year: number) =>
  Object.fromEntries(
    numbers49.map((number) => [number, { color: colour(Number(number)), sx: animalOf(Number(number), year) }]),
  );

export function markSixConfig(date: string) {
  const year = zodiacYear(date);
  return { lunarNewYear: lunarNewYear(year), curYear: symbols(year), lastYear: symbols(year - 1) };
}

/** The numbers behind the zodiacs and elements on this day. */
export function markSixGroups(date: string) {
  const year = zodiacYear(date);
  // As 49 is four rounds of twelve and one more, the year's own animal gets five numbers and the
  // others four.
  const ofAnimal = (animal: string) => numbers49.filter((number) => animalOf(Number(number), year) === animal);
  return {
    sx: animals.map((label) => ({ label, numbers: ofAnimal(label) })),
    wx: Object.entries(elements).map(([label, numbers]) => ({ label, numbers })),
  };
}
