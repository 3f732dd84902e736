import { SPORTS_PALETTE } from '@/sports/shared/palette';

export const { deepGreen, grassGreen, paleGrey, midGrey, lightGrey, cornerBlue, brightOrange } = SPORTS_PALETTE.Colors;
