import { createUniqueIdForChat } from '@/app/lib/coreUtils';
import { auth } from '@/app/session/auth';
import { isAdminGroup } from '../names';
import type { HallRoleInfo } from '../records';

// What the client says on the chat socket. The members of a command stand in the order that the server knows.

export const ACT = {
  JOIN: '101',
  TEXT: '102',
  MENTION: '103',
  CLEAR: '107',
  IMAGE: '109',
  HEARTBEAT: '110',
  BROADCAST: '111',
  HISTORY: '112',
} as const;

export interface ChatCommand {
  act: (typeof ACT)[keyof typeof ACT];
  [member: string]: unknown;
}

/** Who speaks, and where. `subscribeName` is what the server has answered his join with. */
export interface Seat extends Pick<HallRoleInfo, 'group' | 'uvcId'> {
  hallId: number;
  subscribeName: string;
}

const freshId = () => createUniqueIdForChat(auth.user.userName);

export const heartbeatCommand: ChatCommand = { act: ACT.HEARTBEAT, data: 'heartBeat' };

export const joinCommand = ({ hallId }: Seat) => ({
  act: ACT.JOIN,
  siteName: auth.siteConfig.siteName,
  user: { userName: auth.user.userName },
  mId: freshId(),
  hallId,
});

export function textCommand({ group, uvcId, subscribeName }: Seat, message: string, mentioned: string[]) {
  const { userName, nickname = '', userPic = '' } = auth.user;
  const toAll = isAdminGroup(group) && /@全体成员|@all/.test(message);
  const act = toAll ? ACT.BROADCAST : mentioned.length > 0 ? ACT.MENTION : ACT.TEXT;
  return {
    act,
    mId: freshId(),
    group,
    userName,
    nickname,
    userPic,
    subscribeName,
    message,
    ...(act === ACT.MENTION && { atUserList: mentioned }),
    ...(uvcId ? { vipLevel: uvcId } : undefined),
  };
}

export const imageCommand = ({ group, subscribeName, hallId }: Seat, url: string) => ({
  act: ACT.IMAGE,
  mId: freshId(),
  group,
  subscribeName,
  url,
  userName: auth.user.userName,
  hallId,
});

/** Asks for what is older than `lastMid`; for the newest when that is empty. */
export const historyCommand = ({ subscribeName }: Seat, lastMid: string) => ({
  mId: freshId(),
  act: ACT.HISTORY,
  userName: auth.user.userName,
  subscribeName,
  lastMid,
});

export const clearCommand = () => ({
  act: ACT.CLEAR,
  type: 10,
  siteName: auth.siteConfig.siteName,
  action: { name: 'clearMessage', status: '1' },
});
