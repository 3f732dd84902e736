/*
 * Builds four tables of ready-made styles: arrangement, boxes with their grounds and borders,
 * text, and margins and paddings. `Layout` is written out; the other three are largely generated,
 * with the numbers and colours read out of the atom names themselves. An atom's name is therefore
 * its definition: renaming one changes its style, and a new one needs its length among the design
 * tokens and its colour in `inks`. Lengths are turned into points while the module loads and don't
 * follow a later change of the window.
 */
import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { isIOS } from '@/platform/platformName';
import { Colors, FontSize, MetricsSizes, Sizes, widthPercentToPoints } from './designTokens';

/**
 * Small named styles ("atoms") that a screen puts together: `[Layout.fill, Gutters.xsHMargin]`. Most are made by rules.
 * No screen uses them today.
 */
type Atoms<Style> = Record<string, Style>;

/**
 * Looks up the key `size…` directly, so a half has to be given as it is spelled there: '7Point5',
 * not 7.5. A length without a key becomes 0, which is what gives `br0` and `topBr0` their square
 * corners.
 */
const points = (length: number | string) => widthPercentToPoints(Sizes[`size${length}`] ?? '0%');
/**
 * Makes one style for each name in a list. The names must be parted by exactly one space, since a
 * second one would add an atom with an empty name.
 */
const atoms = <Style>(names: string, make: (name: string) => Style): Atoms<Style> =>
  Object.fromEntries(names.split(' ').map((name) => [name, make(name)]));
/** The first number in a name. */
const numberIn = (name: string) => Number(/\d+/.exec(name)?.[0]);

/** V and H in the names don't follow the axis: the styles say what they do. */
export const Layout = StyleSheet.create({
  column: { flexDirection: 'column' },
  columnReverse: { flexDirection: 'column-reverse' },
  colCenter: { flexDirection: 'column', alignItems: 'center', justifyContent: 'center' },
  colVCenter: { flexDirection: 'column', alignItems: 'center' },
  colHCenter: { flexDirection: 'column', justifyContent: 'center' },
  row: { flexDirection: 'row' },
  rowReverse: { flexDirection: 'row-reverse' },
  rowCenter: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  rowVCenter: { flexDirection: 'row', justifyContent: 'center' },
  rowHCenter: { flexDirection: 'row', alignItems: 'center' },
  rowHBetween: { flexDirection: 'row', justifyContent: 'space-between' },
  center: { alignItems: 'center', justifyContent: 'center' },
  alignItemsCenter: { alignItems: 'center' },
  alignItemsStart: { alignItems: 'flex-start' },
  alignItemsEnd: { alignItems: 'flex-end' },
  alignItemsStretch: { alignItems: 'stretch' },
  justifyContentCenter: { justifyContent: 'center' },
  justifyContentAround: { justifyContent: 'space-around' },
  justifyContentBetween: { justifyContent: 'space-between' },
  justifyContentStart: { justifyContent: 'flex-start' },
  justifyContentEnd: { justifyContent: 'flex-end' },
  scrollSpaceAround: { flexGrow: 1, justifyContent: 'space-around' },
  scrollSpaceBetween: { flexGrow: 1, justifyContent: 'space-between' },
  selfStretch: { alignSelf: 'stretch' },
  selfEnd: { alignSelf: 'flex-end' },
  wrap: { flexWrap: 'wrap' },
  autoBasis: { flexBasis: 'auto' },
  grow: { flexGrow: 1 },
  shrink: { flexShrink: 1 },
  fill: { flex: 1 },
  fullSize: { width: '100%', height: '100%' },
  fullWidth: { width: '100%' },
  fullHeight: { height: '100%' },
  mirror: { transform: [{ scaleX: -1 }] },
  rotate90: { transform: [{ rotate: '90deg' }] },
  rotate180: { transform: [{ rotate: '180deg' }] },
  rotate90Inverse: { transform: [{ rotate: '-90deg' }] },
  toBottom: { marginTop: 'auto' },
  relative: { position: 'relative' },
  absolute: { position: 'absolute' },
});

/**
 * The keys become atom names in `Common`. The values come from the colour table of the design
 * tokens, where `primary` is a green and `PRIMARY` a red.
 */
const grounds = {
  backgroundNormal: Colors.BACKGROUND,
  backgroundLightGreen: Colors.GREEN_SPORT.LIGHT_GREEN,
  backgroundWhite: Colors.WHITE,
  backgroundPrimaryOpacityPoint7: 'rgba(255,255,255,0.7)',
  backgroundReset: Colors.transparent,
  backgroundGreen: Colors.primary,
  backgroundF3: Colors.buttonGrey,
  backgroundWhiteTwo: Colors.WHITE_TWO,
  backgroundOrange: Colors.ORANGE,
  backgroundError: Colors.error,
  backgroundEEE: Colors.LINE_PROGRESSBAR,
};

/**
 * Height is scaled by the window's width as well, which keeps the proportions: `box(136, 30)` is
 * about 272 by 60 on a window 750 wide. With one argument the box is square.
 */
const box = (width: number, height = width): ViewStyle => ({ width: points(width), height: points(height) });

/**
 * Names with a number in them take it as a length on the 375-point screen: `w75` is 20% of the
 * window width, 78 points on one 390 wide. A width of 375 thus fills the window. Border widths and
 * the radius of `imageCircle` are plain points and don't scale. Should a name occur twice, the
 * later entry wins.
 */
