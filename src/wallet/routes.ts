import type { ScreenTable } from '@/app/navigation/screens';

export const walletScreens: ScreenTable = {};
