import { DAY_MS } from '@/app/lib/serverTime';

/** A lifetime without end. */
export const FOREVER = Number.POSITIVE_INFINITY;

/** How a reply may be reused. */
export interface CachePolicy {
  /** Look for a stored reply first, and store the new one. */
  cache?: boolean;
  /** Without it nothing is really stored. */
  asyncStorage?: boolean;
  /** Lifetime in ms, or `FOREVER`; ten minutes when missing. */
  expired?: number;
  /** The storage map; the general one when missing. */
  storageKey?: string;
  /** Ask the server whatever is stored. */
  force?: boolean;
  /** `get` gives the whole reply and stores nothing. */
  header?: boolean;
  /** No toast for a network failure or a plain message: for requests that nobody pressed a button for. */
  quiet?: boolean;
}

/** The storage maps. */
export const KEYS = {
  GENERAL_CACHE: 'CacheStorage',
  CLEAN_BEFORE_LOGIN: 'cleanBeforeLogin',
  MY_MISSION: 'myMission',
  OMBRIX_TOKEN: 'ombrixToken',
  NO_TOAST: 'NoToast',
  INTEREST_VISIBILITY: 'interestVisibility',
} as const;

/** Policies are shared: callers who need `force` pass a copy with it. */
export const cacheConfig = {
  GET_LOTTERY_CONFIG: { expired: 172_800_000 },
  GET_MARKSIX_CONFIG: { cache: true, asyncStorage: true, expired: DAY_MS },
  LOTTERY_CONFIG: { cache: true, asyncStorage: true, expired: 1_200_000 },
  HALL_CONFIG: { cache: true, asyncStorage: true, expired: 300_000 },
  HALL_ROLE_CONFIG: { cache: true, asyncStorage: true, expired: 300_000 },
  GET_HALL_CAROUSEL: { cache: true, asyncStorage: true, expired: 300_000 },
  GET_HALL_NOTICE: { cache: true, asyncStorage: true, expired: 300_000 },
  GET_USER_INFO: { cache: true, asyncStorage: true, expired: 120_000 },
  GET_USER_REBATE_CONFIG: {
    cache: true,
    asyncStorage: true,
    expired: 259_200_000,
    storageKey: KEYS.CLEAN_BEFORE_LOGIN,
  },
  GET_LATEST_WINNING_NOTICE: { cache: true, asyncStorage: true, expired: 3_600_000 },
  GET_MARQUEE_NOTICE: { cache: true, asyncStorage: true, expired: 1_200_000 },
  GET_INDEX_TABS: { cache: true, asyncStorage: true, expired: 1_800_000 },
  GET_GAMES_LIST: { cache: true, asyncStorage: true, expired: 1_800_000 },
  LIST_BY_CATEGORY: { cache: true, asyncStorage: true, expired: 1_800_000 },
  GET_RECOMMEND_LOTTERY: { cache: true, asyncStorage: true, expired: 1_800_000 },
  GET_RECENTS: { cache: true, asyncStorage: true, expired: 30_000 },
  GET_BET_RECORD: { cache: true, asyncStorage: true, expired: 180_000 },
  GET_GAMETAB: { cache: true, asyncStorage: true, expired: 172_800_000 },
  GET_VIDEO_CATEGORYS: { cache: true, asyncStorage: true, expired: DAY_MS },
  GET_VIDEO_CATEGORY: { cache: true, asyncStorage: true, expired: 172_800_000 },
  UNSUPPORT_ROTATION: { cache: true, asyncStorage: true, expired: 3_600_000 },
  CATEGORY_LIST: { cache: true, asyncStorage: true, expired: 1_800_000 },
  LOTTERY_LIST: { cache: true, asyncStorage: true, expired: 1_800_000 },
  GET_GAME_LIST: { cache: true, asyncStorage: true, expired: 172_800_000 },
  GET_HELP_FEEDBACK: { cache: true, asyncStorage: true, expired: DAY_MS },
  GET_ORDER_DETAIL: { cache: true, asyncStorage: true, expired: DAY_MS },
  GET_HOT_CONFIG: { cache: true, asyncStorage: true, expired: 180_000 },
  GET_CURRENT_INFO: { cache: true, asyncStorage: true, expired: 300_000 },
  GET_AWARD_HISTORY: { cache: true, asyncStorage: true, expired: 600_000 },
  GET_DIGITAL_ORDERS: { cache: true, expired: 10_000 },
  GET_VIP_LEVEL_LIST: { cache: true, asyncStorage: true, expired: 21_600_000 },
  GET_CASHBACK_GAMECATEGORY: { cache: true, asyncStorage: true, expired: 21_600_000 },
  GET_CASHBACK_VIPPERCENT: { cache: true, asyncStorage: true, expired: 21_600_000 },
  GET_CASHBACK_EXTRAPERCENT: { cache: true, asyncStorage: true, expired: 21_600_000 },
  GET_LOBBY_TAB: { cache: true, expired: 60_000 },
  INTEREST_BALANCE_VISIBILITY: { asyncStorage: true },
  GET_USER_PICTURES: { cache: true, asyncStorage: true, expired: 1_800_000 },
  UPDATE_MY_MISSION_LIST: { cache: true, asyncStorage: true, expired: 30_000, storageKey: KEYS.MY_MISSION },
  GET_MY_COLLECTION: { cache: true, asyncStorage: true, expired: 300_000 },
  GET_PLAY_ID_MAPPING: { cache: true, asyncStorage: true, expired: 1_200_000 },
  TRUST_DEVICE: { asyncStorage: true, expired: 43_200_000 },
  GET_DIGITAL_WALLET: { cache: true, asyncStorage: true, expired: 30_000 },
  GET_BIND_ADDR: { cache: true, asyncStorage: true, expired: 30_000 },
  GET_NEW_SPORT_LIST: { cache: true, asyncStorage: true, expired: 600_000 },
  GET_SPORT_GAME_LIST: { cache: true, asyncStorage: true, expired: 300_000 },
  GET_OMBRIX_TOKEN: { cache: true, asyncStorage: true, expired: 300_000, storageKey: KEYS.OMBRIX_TOKEN },
} satisfies Record<string, CachePolicy>;
