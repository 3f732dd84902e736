import { activity } from './activity/activityStore';
import { home } from './homeTab/homeStore';
import { notice } from './notice/noticeStore';

export const homeStores = { home, notice, activity };

type HomeStores = typeof homeStores;

declare module '@/app/lib/stores' {
  interface Stores extends HomeStores {}
}
