import type { RequestKey } from './requestKeys';

/**
 * Platforms write the same thing differently: an id, a count or a switch as 7 or "7", an issue number as a text or as a
 * number. Whatever the client compares or reckons with stands here by its name, and comes to all its readers in one form,
 * from every request and file. What counts in one form alone, such as `multiBanksSwitch`, stays as it came.
 */
const NUMBERS = new Set(
  [
    ['id', 'categoryId', 'displayId', 'gbtId', 'groupId', 'lotteryId', 'muId', 'platformId', 'sportId'],
    ['betTime', 'createtime', 'endTime', 'prizeTime', 'serverTime', 'startTime', 'time'],
    ['betNum', 'count', 'orderParlay', 'sort', 'total', 'totalCount', 'totalPage'],
    ['actionType', 'eventType', 'mgType', 'periodType', 'targetType', 'type', 'userType'],
    ['isWin', 'orderIsWin', 'orderStatus', 'settle', 'status'],
    ['chat', 'enforce', 'inWhiteList', 'isHot', 'isResetPwd', 'isTrialPlayable', 'login'],
  ].flat(),
);
const TEXTS = new Set(
  [
    ['currentIssueNo', 'issueNo', 'lastIssueNo'],
    ['content', 'maxOdds', 'minOdds', 'title'],
    ['betInfoString', 'selectedName', 'team', 'timer'],
    ['gradeName', 'nickname', 'userName'],
  ].flat(),
);

/** What else is to be known of a request's reply, by the names of members; the reply itself has the empty name. */
export interface ReplyShape {
  /** Members whose null says something else than their absence. */
  keepsNull?: RegExp;
  /** Members that say something else as a text than as a number, or that go back as they came. */
  keepsForm?: RegExp;
  /** Lists that are read by position. */
  keepsPlaces?: RegExp;
  /** Members that hold records: an empty list may come as {} or "". Whatever isn't a list holds none. */
  lists?: readonly string[];
}

const ALL = /(?:)/;
const SAME_ID: ReplyShape = { keepsForm: /^id$/ };

export const REPLY_SHAPES: Partial<Record<RequestKey, ReplyShape>> = {
  GETHOTCONFIG: { keepsNull: ALL, keepsPlaces: ALL },
  GETMATCHLIST: { keepsNull: /score/i },
  GETMATCHDETAIL: { keepsNull: /score/i },
  GETTREND: { keepsPlaces: ALL },
  ADVERTISEMENT: SAME_ID,
  GETDIGITALORDERS: SAME_ID,
  GETDIGITALODERDETAIL: SAME_ID,
  BETLIST: SAME_ID,
  GETINVITATIONCODELIST: SAME_ID,
  GETWAGETYPE: { keepsForm: /^type$/ },
  GETBANKS: SAME_ID,
  GETALIPAY: SAME_ID,
  GET_OMBRIX: SAME_ID,
  BANKCARDLIST: SAME_ID,
  FRIENDRECHARGE: SAME_ID,
  EVENTSLIST: { lists: ['schedules', 'games'] },
  SPORTPLAYRULE: { lists: ['list'] },
  GETLOTTERYLIST: { lists: ['lotteryList'] },
  BONUSDETAIL: { lists: ['playInfo'] },
  GetHELPFEEDBACK: { lists: ['timing', 'simpleIntro', 'rule', 'children'] },
  GETCURRENTINFO: { lists: ['sx', 'wx'] },
  GET_WITHDRAW_CONFIG: { lists: ['withdrawType', 'showWithdrawType'] },
  RECHARGEGROUP: { ...SAME_ID, lists: ['bank', 'list'] },
  CASHBACK_VIPPERCENT: { keepsPlaces: /^data$/ },
};

/** Not a date, a word such as "all", or an id that a number can't hold: too long, or with zeros in front. */
const readsAsNumber = (text: string) => /^-?(0|[1-9]\d{0,14})(\.\d+)?$/.test(text);

const isPlainValue = (value: unknown) => value !== null && typeof value !== 'object';

/**
 * What a server has sent, as its readers expect it: null is missing, a list of records has no holes, and `NUMBERS`
 * and `TEXTS` are what they are called. Lists of plain values keep their places.
 */
export function tidyReply(data: unknown, { keepsNull, keepsForm, keepsPlaces, lists }: ReplyShape = {}): unknown {
  function tidy(value: unknown, name: string): unknown {
    if (keepsForm?.test(name)) return value;
    if (typeof value === 'string') return NUMBERS.has(name) && readsAsNumber(value) ? Number(value) : value;
    if (typeof value === 'number') return TEXTS.has(name) ? String(value) : value;
    if (typeof value !== 'object' || value === null) return value;
    if (Array.isArray(value)) {
      const rows = keepsPlaces?.test(name) || value.some(isPlainValue) ? value : value.filter((row) => row !== null);
      return rows.map((row) => tidy(row, name));
    }
    const members = Object.entries(value).filter(([member, one]) => one !== null || keepsNull?.test(member));
    const heldBy = (member: string, one: unknown) => (lists?.includes(member) && !Array.isArray(one) ? [] : one);
    return Object.fromEntries(members.map(([member, one]) => [member, tidy(heldBy(member, one), member)]));
  }

  return tidy(data, '') ?? undefined;
}
