/*
 * Holds the data of the home tab and loads it from the server. Lists that are the same for
 * everybody go through once, which asks until an answer has arrived and then leaves it alone; the
 * user's recent games are asked for at each focus and emptied by forgetUser. Game lists are kept
 * by category, and the category is derived from the selected tab, so the tab must be set before
 * its list is loaded. Whatever is written after an await goes through runInAction, because the
 * action around the call has ended by then.
 */
import { makeAutoObservable, observableRef, observableShallow, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { latest } from '@/app/lib/latest';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { isOn } from '@/app/lib/records';
import { sharedLoad } from '@/app/lib/sharedLoad';
import { userBound } from '@/app/lib/userBound';
import { cacheConfig } from '@/app/net/cachePolicies';
import { post } from '@/app/net/httpClient';
import { channel, siteType } from '@/app/net/siteNames';
import { auth } from '@/app/session/auth';
import type { Activity, GameEntry, GamePlatform, IndexTab, MarqueeNotice, WinningNotice } from '../records';
import { latestWinners, type RecommendedLists, recommendedEntries, withSeeAll } from './gameLists';

type LoadState = 'waiting' | 'failed' | 'arrived';
type Once = 'banners' | 'indexTabs' | 'platforms' | 'notifications' | 'rewards';

/** What the home tab shows. Nearly all of it is the same for everybody. */
export class HomeStore {
  /** The lists of these two tabs belong to no category of the server. */
  readonly defSportId = 999;
  /**
   * Used as keys of games beside the server's own category numbers, so neither may coincide with
   * one of those. 0 is taken as well, by the recommended entries.
   */
  readonly defLotteryId = 998;

  /** These a run needs once: each is asked for until it has arrived. */
  readonly loads: Record<Once, LoadState> = {
    banners: 'waiting',
    indexTabs: 'waiting',
    platforms: 'waiting',
    notifications: 'waiting',
    rewards: 'waiting',
  };
  banners: Activity[] = [];
  indexTabs: IndexTab[] = [];
  /** The categories whose tabs show platforms first. */
  showPlatform: number[] = [];
  platforms: GamePlatform[] = [];
  notifications: MarqueeNotice[] = [];
  /** The winners, newest first. */
  rewards: WinningNotice[] = [];

  /** Every new home tab greets with the popups while this is below 0. */
  oncePopup = -1;

  /** The user's own, the latest first. */
  recents: GameEntry[] = [];
  /**
   * Kept apart from loads, since recents are fetched again and again and go back to waiting when
   * the user is forgotten.
   */
  recentsState: LoadState = 'waiting';

  /** The tab that was tapped; until then the recommended entries show. */
  selectedTab: IndexTab | undefined = undefined;
  /** By category. The old list stays until a new one has come. */
  games = new Map<number, GameEntry[]>();
  /**
   * Tells a list that is on its way from one that failed; games alone only knows that a list is
   * there.
   */
  private readonly listStates = new Map<number, LoadState>();

  /**
   * Hands each request for recents a check that tells whether it is still the newest.
   */
  private readonly recentLoads = latest();

  constructor() {
    // With observableRef only a new array is noticed, so these lists must be replaced and never
    // changed in place. The map is shallow: setting a category is seen, a change within its list
    // is not.
    makeAutoObservable<this, 'recentLoads'>(
      this,
      {
        banners: observableRef,
        indexTabs: observableRef,
        showPlatform: observableRef,
        platforms: observableRef,
        notifications: observableRef,
        rewards: observableRef,
        recents: observableRef,
        selectedTab: observableRef,
        games: observableShallow,
        recentLoads: false,
      },
      { autoBind: true },
    );
    // Only the recents are the user's own; the other lists outlive a change of user.
    userBound(() => this.forgetUser());
  }

  loadBanners = this.once(
    'banners',
    () => post<Activity[]>('ACTIVITY', { siteType }),
    (banners) => {
      this.banners = banners;
    },
  );

  loadIndexTabs = this.once(
    'indexTabs',
    () => post<IndexTab[]>('GETINDEXTABS', undefined, cacheConfig.GET_INDEX_TABS),
    (tabs) => {
      // Taken from all the tabs, before the next line cuts the shown ones to seven. The ids are
      // turned into numbers because others compares them strictly with category.
      this.showPlatform = tabs.filter(({ isPlatform }) => isPlatform === 1).map((tab) => Number(tab.categoryId));
      this.indexTabs = tabs.slice(0, 7);
    },
  );

  loadPlatforms = this.once(
    'platforms',
    () => post<GamePlatform[]>('LISTBYCATEGORY', undefined, cacheConfig.LIST_BY_CATEGORY),
    (platforms) => {
      this.platforms = platforms;
    },
  );

  loadNotifications = this.once(
    'notifications',
    () => post<MarqueeNotice[]>('GETMARQUEENOTICE', { siteType }, cacheConfig.GET_MARQUEE_NOTICE),
    (notices) => {
      this.notifications = notices;
    },
  );

  /**
   * The answer's two lists are merged within the request, so a failure there also counts as a
   * failed load.
   */
  loadRewards = this.once(
    'rewards',
    async () => latestWinners(await post('GETLATESTWINNINGNOTICE', channel, cacheConfig.GET_LATEST_WINNING_NOTICE)),
    (winners) => {
      this.rewards = winners;
    },
  );

  /** The line that runs through the marquee. */
  get MarqueeMessege(): string {
    // Notices without an introduction are left out, so no double gap runs through the line.
    const texts = this.notifications.map(({ introduction }) => introduction).filter(Boolean);
    return texts.join(' '.repeat(9));
  }

  /** The category whose list shows. */
  get category(): number {
    // The name is looked at before the id: these two tabs get the made-up categories even if the
    // server sends an id. No tab, or one without a usable id, gives 0, the recommended entries.
    const { name, categoryId } = this.selectedTab ?? {};
    if (name === '彩票') return this.defLotteryId;
    if (name === '体育') return this.defSportId;
    return Number(categoryId) || 0;
  }

  get listLoading(): boolean {
    // True even before the first request, and never for a category whose old list is still there.
    // A failure without a list ends it, until another try sets the state to waiting.
    return !this.games.has(this.category) && this.listStates.get(this.category) !== 'failed';
  }

  /** The platforms of the games that show, on the tabs that show them first. */
  get others(): GamePlatform[] {
    if (!this.showPlatform.includes(this.category)) return [];
    // While the games haven't come the set is empty, and so is the result.
    const ids = new Set(this.games.get(this.category)?.map(({ platformId }) => platformId));
    return this.platforms.filter(({ id }) => ids.has(id));
  }

  /** Asks for whatever hasn't arrived yet. */
  async init(): Promise<void> {
    // A game list that is already there isn't asked for again here, unlike in selectTab. The
    // winners are skipped while the configuration doesn't ask for them, so init has to run again
    // once that changes.
    await Promise.all([
      this.loadIndexTabs(),
      this.games.has(this.category) ? undefined : this.loadGameList(this.category),
      this.loadBanners(),
      this.loadNotifications(),
      this.loadPlatforms(),
      isOn(auth.siteConfig.winningNotice) ? this.loadRewards() : undefined,
    ]);
  }

  /** The home tab shows, again or for the first time. */
  async foucsHome(): Promise<void> {
    await Promise.all([auth.isLogin ? this.loadRecents() : undefined, this.init()]);
  }

  /** No more popups in this run. */
  initPopupFn() {
    this.oncePopup = 1;
  }

  async loadRecents(): Promise<void> {
    const isLatest = this.recentLoads.start();
    const result = await outcomeOf(async () =>
      asList(await post<GameEntry[]>('GETRECENTS', channel, cacheConfig.GET_RECENTS)),
    );
    // An overtaken answer is dropped whole, with its state, so it can't cover newer recents or
    // bring back those of a former user.
    if (!isLatest()) return;
    runInAction(() => {
      // The server's a, b, c is kept as c, b, a. The copy matters because reverse works in place
      // and would turn the answer itself around. After a failure the old list stays.
      if (result.ok) this.recents = [...result.data].reverse();
      this.recentsState = result.ok ? 'arrived' : 'failed';
    });
  }

  async selectTab(tab: IndexTab): Promise<void> {
    // Has to come first, since category is computed from it. The list is asked for even if an old
    // one is there, which shows meanwhile.
    this.selectedTab = tab;
    await this.loadGameList(this.category);
  }

  async loadGameList(category: number): Promise<void> {
    // A second tap on the same tab doesn't send a second request. Other categories load side by
    // side, and each answer lands under its own key, so a late one can't show up on the wrong tab.
    if (this.listStates.get(category) === 'waiting') return;
    this.listStates.set(category, 'waiting');
    const result = await outcomeOf(() => this.fetchGameList(category));
    runInAction(() => {
      if (result.ok) this.games.set(category, result.data);
      this.listStates.set(category, result.ok ? 'arrived' : 'failed');
    });
  }

  private async fetchGameList(category: number): Promise<GameEntry[]> {
    // These three share one request and differ only in the part they take.
    if ([0, this.defLotteryId, this.defSportId].includes(category)) {
      const body = { siteType: 0, ...channel };
      const lists = await post<RecommendedLists>('GETRECOMMENDLOTTERY', body, cacheConfig.GET_RECOMMEND_LOTTERY);
      if (category === this.defSportId) return asList(lists?.sports);
      // Category 0 takes the mixed recommendations, 998 the digital list. Sixteen entries become
      // fifteen and the link, so the grid keeps its size.
      return withSeeAll(category ? asList(lists?.digital) : recommendedEntries(lists), category);
    }
    // Category 3 is asked for without an id, and it alone gets the link to all the others in this
    // branch.
    const body = { terminalType: 3, count: 16, hot: 1, categoryId: category === 3 ? undefined : category };
    const entries = asList(await post<GameEntry[]>('GETGAMESLIST', body, cacheConfig.GET_GAMES_LIST));
    return category === 3 ? withSeeAll(entries, category) : entries;
  }

  private forgetUser() {
    this.recents = [];
    this.recentsState = 'waiting';
    // Belongs to the reset: an answer still on its way would otherwise fill the emptied list
    // again.
    this.recentLoads.drop();
  }

  /**
   * Makes a loader out of a request and a way to keep its list. It runs in the field initializers,
   * before makeAutoObservable, and so reads this.loads only when called; a record taken here would
   * be the plain one that nobody observes.
   */
  private once<T>(name: Once, ask: () => Promise<T[] | undefined>, keep: (list: T[]) => void): () => Promise<Outcome> {
    const setState = (state: LoadState) => {
      this.loads[name] = state;
    };
    return sharedLoad(async () => {
      if (this.loads[name] === 'arrived') return;
      runInAction(() => setState('waiting'));
      try {
        const list = asList(await ask());
        // List and state change in one action, so no observer sees "arrived" with the old, empty
        // list.
        runInAction(() => {
          keep(list);
          setState('arrived');
        });
      } catch (error) {
        runInAction(() => setState('failed'));
        // Passed on, because a swallowed error would look to sharedLoad like a finished load.
        throw error;
      }
    });
  }
}

export const home = new HomeStore();
