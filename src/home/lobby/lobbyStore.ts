import { makeAutoObservable, observableRef, observableShallow, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { latest } from '@/app/lib/latest';
import { type Outcome, outcomeOf, succeeded } from '@/app/lib/outcome';
import { PagedList, wholeList } from '@/app/lib/pagedList';
import { cacheConfig } from '@/app/net/cachePolicies';
import { post } from '@/app/net/httpClient';
import { channel } from '@/app/net/siteNames';
import { getStorageItem, setStorageItem } from '@/app/net/storage';
import type { SportType } from '@/results/resultStore';
import { games } from '../games/gamesStore';
import type {
  DigitalCategory,
  GameCategory,
  GameEntry,
  GamePlatform,
  ListedLottery,
  LobbyTab,
  LotteryDisplayGroup,
  LotteryHallEntry,
} from '../records';
import { mergedTabs } from '../shared/mergedTabs';

const PAGE_SIZE = 50;
const HIDDEN_PLATFORM = 14;

/** The lotteries of one display category. */
interface DigitalSection {
  id: number;
  title: string;
  data: ListedLottery[];
}

/** What the site offers, by product. It is the same for everybody. */
export class LobbyStore {
  /** Every lottery with its open issue. */
  readonly hall = savedList<LotteryHallEntry>('@DIGITALGAMES', () => post('GET_DIGITAL_HALL', channel));
  private readonly hallCategories = wholeList<DigitalCategory>(() => post('GET_DIGITAL_CATEGORY_LIST', channel));
  readonly sports = savedList<SportType>('@SPORTGAMES', () => post('GET_SPORT_LIST'));
  readonly eSports = wholeList<SportType>(() => post('GET_ELECTRONIC_SPORT_LIST'));
  readonly digitalSectionData = wholeList(loadSections);
  /** The same lotteries with what is open and what isn't: asked for anew each time. */
  readonly groups = wholeList<LotteryDisplayGroup>(() =>
    post('GETLOTTERYLIST', channel, { ...cacheConfig.CATEGORY_LIST, force: true }),
  );
  readonly videoTabs = wholeList(loadPlatforms);
  /** By platform. */
  videoTabCategory = new Map<number, GameCategory[]>();
  /** The products as the server offers them, once it has answered. */
  usefulTabs: LobbyTab[] | undefined = undefined;

  private readonly videoGames = new Map<string, GamesOfCategory>();
  private readonly tabLoads = latest();

  constructor() {
    makeAutoObservable<this, 'hallCategories' | 'videoGames' | 'tabLoads'>(
      this,
      {
        hall: false,
        hallCategories: false,
        sports: false,
        eSports: false,
        digitalSectionData: false,
        groups: false,
        videoTabs: false,
        videoTabCategory: observableShallow,
        usefulTabs: observableRef,
        videoGames: false,
        tabLoads: false,
        gamesOf: false,
      },
      { autoBind: true },
    );
  }

  get digitalGames(): LotteryHallEntry[] {
    return this.hall.rows;
  }

  /** What the hall can be narrowed to. */
  get digitalCategoryList(): DigitalCategory[] {
    return [{ id: 'hot', name: '热门彩种' }, ...this.hallCategories.rows, { id: 'all', name: '全部彩种' }];
  }

  get sportGames(): SportType[] {
    return this.sports.rows;
  }

  get esportGames(): SportType[] {
    return this.eSports.rows;
  }

  loadDigitalGames(): Promise<Outcome> {
    return this.hall.refresh();
  }

  /** The hall with its categories. */
  async pullDigitalGames(): Promise<Outcome> {
    const [lotteries] = await Promise.all([this.hall.refresh(), this.hallCategories.refresh()]);
    return lotteries;
  }

  /** Brings one lottery of the hall up to date: its last draw, and the issue that is open now. */
  refreshHallEntry(id: number): Promise<Outcome> {
    return outcomeOf(async () => {
      const [fresh] = asList(await post<LotteryHallEntry[]>('GET_DIGITAL_HALL', { id, ...channel }, { quiet: true }));
      if (fresh) this.hall.change((rows) => rows.map((row) => (row.id === id ? fresh : row)));
    });
  }

  loadSportGames(isESport = false): Promise<Outcome> {
    return (isESport ? this.eSports : this.sports).refresh();
  }

  /** The products that the site offers, each over the caller's own record of it. */
  async queryTabs<Own extends { id: string }>(own: readonly Own[] = []) {
    const isLatest = this.tabLoads.start();
    const result = await outcomeOf(async () =>
      asList(await post<LobbyTab[]>('GETLOBBYTAB', channel, cacheConfig.GET_LOBBY_TAB)),
    );
    if (!result.ok) return result;
    runInAction(() => {
      if (isLatest()) this.usefulTabs = result.data;
    });
    return succeeded(mergedTabs(result.data, own));
  }

  /** The categories of a platform. Until they have come there is the one that holds all games. */
  categoriesOf(platformId: number): [GameCategory, ...GameCategory[]] {
    return [{ id: 0, name: '全部', platformId }, ...(this.videoTabCategory.get(platformId) ?? [])];
  }

  async loadCategoriesOf(platformId: number): Promise<void> {
    if (this.videoTabCategory.has(platformId)) return;
    const result = await games.loadVideoCategoryByPlatForm(platformId);
    if (!result.ok) return;
    runInAction(() => {
      this.videoTabCategory.set(platformId, result.data);
    });
  }

  /** The games of a category, to be opened by whoever shows them. They stay for the next visit. */
  gamesOf(category: GameCategory): GamesOfCategory {
    const key = `${category.platformId}-${category.id}`;
    const list = this.videoGames.get(key) ?? gamesOfCategory(category);
    this.videoGames.set(key, list);
    return list;
  }
}

type GamesOfCategory = ReturnType<typeof gamesOfCategory>;

function gamesOfCategory({ platformId, id, name }: GameCategory) {
  return new PagedList<GameEntry, { force: boolean } | undefined>(async (query, page) => {
    const body = { name, platformId, categoryId: id || undefined, terminalType: 3, page, count: PAGE_SIZE };
    const rows = asList(await post<GameEntry[]>('GETGAMELIST', body, { ...cacheConfig.GET_GAME_LIST, ...query }));
    return { rows, isLast: rows.length < PAGE_SIZE };
  });
}

/** The display categories that have lotteries listed under them, in the server's order. */
async function loadSections(): Promise<DigitalSection[]> {
  const [categories, groups, lotteries] = await Promise.all([
    post<{ id: number; name: string }[]>('CATEGORYLIST', channel, cacheConfig.CATEGORY_LIST).then(asList),
    post<LotteryDisplayGroup[]>('GETLOTTERYLIST', channel, cacheConfig.CATEGORY_LIST).then(asList),
    post<(ListedLottery & { displayId: number | string })[]>('LOTTERYLIST', channel, cacheConfig.LOTTERY_LIST).then(
      asList,
    ),
  ]);
  return categories
    .filter(({ id }) => groups.some(({ displayId }) => displayId === id))
    .map(({ id, name }) => ({
      id,
      title: name,
      data: lotteries.filter(({ displayId }) => Number(displayId) === Number(id)),
    }));
}

async function loadPlatforms(): Promise<GamePlatform[]> {
  const result = await games.loadVideoTabs();
  if (!result.ok) throw result.error;
  return result.data.filter(({ id }) => id !== HIDDEN_PLATFORM);
}

/** A list that the next start has at once, until it has been loaded anew. */
function savedList<Row>(key: string, load: () => Promise<Row[] | undefined>): PagedList<Row> {
  const list = wholeList(async () => {
    const rows = asList(await load());
    void setStorageItem(key, rows);
    return rows;
  });
  void getStorageItem<Row[]>(key).then((saved) => {
    if (list.rows.length === 0 && !list.isEmpty) list.change(() => saved);
  });
  return list;
}

export const lobby = new LobbyStore();
