import { lazyScreen, type ScreenTable } from '@/app/navigation/screens';
import { HomeScreen } from './homeTab/HomeScreen';

export const homeScreens: ScreenTable = {
  // Every start leads here: it comes with the client, not after it.
  Home: HomeScreen,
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
