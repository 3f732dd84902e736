import { lazyScreen, type ScreenTable } from '@/app/navigation/screens';

declare module '@/app/navigation/routes' {
  interface Routes {
    HelpFeedBack: { title?: string } | undefined;
  }
}

export const lotteryScreens: ScreenTable = {
  HelpFeedBack: lazyScreen(() => import('./play/help/HelpFeedBackScreen'), 'HelpFeedBackScreen'),
};
