import { runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { type Page, PagedList } from '@/app/lib/pagedList';
import type { UserRecord } from '@/app/lib/records';
import { sessionNumber, userBound } from '@/app/lib/userBound';
import { LateReply, post } from '@/app/net/httpClient';
import { mayBeBooked } from '@/app/net/mayBeBooked';
import { auth } from '@/app/session/auth';
import { type SentMessage, type SiteMessage, siteMessage } from './siteMessage';

const PAGE_SIZE = 10;

type MessageId = SiteMessage['messageId'];

/** The user's messages. It keeps his count of the unread ones in step with them. */
class InboxStore {
  readonly list = new PagedList<SiteMessage>((_query, page) =>
    this.afterChanges(() => (page === 1 ? this.query() : this.furtherMessages())),
  );

  private readonly deleting = new Map<MessageId, Promise<Outcome>>();
  /** Settles when every marking and deletion so far has. */
  private changes = Promise.resolve();

  constructor() {
    userBound(this.list.clear);
  }

  get messages() {
    return this.list.rows;
  }

  find = (messageId: MessageId) => this.messages.find((message) => message.messageId === messageId);

  /** The first page, and the count with it: new messages may have come. */
  refresh = (): Promise<Outcome> => {
    void outcomeOf(() => this.loadUnreadNumber());
    return this.list.refresh();
  };
  load = this.refresh;
  loadmore = () => this.list.loadMore();

  async query(page = 1, count = PAGE_SIZE): Promise<Page<SiteMessage>> {
    const reply = await post<{ result?: SentMessage[] }>('GETMESSAGELIST', { page, count });
    const rows = asList(reply?.result).map(siteMessage);
    return { rows, isLast: rows.length !== count };
  }

  markAsRead(messageId: MessageId) {
    if (this.find(messageId)?.isRead !== 'no') return;
    void this.change('GETMESSAGEINFO', messageId);
    this.list.change((rows) => rows.map((row) => (row.messageId === messageId ? { ...row, isRead: 'yes' } : row)));
    this.decrementUserUnreadNumber();
  }

  /** Asked twice for one message, it deletes once. */
  remove(messageId: MessageId): Promise<Outcome> {
    const deletion = this.deleting.get(messageId) ?? this.delete(messageId);
    this.deleting.set(messageId, deletion);
    return deletion;
  }

  decrementUserUnreadNumber() {
    const unread = Number(auth.user.messageNotReadNum);
    if (unread > 0) setUnreadNumber(unread - 1);
  }

  private async delete(messageId: MessageId): Promise<Outcome> {
    const result = await this.change('DELETEMESSAGEINFO', messageId);
    this.deleting.delete(messageId);
    if (result.ok) {
      if (this.find(messageId)?.isRead === 'no') this.decrementUserUnreadNumber();
      this.list.change((rows) => rows.filter((row) => row.messageId !== messageId));
      // A list that has become too short to scroll would never ask for the rest.
      if (this.messages.length < PAGE_SIZE) void this.loadmore();
    } else if (mayBeBooked(result.error) && this.find(messageId)) void this.refresh();
    return result;
  }

  private change(key: 'GETMESSAGEINFO' | 'DELETEMESSAGEINFO', messageId: MessageId): Promise<Outcome> {
    const change = outcomeOf(() => post<void>(key, { messageId }));
    this.changes = Promise.all([this.changes, change]).then(() => undefined);
    return change;
  }

  /** A reply that has crossed a change would undo it: it is asked for again. */
  private async afterChanges<T>(read: () => Promise<T>): Promise<T> {
    const { changes } = this;
    const session = sessionNumber();
    await changes;
    if (session !== sessionNumber()) throw new LateReply();
    const reply = await read();
    return changes === this.changes ? reply : this.afterChanges(read);
  }

  /**
   * Goes by the messages held, not by the pages asked for: after a deletion the same page has one more to give. New
   * messages push those held further back, so a page may also bring nothing new.
   */
  private async furtherMessages(): Promise<Page<SiteMessage>> {
    const first = Math.floor(this.messages.length / PAGE_SIZE) + 1;
    for (let page = first; ; page++) {
      const { rows, isLast } = await this.query(page);
      const fresh = rows.filter(({ messageId }) => !this.find(messageId));
      if (fresh.length > 0 || isLast || page === 2 * first) return { rows: fresh, isLast };
    }
  }

  private async loadUnreadNumber() {
    const user = await this.afterChanges(() => post<UserRecord>('GETUSERINFO', undefined, { quiet: true }));
    if (user?.messageNotReadNum !== undefined) setUnreadNumber(Number(user.messageNotReadNum));
  }
}

/** In place: the user stays the same record. */
const setUnreadNumber = (unread: number) =>
  runInAction(() => {
    auth.user.messageNotReadNum = unread;
  });

export const inbox = new InboxStore();
