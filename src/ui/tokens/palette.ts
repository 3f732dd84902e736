/** Named colours of the screens. */
export const Colors = {
  primary: '#ea241e',
  red: '#cc0000',
  red5: 'rgba(204, 0, 0, 0.05)',
  red10: 'rgba(204, 0, 0, 0.1)',
  white: '#ffffff',
  whiteTwo: '#f7f7f7',
  whiteThree: '#e7e7e7',
  lineProgressBar: '#eeeeee',
  paleGrey: '#f5f5f9',
  grapefruit: '#fc6363',
  red43: 'rgba(204, 0, 0, 0.43)',
  brownishGrey: '#666666',
  boringGreen: '#62ba5c',
  dustyOrange: '#ed7841',
  cherryRed: '#e90c14',
  mango: '#ff9e21',
  999: '#999999',
  background: '#f5f5f9',
  vipLightGold: '#ffd85a',
  vipDownGold: '#ffb02d',
  brownRed: '#872806',
  oldBorder: '#e5e5e5',
  borderDefault: '#ddd',
  niceBlue: '#0f6397',
  333: '#333333',
};

/** The three waves of the Mark Six numbers. */
export const markSixWaves = {
  red: [1, 2, 7, 8, 12, 13, 18, 19, 23, 24, 29, 30, 34, 35, 40, 45, 46],
  green: [5, 6, 11, 16, 17, 21, 22, 27, 28, 32, 33, 38, 39, 43, 44, 49],
  blue: [3, 4, 9, 10, 14, 15, 20, 25, 26, 31, 36, 37, 41, 42, 47, 48],
};

/** Colours of the waves, and of what is named after them. */
export const waveColours = { red: '#c00', green: '#12c231', blue: '#0e86e3' };

/** A colour a number, found as 7, "7" and "07" alike. */
export function coloursByNumber(groups: [colour: string, numbers: number[]][]): Record<string | number, string> {
  const table: Record<string, string> = {};
  for (const [colour, numbers] of groups) {
    for (const n of numbers) {
      table[n] = colour;
      table[String(n).padStart(2, '0')] = colour;
    }
  }
  return table;
}

/** Ball colour of a Mark Six label; what is no label has none. */
export const getSixNumColor = coloursByNumber([
  [waveColours.red, [0, ...markSixWaves.red]],
  [waveColours.green, markSixWaves.green],
  [waveColours.blue, markSixWaves.blue],
]);
