import type { ScreenTable } from '@/app/navigation/screens';

export const chatScreens: ScreenTable = {};
