import { asList } from '@/app/lib/asList';
import { cacheConfig } from '@/app/net/cachePolicies';
import { post } from '@/app/net/httpClient';
import { channel } from '@/app/net/siteNames';
import { type HelpItem, HelpPages } from './helpPages';

// ---- What a lottery pays ----

export interface BonusGroup {
  typeName: string;
  /** What the user gets back on his stakes, in percent. */
  typeRebate: number | string;
  playInfo?: { playName: string; playOdds: number | string }[];
}

export const bonusDetail = new HelpPages<HelpItem, BonusGroup[]>(
  async () =>
    asList(await post<{ lotteryList?: HelpItem[] }[]>('GETLOTTERYLIST', channel)).flatMap(
      ({ lotteryList = [] }) => lotteryList,
    ),
  ({ id }) => post('BONUSDETAIL', { lotteryId: id }),
);

// ---- How a lottery is played ----

export interface RuleNote {
  title?: string;
  content: string;
  children?: RuleNote[];
  ps?: string;
}

export interface PlayRules {
  title: string;
  children?: RuleNote[];
}

export interface LotteryPlayRule {
  introduce?: { timing?: RuleNote[]; simpleIntro?: RuleNote[] };
  rule?: { title: string; children?: PlayRules[] }[];
}

/** A category of lotteries; `lotteryId` when the rules of one of them are wanted. */
interface RuleItem extends HelpItem {
  lotteryId?: number;
}

export const helpFeedBack = new HelpPages<RuleItem, LotteryPlayRule>(
  () => post('GET_DIGITAL_CATEGORY_LIST', channel),
  ({ id, lotteryId }) =>
    post('GetHELPFEEDBACK', { categoryId: id, lotterId: lotteryId }, cacheConfig.GET_HELP_FEEDBACK),
);

// ---- How much may be staked ----

export interface BetLimit {
  name: string;
  /** Lotteries: the most on one number, and on one bet. */
  itemBetMax?: number | string;
  stakeBetMax?: number | string;
  /** Sports: the most on one match, and on one bet. */
  singleMatchLimitMax?: number | string;
  singleBetLimitMax?: number | string;
}

export const detailSet = {
  lottery: new HelpPages<HelpItem, BetLimit[]>(
    () => post('LOTTERYLIST', channel),
    ({ id }) => post('BETLIMITSETTING', { lotteryId: id }),
  ),
  sport: new HelpPages<HelpItem, BetLimit[]>(
    () => post('GETSPORTLIST'),
    ({ id }) => post('BETSPORTSETTING', { sportId: id }),
  ),
};
