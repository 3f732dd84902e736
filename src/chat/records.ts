import type { Figure, Switch } from '@/app/lib/records';

export interface HallConfig {
  id: number;
  name?: string;
  /** A line about it. */
  title?: string;
  iconUrl?: string;
  /** 0 hides it. */
  status?: Switch;
  /** 3: entered with a code. */
  addRule?: Figure;
  /** Higher comes first. */
  sort?: Figure;
  /** The most messages that its room keeps. 0: all that come, but no older ones; missing: no bound at all. */
  messageLimit?: Figure;
  /** Whether it shows how many are online. */
  ccuStatus?: Switch;
  /** Whether those who come are greeted. */
  loginNotice?: Switch;
}

/** `allMute` is no right: the whole hall is muted. */
type Right = 'login' | 'chat' | 'allMute' | 'share' | 'envelope' | 'follow' | 'notice' | 'mute' | 'block';
export type Rights = Partial<Record<Right, Switch>>;

/** What the viewer is in a hall. */
export interface HallRoleInfo {
  group?: string;
  role?: Rights;
  /** His VIP level. */
  uvcId?: Figure;
  /** Why he may not enter. */
  loginMessage?: string;
}

export interface Person {
  userName?: string;
  nickname?: string;
  userPic?: string;
}

export interface LotteryOrder {
  orderNo: string;
  lotteryId?: Figure;
  lotteryName?: string;
  lotteryIcon?: string;
  issueNo?: Figure;
  playName?: string;
  betContent?: string;
  betAmount?: Figure;
}

interface SportLeg {
  playType?: string;
  playTypeName?: string;
  gameType?: string;
  odds?: Figure;
  matchName?: string;
  homeName?: string;
  guestName?: string;
  /** What was picked: as the room names it, and as the list of orders to share does. */
  team?: string;
  betInfoString?: string;
  beginTime?: string;
}

/** With its first leg laid over it. */
export interface SportOrder extends SportLeg {
  orderNo: string;
  betAmount?: Figure;
  /** How many legs it has. */
  betNum?: Figure;
  sportId?: Figure;
  sportEngName?: string;
  sportName?: string;
  eventType?: string;
  betInfo?: SportLeg[];
}

/** Somebody has followed the lottery order that `playerName` shared. */
export interface FollowResult extends Pick<LotteryOrder, 'lotteryIcon' | 'lotteryName' | 'issueNo' | 'betAmount'> {
  playerName?: string;
}

/** Who took how much of whose envelope. */
export interface EnvelopeTip {
  amount?: Figure;
  userName?: string;
  userNickname?: string;
  toUserName?: string;
  toUserNickname?: string;
}
