/** A lottery, a sport, an external game or a platform's game category, as the lists of games hold them. */
export interface GameEntry {
  id: number;
  name: string;
  icon?: string;
  description?: string;
  /** Not 0 for a lottery: its category. */
  categoryId?: number;
  /** Not 0 for a sport. */
  sportId?: number;
  engName?: string;
  /** Not 0 for an external game. */
  platformId?: number;
  isVertical?: number;
  isTrialPlayable?: number;
  /** "gameCategory" for a platform's category: `id` is then the category's. */
  dataType?: string;
  /** Recent plays only. */
  type?: 'digital' | 'sports' | 'game';
  /** Recommended entries only: their order. */
  sort?: number;
  time?: number;
  /** Not 0 for the entry that leads to all the others. */
  allId?: number;
}

/** An external game platform. */
export interface GamePlatform {
  id: number;
  name: string;
  icon?: string;
  description?: string;
  /** The empty text stands for the category of the tab that shows the platform. */
  categoryId?: number | '';
  isTrialPlayable?: number;
  /** Only in the list to transfer between. */
  balance?: number | string;
}

/** A tab of games on the home tab. */
export interface IndexTab {
  name: string;
  categoryId?: number;
  /** 1: shows the platforms of its games first. */
  isPlatform?: number;
}

export interface MarqueeNotice {
  introduction: string;
}

/** Somebody who has won lately. */
export interface WinningNotice {
  userName: string;
  nickname?: string;
  avatar?: string;
  lotteryName: string;
  lotteryIcon?: string;
  winningBonus: number | string;
  /** Epoch seconds. */
  time: number;
  /** Not 0 for a bet on sports. */
  sportId?: number;
  categoryId?: number;
  lotteryId?: number;
}

export interface Activity {
  activityId: number;
  activityName?: string;
  activityImage?: string;
  activityMobileListImage?: string;
  activityTimeShow?: number | string;
  /** Both "YYYY-MM-DD HH:mm:ss" in UTC+8. */
  startTime?: string;
  finishTime?: string;
  /** "yes" once it is over. */
  end?: string;
  activityDescription?: string;
  activityDescriptionApp?: string;
}

/** A product of the lobby as the server offers it; `type` is the id that the client knows it by. */
export interface LobbyTab {
  name: string;
  type: string;
  url: unknown[];
}

/** A platform's own category of games; 0 stands for all of them. */
export interface GameCategory {
  id: number;
  name: string;
  platformId: number;
}

/** What the user has at a platform. */
export interface PlatformBalance {
  platformId: number;
  platformName: string;
  /** As it is shown. */
  balance: number | string;
}

/** A lottery as the lists of the lobby hold it. */
export interface ListedLottery {
  id: number;
  categoryId: number;
  name: string;
  icon?: string;
  /** 1 when open. */
  status?: number;
}

/** The lotteries that the site shows under one title. */
export interface LotteryDisplayGroup {
  displayId: number;
  displayName: string;
  lotteryList: ListedLottery[];
}

/** A lottery category, or another part of the hall. */
export interface DigitalCategory {
  id: number | 'hot' | 'all';
  name: string;
}

/** A lottery with its open issue. */
export interface LotteryHallEntry {
  id: number;
  name: string;
  icon?: string;
  categoryId: number;
  /** 1 for those that are played most. */
  isHot?: number;
  currentIssueNo: string;
  /** Epoch seconds of the server, and how far the phone's clock is ahead of it. */
  endTime: number;
  diff: number;
  /** The numbers joined by commas; empty while the draw is pending. */
  lastPrizeNumber: string;
}

/** Money that went from the main account or one platform to another. */
export interface TransferRecord {
  id: number | string;
  /** Epoch seconds. */
  createtime?: number;
  /** Both by name. */
  fromPlatform?: string;
  toPlatform?: string;
  amount?: number | string;
  /** "成功", "失败" or other words. */
  status?: string;
}

/** A bet on an external game. */
export interface GameBetRow {
  orderId: string;
  gameName?: string;
  icon?: string;
  platformId?: number;
  platformName?: string;
  categoryName?: string;
  betAmount?: number | string;
  /** 0 when nothing was won. */
  bonus?: number | string;
  /** Epoch seconds. */
  betTime?: number;
  /** 1 once it is settled. */
  settle?: number;
}

/** A page of transfers or game bets, and how many there are in all. */
export interface RecordPage<Row> {
  list?: Row[];
  totalCount?: number;
}
