/*
 * Holds a colour table and turns lengths drawn for a 375-point wide screen into points for the
 * actual window. A length goes through three steps: `sizeKey` names it, `Sizes` gives its share of
 * the width as a percentage, and `widthPercentToPoints` multiplies that by the window width. The
 * named spacings and font sizes are worked out this way as the module loads, so the constants
 * above them have to be defined first.
 */
import { viewport } from '@/platform/viewport';

const GREEN_SPORT = {
  DEEP_GREEN: '#026b03',
  GRAY_GREEN: '#699706',
  KERMIT_GREEN: '#56a500',
  LIGHT_GREY: '#d5e9d5',
  WHITE: '#ffffff',
  NICE_BLUE: '#0f6397',
  RED: '#cc0000',
  SHAMROCK: '#00af4c',
  MARIGOLD: '#ffc000',
  PUMPKIN_ORANGE: '#ff8800',
  LIGHT_GREEN: '#ebf5eb',
};

/** A second colour table; like-named keys differ from those of the palette. */
export const Colors = {
  transparent: 'rgba(0,0,0,0)',
  OVERLAY: 'rgba(0, 0, 0, 0.3)',
  SKIP_BTN: 'rgba(0,0,0,0.6)',
  inputBackground: '#FFFFFF',
  shadow: 'rgb(0,0,0)',
  text: '#212529',
  primary: '#2cbd7f',
  primaryDisbabled: '#a8e2c9',
  buttonGrey: '#f3f3f3',
  success: '#28a745',
  error: '#f45400',
  RED: '#cc0000',
  PRIMARY: '#ea241e',
  AMOUNT_RED: '#ea241e',
  999: '#999999',
  666: '#666666',
  333: '#333333',
  BACKGROUND: '#f5f5f5',
  WHITE: '#ffffff',
  BORDER_DEFAULT: '#dddddd',
  CARD_TABBAR_BACKGROUND: '#fafafa',
  FILTER_BACKGROUND: '#f6faff',
  CONTACT_ORAGE: '#fdefe8',
  BROWNISH_GREY: '#666666',
  CHERRY_RED: '#e90c14',
  DUSTY_ORANGE: '#ed7841',
  WHITE_TWO: '#f7f7f7',
  F3BG: '#f3f3f3',
  WHITE_THREE: '#e7e7e7',
  LINE_PROGRESSBAR: '#eeeeee',
  VI_PLIGHT_GOLD: '#ffd85a',
  VI_PDOWN_GOLD: '#ffb02d',
  BROWN_RED: '#872806',
  OLD_BORDER: '#e5e5e5',
  ICON: '#cccccc',
  LINK_BLUE2: '#18a1f5',
  LINK_BLUE: '#3380df',
  NICE_BLUE: '#0f6397',
  DUSTY_ORANGE_POINT_1: 'rgba(237, 120, 65, .1)',
  ORANGE: '#f9803a',
  COIN: '#ff9e21',
  ORANGE_f9803a: '#f9803a',
  RED_5: 'rgba(204, 0, 0, 0.05)',
  GREEN_SPORT,
};

/**
 * Only lengths in this list get an entry in `Sizes`. One that is missing here comes out of
 * `points` as 0 without any error, so add it here before using it below.
 */
const lengths = [
  0.5, 1, 2, 2.5, 3, 4, 5, 6, 7.5, 8, 9, 10, 12, 12.5, 13, 14, 15, 16, 17, 17.5, 18, 20, 22, 22.5, 23.5, 24, 25, 26, 27,
  28, 30, 35, 36, 40, 41, 42, 43, 44, 45, 46, 48, 50, 52, 54, 55, 56, 60, 63, 64, 65, 66, 67, 70, 72, 75, 77.5, 80, 85,
  90, 92, 93, 100, 102, 106, 110, 115, 120, 122, 125, 129, 130, 135, 136, 139, 140, 146, 150, 152, 160, 162, 170, 175,
  180, 182, 185, 190, 193, 195, 200, 210, 220, 225, 250, 260, 272, 277, 287, 300, 320, 325, 330, 335, 345, 355, 375,
  475,
];

/**
 * 15 becomes `size15`, 7.5 becomes `size7Point5`, and 0.5 loses its leading zero and becomes
 * `sizePoint5`.
 */
const sizeKey = (length: number) => `size${String(length).replace('.5', 'Point5').replace(/^0P/, 'P')}`;

/** A length on the 375-point reference screen as a share of the window width: `size15` is "4%". */
export const Sizes: Record<string, string> = Object.fromEntries(
  lengths.map((length) => [sizeKey(length), `${Number(((length / 375) * 100).toFixed(3))}%`]),
);

/**
 * Read once at load: turning the phone or resizing the window later leaves every length made from
 * it as it was.
 */
const windowWidth = viewport().width;

/**
 * On a window 390 wide, "4%" gives 390 * 4 / 100 = 15.6.
 */
export const widthPercentToPoints = (percentage: string) => (windowWidth * Number.parseFloat(percentage)) / 100;

const points = (length: number) => widthPercentToPoints(Sizes[sizeKey(length)] ?? '0%');

/** Named spacings in layout points, in the order in which the style kit makes its atoms. */
export const MetricsSizes: Record<string, number> = {
  nxs: -points(10),
  nxxs: -points(5),
  z: 0,
  tiny: 5,
  small: 10,
  regular: 15,
  large: 30,
  xxxs1: points(1),
  xxxs2: points(2),
  xxxs: points(3),
  xxxs4: points(4),
  xxs: points(5),
  xxs6: points(6),
  xxs7: points(7.5),
  xxs8: points(8),
  xxs9: points(9),
  xs: points(10),
  xs12: points(12),
  xs14: points(14),
  xs16: points(16),
  xs2: points(12.5),
  s: points(15),
  s17: points(17),
  s18: points(18),
  m: points(20),
  s22: points(22.5),
  s23: points(23.5),
  l: points(24),
  l26: points(26),
  l27: points(27),
  xl: points(30),
  xxl: points(35),
  xxl2: points(40),
  xxl3: points(45),
  xxl4: points(50),
  xxl5: points(55),
  xxl6: points(60),
  xxl7: points(70),
  xxl8: points(80),
  s85: points(85),
  xxl9: points(90),
  s100: points(100),
  xxl10: points(110),
  x300: points(300),
  x130: points(130),
  x146: points(146),
  x475: points(475),
};

const fontSteps = [8, 10, 12, 13, 14, 15, 16, 18, 20, 22, 24, 30, 35, 40] as const;

/**
 * The numbered steps grow with the window width, while `small`, `regular` and `large` are fixed,
 * and are not the spacings of the same names in `MetricsSizes`.
 */
export const FontSize = {
  ...(Object.fromEntries(fontSteps.map((step) => [step, points(step)])) as Record<(typeof fontSteps)[number], number>),
  small: 16,
  regular: 20,
  large: 40,
};

export default { Colors, MetricsSizes, FontSize };
