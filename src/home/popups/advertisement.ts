import { outcomeOf } from '@/app/lib/outcome';
import type { PopupAdvert, Switch } from '@/app/lib/records';
import { post } from '@/app/net/httpClient';
import { platformName } from '@/platform/platformName';

/** On the phone of whoever has closed the guide to the chat hall. */
export const HALL_GUIDE_MARK = '@showInterLobby';

/** What the platform greets with on the home tab. */
export interface Advertisement {
  popup: PopupAdvert[];
  /** Without `showCheck` a board that was closed stays away for the rest of the day. */
  noticeBoard: { title?: string; showCheck?: Switch; boards: PopupAdvert[] };
  appLock: PopupAdvert[];
}

/** Undefined when there is nothing to show, whatever the reason. */
export async function fetchAdvertisement(): Promise<Advertisement | undefined> {
  const reply = await outcomeOf(() =>
    post<Advertisement>('ADVERTISEMENT', { terminal: platformName, position: 'index' }),
  );
  if (!reply.ok || !reply.data) return undefined;
  const { popup, noticeBoard, appLock } = reply.data;
  const isWhole = [popup, noticeBoard?.boards, appLock].every(Array.isArray);
  return isWhole && popup.length + noticeBoard.boards.length > 0 ? reply.data : undefined;
}
