import { makeAutoObservable } from 'mobx';
import type { Outcome } from '@/app/lib/outcome';
import { wholeList } from '@/app/lib/pagedList';
import { post } from '@/app/net/httpClient';

export interface NewsItem {
  title: string;
  /** HTML. */
  content?: string;
  /** As it is shown. */
  createtime: string;
}

/** The site's notices, in the order of the server. */
class NoticeStore {
  readonly list = wholeList(async () => (await post<{ result?: NewsItem[] }>('NEWSLIST'))?.result);

  constructor() {
    makeAutoObservable(this, { list: false }, { autoBind: true });
  }

  get messages(): NewsItem[] {
    return this.list.rows;
  }

  noticeList(): Promise<Outcome> {
    return this.list.refresh();
  }
}

export const notice = new NoticeStore();
