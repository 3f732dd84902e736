import type { ScreenTable } from '@/app/navigation/screens';

export const orderScreens: ScreenTable = {};