export const Common: Atoms<ViewStyle> = StyleSheet.create<Atoms<ViewStyle>>({
  ...Object.fromEntries(Object.entries(grounds).map(([name, backgroundColor]) => [name, { backgroundColor }])),
  ...atoms('borderPrimary borderColorPrimary', () => ({ borderWidth: 1, borderColor: Colors.primary })),
  borderColorDDD: { borderWidth: 1, borderColor: Colors.BORDER_DEFAULT },
  borderBcolorddd: { borderBottomWidth: 1, borderBottomColor: Colors.BORDER_DEFAULT },
  borderTcolorddd: { borderTopWidth: 1, borderTopColor: Colors.BORDER_DEFAULT },
  viewSeparator: { borderTopWidth: 1, borderTopColor: Colors.OLD_BORDER },
  ...atoms(
    'image6 image10 image12 image14 image15 image18 image20 image24 image25 image28 image30 image40 image42 image44 image46 image50 image52 image56 image60 image160',
    (name) => box(numberIn(name)),
  ),
  image136_30: box(136, 30),
  image136_40: box(136, 40),
  imageH135WFULL: box(375, 135),
  imageH175WFULL: box(375, 175),
  w52h44: box(52, 44),
  w64h67: box(64, 67),
  w54h36: box(54, 36),
  ...atoms(
    'w52 w63 w64 w72 w75 w100 w102 w106 w110 w122 w129 w139 w146 w152 w162 w182 w250 w277 w335 w355',
    (name) => ({ width: points(numberIn(name)) }),
  ),
  ...atoms('h20 h25 h28 h30 h40 h44', (name) => ({ height: points(numberIn(name)) })),
  ...atoms('br0 br2 br4 br6 br8 br10 br12 br14 br20 br22 br40', (name) => ({ borderRadius: points(numberIn(name)) })),
  ...atoms('topBr0 topBr4 topBr8', (name) => ({
    borderTopLeftRadius: points(numberIn(name)),
    borderTopRightRadius: points(numberIn(name)),
  })),
  ...atoms('bottomBr4 bottomBr8 bottomBr10 bottomBr12', (name) => ({
    borderBottomLeftRadius: points(numberIn(name)),
    borderBottomRightRadius: points(numberIn(name)),
  })),
  imageCircle: { borderRadius: 100 },
  z1: { zIndex: 1 },
});

/**
 * Keyed by what follows "color" in the name of a font atom. Case counts here: `Primary` is the
 * green, `PRIMARY` the red. An ending without an entry leaves the atom's colour undefined.
 */
const inks: Record<string, string> = {
  333: Colors[333],
  666: Colors[666],
  999: Colors[999],
  FFF: Colors.WHITE,
  Error: Colors.error,
  Primary: Colors.primary,
  GreenPrimary: Colors.primary,
  PRIMARY: Colors.PRIMARY,
  PrimaryRed: Colors.PRIMARY,
  RED: Colors.RED,
  ORANGE_f9803a: Colors.ORANGE_f9803a,
  Orange: Colors.ORANGE,
  LINK: Colors.LINK_BLUE2,
};

/** There is no font step 34: its atoms take 35. */
const fontSize = (size: number) => FontSize[(size === 34 ? 35 : size) as keyof typeof FontSize];

/**
 * Each generated name is read in two parts: `size14colorORANGE_f9803a` takes its size from the
 * first number, 14, so the digits in the colour do no harm, and its ink from the part after
 * "color". The split ignores case because some names spell it "Color", as `size12ColorError` does.
 */
export const Fonts: Atoms<TextStyle> = StyleSheet.create<Atoms<TextStyle>>({
  fbt: { backgroundColor: 'transparent' },
  fw600: { fontWeight: isIOS ? '600' : 'bold' },
  textCenter: { textAlign: 'center' },
  textJustify: { textAlign: 'justify' },
  textLeft: { textAlign: 'left' },
  textRight: { textAlign: 'right' },
  size14: { fontSize: FontSize[14] },
  ...atoms(
    'size12color333 size12color666 size12color999 size12colorFFF size12ColorError size12colorPrimary size13ColorFFF size13color333 size13color666 size13color999 size13colorPrimary size14color333 size14colorRED size14colorFFF size14color666 size14color999 size14colorPrimary size14colorORANGE_f9803a size14colorLINK size15colorFFF size15color333 size15color666 size15color999 size15colorPRIMARY size16color333 size16color666 size16color999 size16colorGreenPrimary size16colorORANGE_f9803a size18colorFFF size18color333 size18colorPrimary size20color333 size22colorOrange size22color333 size24color333 size24colorPrimaryRed size24colorORANGE_f9803a size24color999 size30color333 size34color333 size34colorPRIMARY size34colorORANGE_f9803a',
    (name) => ({ fontSize: fontSize(numberIn(name)), color: inks[name.split(/color/i)[1] ?? ''] }),
  ),
});

/**
 * The letter in an atom's name, and the ending it puts on the style property. The empty letter
 * stands for all four sides: `xsMargin` sets `margin`, `xsHMargin` sets `marginHorizontal`. Each
 * spacing gets 14 atoms, seven for margin and seven for padding, so one added to `MetricsSizes`
 * turns up here without further work.
 */
const sides = { B: 'Bottom', T: 'Top', R: 'Right', L: 'Left', V: 'Vertical', H: 'Horizontal', '': '' };

/** For every spacing of the design tokens: `xsBMargin` is a bottom margin of `xs`, `zPadding` a padding of 0. */
export const Gutters: Atoms<ViewStyle> = StyleSheet.create<Atoms<ViewStyle>>(
  Object.fromEntries(
    Object.entries(MetricsSizes).flatMap(([spacing, length]) =>
      ['Margin', 'Padding'].flatMap((kind) =>
        Object.entries(sides).map(([letter, side]) => [
          `${spacing}${letter}${kind}`,
          { [`${kind.toLowerCase()}${side}`]: length },
        ]),
      ),
    ),
  ),
);

export default { Layout, Common, Fonts, Gutters };
