/** A sum, a price or a count, as the server has written it: a number or its digits as text. */
export type Figure = number | string;

/** A switch of the server: a number or its digits as text. */
export type Switch = 0 | 1 | '0' | '1' | number | string | boolean;

/** 1 and "1" are on; a missing switch is off. */
export const isOn = (value: Switch | null | undefined) => Number(value ?? 0) !== 0 && !Number.isNaN(Number(value));

/** The session as the server names it in the reply headers. */
export interface AuthInfo {
  token?: string;
  identity?: string;
}

/** The logged-in user; without a `userName` nobody is logged in. */
export interface UserRecord extends AuthInfo {
  userName?: string;
  nickname?: string;
  userPic?: string;
  realName?: string;
  accountBalance?: number | string;
  allowWithdrawAmount?: number | string;
  messageNotReadNum?: number;
  isSetFundPassword?: Switch;
  isBindBank?: Switch;
  isBindAlipay?: Switch;
  isSetBindDevice?: Switch;
  isAutoSwitchAmount?: Switch;
  isAgent?: Switch;
  agentStatus?: number;
  vipSwitch?: Switch;
  cleanBetSwitch?: Switch;
  missionNotify?: Switch;
  isMission?: Switch;
  interestStatus?: Switch;
  /** 2: he may no longer bet on sports. */
  sportStatus?: number | string;
  /** What this user may not have. */
  blockList?: Partial<Record<'coupon' | 'vipRebate' | 'interest' | 'mission', Switch>>;
  userRebateConfig?: OwnRebate[];
  /** What he may withdraw: at once, in 24 hours, and how often without the fee, which is in percent. */
  everytimeWithdrawMinAmount?: number | string;
  everytimeWithdrawMaxAmount?: number | string;
  everydayWithdrawCount?: number | string;
  everydayWithdrawMaxAmount?: number | string;
  everydayWithdrawFreeCount?: number | string;
  withdrawFee?: number | string;
  todayWithdrawNum?: number | string;
  todayWithdrawAmount?: number | string;
}

/** A user's rebate in one lottery category: the most that he may pass on as an agent. */
export interface OwnRebate {
  categoryId: number;
  categoryName?: string;
  categoryImage?: string;
  rebatePoint?: number | string;
}

/** A title → address or number table, one address or number, or nothing. */
export type ContactList = Record<string, string | number> | string | number | null;

export interface RegisterExtendConf {
  needMobile?: Switch;
  needEmail?: Switch;
  needRegCode?: Switch;
  needQq?: Switch;
}

/**
 * The site's settings, with those of `getHotConfig`, which are asked for again and again, merged over the others.
 * Everything may be missing until it has loaded.
 */
export interface SiteConfig {
  appName?: string;
  siteName?: string;
  logo?: string;
  splash?: string;
  cdnUrl?: string;
  lotteryOssCdnUrl?: string;
  siteDomain?: string;
  service?: ContactList;
  qqNumber?: ContactList;
  wechatNumber?: string | number | null;
  deviceBind?: Switch;
  sportSwitch?: Switch;
  couponSwitch?: Switch;
  interactivehallStatus?: Switch;
  interactivehallName?: string;
  /** Whether the latest winners are shown. */
  winningNotice?: Switch;
  /** 1: every banner leads to the list of activities. */
  activityOpenType?: Switch;
  /** Whether addresses are bound on USDT chains, and at digital wallets. */
  cryptoAddressSwitch?: Switch;
  digitalWalletAddressSwitch?: Switch;
  /** 2: users are offered to invite friends. */
  agentWageSwitch?: Switch;
  /** The address of the service for agents. */
  agentService?: string;
  /** These three are compared as text with "1". */
  missionSystemStatus?: string;
  bankTransferSwitch?: string;
  multiBanksSwitch?: string;
  showRecordLimit?: number | string;
  appVersionCheckTime?: Switch;
  registerExtendConf?: RegisterExtendConf;
  /** Everybody becomes an agent with his registration: there is nothing to apply for before. */
  registerIsDirectlyAgent?: Switch;
  servicePhone?: string;
  adminEmail?: string;
  /** The page of the red envelope that floats over the home tab, and its picture. */
  redPackageLink?: string;
  envelopePicture?: string;
  [more: string]: unknown;
}

/** A popup of the platform. */
export interface PopupAdvert {
  /** Only a number can count as read. */
  id?: number | string;
  name?: string;
  /** "text" for HTML, anything else for a picture. Without it there is nothing to show. */
  format?: string;
  text?: string;
  image?: string;
  /** Opened by a tap on the picture. */
  url?: string;
  /** A window of the home tab is acknowledged for good, not just closed. */
  showCheck?: Switch;
  /** Leaves the buttons out that would close it. */
  enforce?: boolean;
}

/** A sport as it travels between screens. */
export interface Sport {
  id: number;
  /** "football", "basketball", "tennis", "snooker". Not everybody who leads to a sport knows it. */
  engName?: string;
  name?: string;
}

export interface Coupon {
  id: number | string;
  name: string;
  amount: number | string;
  thresholdAmount?: number | string;
  terminal?: number | string;
  useType?: number | string;
  validTime?: number | string;
  lotteryId?: number | string;
  sportsType?: number | string;
  [more: string]: unknown;
}
