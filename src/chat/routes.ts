import { lazyScreen, type ScreenTable } from '@/app/navigation/screens';
import type { MemberListKind } from './admin/hallMembers';
import type { Person } from './records';

export const chatScreens: ScreenTable = {
  ChatLobby: lazyScreen(() => import('./halls/ChatLobbyScreen'), 'ChatLobbyScreen'),
  InteractionLobby: lazyScreen(() => import('./room/InteractionLobbyScreen'), 'InteractionLobbyScreen'),
  InteractiveHallSetting: lazyScreen(() => import('./admin/HallSettingScreen'), 'HallSettingScreen'),
  InteractiveHallMember: lazyScreen(() => import('./admin/HallMemberScreen'), 'HallMemberScreen'),
  InteractiveHallAnnounce: lazyScreen(() => import('./admin/HallAnnounceScreen'), 'HallAnnounceScreen'),
  OrderShare: lazyScreen(() => import('./orders/OrderShareScreen'), 'OrderShareScreen'),
  WalletRecord: lazyScreen(() => import('./envelopes/WalletRecordScreen'), 'WalletRecordScreen'),
};

declare module '@/app/navigation/routes' {
  interface Routes {
    ChatLobby: undefined;
    /** `id` is the hall's. Without it the route leads back to the room that is open. */
    InteractionLobby: { id: number } | undefined;
    InteractiveHallSetting: undefined;
    InteractiveHallMember: { from: MemberListKind };
    InteractiveHallAnnounce: undefined;
    OrderShare: { hallId: number };
    /** An envelope, its sender, and the viewer's share of it. */
    WalletRecord: { id: number; amount?: number | string } & Person;
  }
}
