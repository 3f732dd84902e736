import { lazyScreen, type ScreenTable } from '@/app/navigation/screens';

export const homeScreens: ScreenTable = {
  Home: lazyScreen(() => import('./homeTab/HomeScreen'), 'HomeScreen'),
  Notice: lazyScreen(() => import('./notice/NoticeScreen'), 'NoticeScreen'),
  ActivityList: lazyScreen(() => import('./activity/ActivityListScreen'), 'ActivityListScreen'),
  ActivityDetail: lazyScreen(() => import('./activity/ActivityDetailScreen'), 'ActivityDetailScreen'),
};

declare module '@/app/navigation/routes' {
  interface Routes {
    Home: undefined;
    Notice: undefined;
    ActivityList: undefined;
    ActivityDetail: { activityId: number };
  }
}
