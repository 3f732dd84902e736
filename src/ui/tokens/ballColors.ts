import { coloursByNumber, markSixWaves } from './palette';
import { tColors } from './theme';

/** Mark Six ball colours by number, 1 to 49. */
export const ballWrapMatch = coloursByNumber([
  [tColors.primary, markSixWaves.red],
  ['#0e86e3', markSixWaves.blue],
  ['#38be4f', markSixWaves.green],
]);

/** Colours by wave, for the trend charts. */
export const sixMarkBallColor = { red: '#EC0909', blue: '#0E86E3', green: '#12C231' };

/** Colours of the PK10 numbers, 1 to 10. */
export const pkItemColor = coloursByNumber([
  ['#EF8C00', [1]],
  ['#006DE3', [2]],
  ['#918887', [3]],
  ['#e4B600', [4]],
  ['#5856D6', [5]],
  ['#00ACFF', [6]],
  ['#2DA05A', [7]],
  ['#ED0D00', [8]],
  ['#3D3137', [9]],
  ['#7BC500', [10]],
]);

const greySums = [0, 13, 14, 27];
const sumColours = [tColors.primary, '#38be4f', '#0e86e3'];

/** Colour of a PC egg sum, 0 to 27. */
export const lucky28BallWrapMatch: Record<string | number, string> = Object.fromEntries(
  Array.from({ length: 28 }, (_, sum) => [sum, greySums.includes(sum) ? '#a5a5a5' : (sumColours[sum % 3] ?? '')]),
);
