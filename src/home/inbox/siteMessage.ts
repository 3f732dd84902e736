import { fromServerText } from '@/app/lib/serverTime';

/** A message as the server sends it. */
export interface SentMessage {
  messageId: number | string;
  title?: string;
  /** The answer to a feedback has up to three parts: the player's words, the answer, and its time in epoch seconds. */
  content?: string;
  /** Epoch milliseconds, or a date and time. */
  createTime?: number | string;
  isRead?: 'yes' | 'no';
}

/** What the site has written to one user. */
export interface SiteMessage extends SentMessage {
  /** It answers a feedback of his. */
  isReply: boolean;
  userReport: string;
  ownerResponse: string;
  /** Both in epoch milliseconds; missing where the server names none. */
  createdAt?: number;
  repliedAt?: number;
}

export function siteMessage(sent: SentMessage): SiteMessage {
  const [first = '', answer, seconds] = String(sent.content ?? '').split('!@#');
  const isReply = answer !== undefined;
  return {
    ...sent,
    isReply,
    userReport: isReply ? first : '',
    ownerResponse: answer ?? '',
    createdAt: instantOf(String(sent.createTime ?? '').trim()) || undefined,
    repliedAt: Number(seconds) * 1000 || undefined,
  };
}

function instantOf(time: string): number {
  if (/^\d*$/.test(time)) return Number(time);
  const hasZone = /:\d\d(\.\d+)?(Z|[+-]\d\d:?\d\d)$/.test(time);
  return hasZone ? Date.parse(time.replace(' ', 'T')) : fromServerText(time.replace('T', ' ').replaceAll('/', '-'));
}
