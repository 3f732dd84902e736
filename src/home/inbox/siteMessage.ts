import { instantOf } from '@/app/lib/timeText';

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
    createdAt: instantOf(sent.createTime) || undefined,
    repliedAt: Number(seconds) * 1000 || undefined,
  };
}
