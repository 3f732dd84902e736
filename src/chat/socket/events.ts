import { asText, isRecord } from '@/app/lib/asRecord';
import { isOn, type Switch } from '@/app/lib/records';
import { shownName } from '../names';

// What the server says on the chat socket.

export const EVENT = {
  ACKNOWLEDGEMENT: 0,
  TEXT: 1,
  JOINED: 2,
  MENTION: 3,
  ENVELOPE: 4,
  SPORT_ORDER: 5,
  LOTTERY_ORDER: 6,
  ENVELOPE_TAKEN: 7,
  IMAGE: 8,
  ROLE: 10,
  MENTION_OF_ALL: 11,
  HISTORY: 12,
  FOLLOWED: 14,
  DELETION: 15,
  ENVELOPE_TIP: 16,
} as const;

/** As it comes: nothing in it can be relied on. */
export type Frame = Record<string, unknown>;

/** A frame made ready for the room. What it lacks is the empty text. */
export interface ChatEvent {
  type: number;
  mId: string;
  /** The sender's login name, and its masked form. */
  realName: string;
  userName: string;
  nickname: string;
  userPic: string;
  isAdmin: boolean;
  /** Epoch seconds; 0 when the server hasn't said. */
  createdAt: number;
  group: string;
  vipLevel: string;
  data: Frame;
}

const isFrame = (value: unknown): value is Frame => isRecord(value);

export function prepared(frame: unknown): ChatEvent {
  if (!isFrame(frame)) throw new Error('an event is no record');
  const realName = asText(frame.userName);
  return {
    type: frame.type as number,
    mId: asText(frame.mId),
    realName,
    userName: shownName(realName),
    nickname: asText(frame.nickname),
    userPic: asText(frame.userPic),
    isAdmin: isOn(frame.isAdmin as Switch),
    createdAt: Number(frame.createdTime) || 0,
    group: asText(frame.group),
    vipLevel: asText(frame.vipLevel),
    data: frame.data as Frame,
  };
}

const NEED_A_SENDER: unknown[] = [
  EVENT.TEXT,
  EVENT.JOINED,
  EVENT.ENVELOPE,
  EVENT.SPORT_ORDER,
  EVENT.LOTTERY_ORDER,
  EVENT.IMAGE,
];

type Intake =
  | { kind: 'event'; event: ChatEvent }
  | { kind: 'batch'; entries: unknown[] }
  | { kind: 'nameless'; type: unknown }
  | { kind: 'nothing' };

/** What has come on the socket. Throws when it can't be read. */
export function intake(payload: unknown): Intake {
  const frame: unknown = JSON.parse(asText(payload));
  if (!isFrame(frame)) throw new Error('a frame is no record');
  const { type, userName, data, historyMessage } = frame;
  if (NEED_A_SENDER.includes(type) && !userName) return { kind: 'nameless', type };
  if (type === EVENT.HISTORY && Array.isArray(historyMessage)) return { kind: 'batch', entries: historyMessage };
  if (type === EVENT.MENTION_OF_ALL || typeof data === 'object') return { kind: 'event', event: prepared(frame) };
  return { kind: 'nothing' };
}
