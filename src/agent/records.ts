import type { Figure } from '@/app/lib/records';
import type { DigitalStatus } from '@/orders/records';

type Figures<Name extends string> = Partial<Record<Name, Figure>>;

/** Days of the platform as "YYYY-MM-DD", both included. */
export interface DateSpan {
  startDate: string;
  endDate: string;
}

export type AgentReportSummary = Figures<
  /** 1: the agent earns by rebates. 0: by a wage. */
  | 'wageSwitch'
  | 'rebateAmount'
  | 'wageAmount'
  | 'agentWage'
  | 'betAmount'
  | 'teamPeople'
  | 'betPeople'
  | 'rechargePeople'
  | 'regPeople'
  | 'teamBalance'
  | 'rechargeAmount'
  | 'bonusAmount'
  | 'teamIncome'
  | 'teamRebate'
  | 'withdrawAmount'
  | 'discountAmount'
>;

export type TeamOverview = Figures<'lowerCount' | 'recharge' | 'bet' | 'bonus' | 'income' | 'regCount'> &
  Partial<Record<'betDetail' | 'bonusDetail' | 'incomeDetail', Figures<'digital' | 'sport' | 'game'>>>;

export type AgentTotals = Figures<'agentTotal' | 'agentWage'>;

export interface AccountRecordType {
  /** 0 stands for all. */
  type: number;
  typeName: string;
}

export interface TeamTransaction extends Figures<'amount'> {
  typeName?: string;
  time?: string;
  /** 1: its amount is shown in the accent colour. */
  actionType?: number;
  remark?: string;
}

export interface RebateSetting {
  categoryId: number;
  userRebate: string;
}

/** What a new account or a new code is given. The two number their `type` differently. */
export interface Terms {
  rebate: RebateSetting[];
  type: number;
}

export interface SubordinateForm extends Terms {
  userName: string;
}

export interface InvitationCodeEntry {
  id: number | string;
  code: string;
  /** 1 makes players, anything else agents. */
  userType?: number;
  rebateConfig?: { categoryId: number; categoryName?: string; rebate?: Figure }[];
  qrcode?: string;
  /** 1 in use, 2 barred. */
  status?: number;
}

export type ShareFriendsInfo = Partial<Record<'code' | 'regUrl' | 'qrcode', string>>;

export interface TeamMemberRow extends Figures<'recharge' | 'withdraw' | 'bet' | 'lowerCount' | 'balance'> {
  userName: string;
  userType?: string;
}

export interface SubReportPage {
  list?: TeamMemberRow[];
  /** From the logged-in agent down to the member whose team is listed. */
  userLevel?: { userName?: string }[];
}

export interface WageTypeEntry {
  type: number | string;
  typeName: string;
}

export type WageLevel = Figures<'betAmount' | 'userCount' | 'percent'>;

export interface WagePeriod extends WageLevel, Figures<'wageAmount'> {
  /** Epoch seconds. */
  startTime?: number;
  endTime?: number;
  status?: string;
  /** Of the running period: what each direct subordinate adds to it. */
  wageDetails?: (Figures<'betAmount' | 'userCount'> & { userName?: string })[];
}

export interface TeamOrder extends Figures<'betAmount' | 'bonus'> {
  status?: DigitalStatus;
}

export interface TeamLotteryOrder extends TeamOrder {
  lotteryIcon?: string;
  lotteryName?: string;
  issueNo?: string;
}

export interface TeamSportsOrder extends TeamOrder, Figures<'odds' | 'haveResult'> {
  /** Its legs. */
  betNum?: number;
  playType?: string;
  playTypeName?: string;
  matchName?: string;
  gameType?: string;
  inPlayNow?: string;
  homeName?: string;
  guestName?: string;
  betInfoString?: string;
  /** The review of a bet made at a dangerous moment: "not" needed, "wait", "yes" or "no". */
  dangerous?: string;
  remark?: string;
}

export interface TeamSportsOrderPage extends Figures<'totalBetAmount' | 'totalActualBonus'> {
  result?: TeamSportsOrder[];
}

type StatisticsProduct = 'digital' | 'sports' | 'entertainment';

export type ProductStatistics = Figures<'bet' | 'bonus' | 'profit'>;

export interface TeamStatistics
  extends Figures<
    'recharge' | 'withdraw' | 'balance' | 'firstRecharge' | 'registerUserCount' | 'teamProfit' | 'agentRebate'
  > {
  betStatisticsInfo?: Partial<Record<StatisticsProduct, ProductStatistics>>;
}

export type MemberStatisticsRow = Figures<
  'userId' | 'userName' | 'recharge' | 'withdraw' | 'balance' | 'bet' | 'profit' | 'agentRebate' | 'betRebate'
>;

export type TeamStatisticsPage = Partial<Record<StatisticsProduct, { list?: MemberStatisticsRow[] }>>;
