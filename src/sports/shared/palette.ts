import { Colors as Tokens } from '@/ui/tokens/designTokens';
import { Colors as Palette } from '@/ui/tokens/palette';

const { DEEP_GREEN, KERMIT_GREEN, SHAMROCK } = Tokens.GREEN_SPORT;

/** The colours of the sports sections. */
export const SPORTS_PALETTE = {
  Colors: {
    red: Palette.red,
    brightOrange: '#fa6400',
    paleGrey: Palette.paleGrey,
    cornerBlue: Palette.niceBlue,
    brownGrey: 'rgba(139, 139, 139, 0.1)',
    grey: Palette[999],
    black: Palette[333],
    transparent: 'transparent',
    deepGreen: DEEP_GREEN,
    grassGreen: KERMIT_GREEN,
    emeraldGreen: SHAMROCK,
    veryLightPink: Palette.whiteThree,
    brownishGrey: Palette.brownishGrey,
    lightGrey: '#e8eae8',
    midGrey: '#e8e8e8',
    shamrock: SHAMROCK,
    lightPeriWinkle: '#d5dde9',
    checkboxTitleOtherBlue: '#0090ff',
  },
  fontWeights: { light: '300', normal: 'normal', bold: '600' },
} as const;
