import { Colors as Tokens } from './designTokens';
import { Colors as Palette } from './palette';
import { tColors } from './theme';

/** What a text says by its colour. */
export const tones = {
  main: tColors.secondary,
  muted: tColors[666],
  /** Placeholders only: too pale for anything to be read. */
  faint: Palette[999],
  primary: tColors.primary,
  white: Palette.white,
  /** The way out of a question, and the line of the field in use. */
  cancel: '#449efc',
  progress: Palette.niceBlue,
  done: Tokens.GREEN_SPORT.DEEP_GREEN,
  notice: Palette.brownRed,
  /** Icons at rest, tabs not chosen. */
  quiet: tColors.tabInactiveTintColor,
} as const;

export type Tone = keyof typeof tones;

/** Surfaces and lines. */
export const surfaces = {
  page: Palette.background,
  card: Palette.white,
  pressed: Tokens.F3BG,
  line: Palette.oldBorder,
  fieldLine: Palette.borderDefault,
  arrow: '#b4b8c4',
  /** The marks in a field that empty or uncover it. */
  fieldMark: '#8a8a92',
  /** Where a picture or a text will be. */
  coming: '#eef0f4',
  /** Behind a red icon; opaque, so that it looks the same on every ground. */
  iconTint: '#fbeeee',
  noticeStrip: Tokens.CONTACT_ORAGE,
  primaryDisabled: 'rgba(204, 0, 0, .35)',
  betDisabled: '#eda6a6',
} as const;

/** Steps between things: screen edge and inside of a card 15, between blocks 10, icon to text 10. */
export const space = { tiny: 5, small: 10, regular: 15, medium: 20, large: 30 } as const;

export const corners = { tag: 4, small: 5, field: 6, card: 10 } as const;

/** The smallest thing that a finger hits for sure. */
export const TOUCH_TARGET = 44;

/** Under what scrolls on a tab: the lobby's button of the tab bar stands out over its end. */
export const SCROLL_END = 31;
