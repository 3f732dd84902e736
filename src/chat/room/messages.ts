import { asText } from '@/app/lib/asRecord';
import { createUniqueIdForChat } from '@/app/lib/coreUtils';
import { auth } from '@/app/session/auth';
import { shownName } from '../names';
import { withFirstLeg } from '../orders/orderTexts';
import type { EnvelopeTip, FollowResult, LotteryOrder, SportOrder } from '../records';
import { type ChatEvent, EVENT, type Frame } from '../socket/events';

interface Sender {
  /** Masked. */
  name: string;
  realName: string;
  nickname: string;
  avatar: string;
}

type OrderContent =
  | { type: 'order'; orderType: 'digital'; orderInfo: LotteryOrder }
  | { type: 'order'; orderType: 'sports'; orderInfo: SportOrder }
  | { type: 'order'; orderType: 'follow'; orderInfo: FollowResult };

/** Lines that nobody has sent. */
type SystemContent = { type: 'envelope'; text: string } | { type: 'envelopeTips'; info: EnvelopeTip };

type BubbleContent =
  | { type: 'text'; text: string }
  | { type: 'image'; image: string }
  | { type: 'redPack'; redPack: string; packId: number }
  | OrderContent;

interface Entry {
  /** Of this entry in this room. */
  _id: string;
  /** Of the message, for the server too. */
  mId: string;
  /** Epoch milliseconds. */
  createdAt?: number;
  /** The viewer's own copy, until the server has relayed it. */
  isPreview?: boolean;
  msgInfo?: ChatEvent;
}

export type BubbleMessage = Entry & BubbleContent & { system?: false; user: Sender };
export type SystemMessage = Entry & SystemContent & { system: true };
export type ChatMessage = BubbleMessage | SystemMessage;

let entries = 0;

/** Many entries are made within one millisecond. */
export function entryId(): string {
  entries += 1;
  return `${createUniqueIdForChat(auth.user.userName)}-${entries}`;
}

/** A record of the server with its plain values alone, and its legs: whatever else it holds can't be shown. */
function plain<Record>(data: Frame): Record {
  const members = Object.entries(data).flatMap(([name, value]): [string, unknown][] => {
    if (name === 'betInfo' && Array.isArray(value)) return [[name, value.filter(Boolean).map(plain)]];
    return typeof value === 'object' ? [] : [[name, value]];
  });
  return Object.fromEntries(members) as Record;
}

function contentOf({ type, data, realName }: ChatEvent): BubbleContent | SystemContent | undefined {
  switch (type) {
    case EVENT.TEXT:
    case EVENT.MENTION:
    case EVENT.MENTION_OF_ALL:
      return { type: 'text', text: asText(typeof data === 'string' ? data : data.message) };
    case EVENT.IMAGE:
      return typeof data.url === 'string' ? { type: 'image', image: data.url } : undefined;
    case EVENT.ENVELOPE:
      return { type: 'redPack', redPack: asText(data.message), packId: data.id as number };
    case EVENT.SPORT_ORDER:
      return realName ? { type: 'order', orderType: 'sports', orderInfo: withFirstLeg(plain(data)) } : undefined;
    case EVENT.LOTTERY_ORDER:
      return { type: 'order', orderType: 'digital', orderInfo: plain(data) };
    case EVENT.FOLLOWED:
      return { type: 'order', orderType: 'follow', orderInfo: plain(data) };
    case EVENT.ENVELOPE_TAKEN:
      return { type: 'envelope', text: asText(data.message) };
    case EVENT.ENVELOPE_TIP:
      return { type: 'envelopeTips', info: plain(data) };
    default:
      return undefined;
  }
}

/** What an event puts into the list, if anything. Throws when it can't be read. */
export function messageOf(event: ChatEvent): ChatMessage | undefined {
  const content = contentOf(event);
  if (!content) return undefined;
  const entry = { _id: entryId(), mId: event.mId, createdAt: event.createdAt * 1000, msgInfo: event };
  if (content.type === 'envelope' || content.type === 'envelopeTips') return { ...entry, ...content, system: true };
  const { userName: name, realName, userPic: avatar } = event;
  const nickname = content.type === 'image' ? '' : event.nickname;
  return { ...entry, ...content, user: { name, realName, nickname, avatar } };
}

/** What the viewer sees of his own text or picture until its event comes. */
export function ownCopy(mId: string, content: BubbleContent): ChatMessage {
  const { userName = '', nickname = '', userPic: avatar = '' } = auth.user;
  const user = {
    name: shownName(userName),
    realName: userName,
    nickname: content.type === 'image' ? '' : nickname,
    avatar,
  };
  return { _id: entryId(), mId, isPreview: true, ...content, user };
}
