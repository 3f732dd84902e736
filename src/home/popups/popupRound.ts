import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { isOn, type PopupAdvert } from '@/app/lib/records';
import { DAY_MS } from '@/app/lib/serverTime';
import { FOREVER } from '@/app/net/cachePolicies';
import { CacheStorage } from '@/app/net/requestCache';
import type { Advertisement } from './advertisement';

/** The ids of the windows that were acknowledged and of the pages that were shown. */
const REVIEWED = 'NoticeClipings';
/** The day of the month on which the board was last closed. */
const CLOSED_ON = 'NoticeTimeout';

const cache = new CacheStorage();
const today = () => new Date().getDate();

async function markReviewed({ id }: PopupAdvert) {
  if (id !== undefined) await cache.push(REVIEWED, id, FOREVER);
}

/** One greeting: the windows one after another, then the board. It keeps its place while something else shows. */
export class PopupRound {
  /** Those that are still to come; the first one shows. */
  windows: PopupAdvert[] = [];
  /** The board's; none once it is closed, or while it stays away. */
  pages: PopupAdvert[] = [];
  currentPage = 0;

  /** The places of the pages that count as read. */
  private readonly seen = new Set<number>();

  constructor(private readonly advertisement: Advertisement) {
    makeAutoObservable<this, 'advertisement'>(
      this,
      { advertisement: false, windows: observableRef, pages: observableRef },
      { autoBind: true },
    );
  }

  get hasMore() {
    return this.windows.length + this.pages.length > 0;
  }

  get title() {
    return this.advertisement.noticeBoard.title ?? '';
  }

  get unreadCount() {
    return this.pages.filter((_page, place) => place !== this.currentPage && !this.seen.has(place)).length;
  }

  private get needTimeLock() {
    return !isOn(this.advertisement.noticeBoard.showCheck);
  }

  /** Leaves out what the player has dealt with before. */
  async prepare() {
    const { popup, noticeBoard } = this.advertisement;
    const [reviewed, closedOn] = await Promise.all([cache.get(REVIEWED), cache.get(CLOSED_ON)]);
    const isReviewed = ({ id }: PopupAdvert) =>
      typeof id === 'number' && Array.isArray(reviewed) && reviewed.includes(id);
    runInAction(() => {
      this.windows = popup.filter((window) => window.format && !isReviewed(window));
      this.pages = this.needTimeLock && closedOn === today() ? [] : noticeBoard.boards;
      for (const [place, page] of this.pages.entries()) if (isReviewed(page)) this.seen.add(place);
    });
  }

  /** It comes back with the next greeting. */
  closeWindow(window: PopupAdvert) {
    this.windows = this.windows.filter((other) => other !== window);
  }

  async acknowledge(window: PopupAdvert) {
    await markReviewed(window);
    this.closeWindow(window);
  }

  /** The board has come on screen. */
  boardShows() {
    if (!this.needTimeLock) void cache.remove(CLOSED_ON);
    this.show(this.currentPage);
  }

  turn(by: 1 | -1) {
    if (!this.pages[this.currentPage + by]) return;
    this.seen.add(this.currentPage);
    this.show(this.currentPage + by);
  }

  showUnread() {
    if (this.seen.has(this.currentPage)) this.show(this.pages.findIndex((_page, place) => !this.seen.has(place)));
    else this.turn(1);
  }

  closeBoard() {
    if (this.needTimeLock) cache.set(CLOSED_ON, today(), { asyncStorage: true, expired: DAY_MS });
    this.pages = [];
  }

  private show(place: number) {
    const page = this.pages[place];
    if (!page) return;
    this.currentPage = place;
    void markReviewed(page);
  }
}
