import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { latest } from '@/app/lib/latest';
import { type Outcome, outcomeOf, succeeded } from '@/app/lib/outcome';
import { PagedList } from '@/app/lib/pagedList';
import { userBound } from '@/app/lib/userBound';
import { cacheConfig } from '@/app/net/cachePolicies';
import { post } from '@/app/net/httpClient';
import type { GameCategory, GameEntry, GamePlatform, PlatformBalance } from '../records';

const PAGE_SIZE = 30;

export interface GamesQuery {
  platformId: number;
  /** All games of the platform when it is 0, empty or missing. */
  categoryId?: number | '';
  /** "gameCategory" when the category is the platform's own; else it is one of the home tab's. */
  dataType?: string;
  /** Asks the server whatever is stored. */
  force?: boolean;
}

/** A category in the filter of game orders. */
interface GameFilterCategory {
  id: number | 'all';
  newId: string;
  platformId: number | 'all';
  name: string;
}

/** The external platforms: their games, what the user has there, and the way into a game and back. */
class GamesStore {
  /** What the games screen shows. */
  readonly list = new PagedList<GameEntry, GamesQuery>(async ({ platformId, categoryId, dataType, force }, page) => {
    const isShowCategory = categoryId && !dataType;
    const body = { platformId, categoryId: categoryId || undefined, page, terminalType: 3, count: PAGE_SIZE };
    const policy = { ...cacheConfig.GET_GAMES_LIST, force };
    const rows = asList(await post<GameEntry[]>(isShowCategory ? 'GETGAMESLIST' : 'GETGAMELIST', body, policy));
    return { rows, isLast: rows.length < PAGE_SIZE };
  });
  /** The user's balance at the platform of the games screen. */
  platformData: PlatformBalance | undefined = undefined;
  /** A tap on that screen opens a game as a trial. */
  freetry = false;
  videoFilterCategory: GameFilterCategory[] = [];

  private readonly balances = latest();

  constructor() {
    makeAutoObservable<this, 'balances'>(
      this,
      { list: false, platformData: observableRef, videoFilterCategory: observableRef, balances: false },
      { autoBind: true },
    );
    userBound(() => this.forgetBalance());
  }

  toggleFreetry(isOn = !this.freetry) {
    this.freetry = isOn;
  }

  /** The games screen has closed. */
  reset() {
    this.freetry = false;
    this.list.clear();
    this.forgetBalance();
  }

  async refreshBalance(platformId: number): Promise<Outcome> {
    const isLatest = this.balances.start();
    return outcomeOf(async () => {
      const [balance] = asList(await post<PlatformBalance[]>('REFRESHBALANCE', { platformId }));
      runInAction(() => {
        if (isLatest()) this.platformData = balance;
      });
    });
  }

  /** Where a game is played. A player's money goes there with him. */
  fetchGameUrl(gameId: number, isTrial: boolean): Promise<Outcome<string>> {
    return outcomeOf(async () => {
      const key = isTrial ? 'GETFREEGAMEURL' : 'GETGAMEURL';
      const gameUrl = (await post<{ gameUrl?: string }>(key, { gameId, isMobile: 1 }))?.gameUrl;
      if (!gameUrl) throw new Error('the game has no address');
      return gameUrl;
    });
  }

  /** The builds of the client that can't turn the screen, by their bundle ids. */
  getUnsupportBundleId(): Promise<Outcome<string[]>> {
    return outcomeOf(async () => {
      const policy = { ...cacheConfig.UNSUPPORT_ROTATION, quiet: true };
      const ids = await post<string[] | string>('UNSUPPORTROTATION', undefined, policy);
      return [ids].flat().flatMap((id) => (typeof id === 'string' ? id.split(/[\s,;]+/) : []));
    });
  }

  /** Moves what lies with the games to one platform; 999 is the main account. The caller tells a failure. */
  autoSwitch(platformId: number): Promise<Outcome> {
    return outcomeOf(() => post<void>('AUTOSWITCHAMOUNT', { platformId }, { quiet: true }));
  }

  loadVideoTabs(): Promise<Outcome<GamePlatform[]>> {
    return outcomeOf(async () => asList(await post('GETGAMETAB', undefined, cacheConfig.GET_GAMETAB)));
  }

  loadVideoCategory(): Promise<Outcome<GamePlatform[]>> {
    return outcomeOf(async () => asList(await post('GETVIDEOCATEGORYS', undefined, cacheConfig.GET_VIDEO_CATEGORYS)));
  }

  loadVideoCategoryByPlatForm(platformId: number): Promise<Outcome<GameCategory[]>> {
    return outcomeOf(async () =>
      asList(await post('GETVIDEOCATEGORY', { platformId }, cacheConfig.GET_VIDEO_CATEGORY)),
    );
  }

  /** Every platform's categories, for the filter of game orders. One that doesn't answer is left out. */
  async loadGameCategory(): Promise<Outcome> {
    const platforms = await this.loadVideoCategory();
    if (!platforms.ok) return platforms;
    const lists = await Promise.all(platforms.data.map((platform) => this.filterCategories(platform)));
    runInAction(() => {
      this.videoFilterCategory = [{ id: 'all', newId: 'all', platformId: 'all', name: '全部' }, ...lists.flat()];
    });
    return succeeded();
  }

  private async filterCategories(platform: GamePlatform): Promise<GameFilterCategory[]> {
    const categories = await this.loadVideoCategoryByPlatForm(platform.id);
    if (!categories.ok) return [];
    return categories.data.map((category) => ({
      ...category,
      name: `${platform.name} - ${category.name}`,
      newId: `${category.platformId}-${category.id}`,
    }));
  }

  private forgetBalance() {
    this.platformData = undefined;
    this.balances.drop();
  }
}

export const games = new GamesStore();
