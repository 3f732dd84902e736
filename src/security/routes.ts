import { lazyScreen, type ScreenTable } from '@/app/navigation/screens';

declare module '@/app/navigation/routes' {
  interface Routes {
    /** `source`: what sent the user here. */
    SetPasscode: { source?: string } | undefined;
  }
}

export const securityScreens: ScreenTable = {
  SetPasscode: lazyScreen(() => import('./SetPasscodeScreen'), 'SetPasscodeScreen'),
};
