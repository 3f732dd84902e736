import type { RequestKey } from './requestKeys';

/** The exceptions from tidying, by the names of members; the reply itself has the empty name. */
export interface ReplyShape {
  /** Members whose null says something else than their absence. */
  keepsNull?: RegExp;
  /** Lists that are read by position. */
  keepsPlaces?: RegExp;
  /** Members that are reckoned with or compared as numbers, beside the usual ones. */
  numbers?: readonly string[];
  /** Members that hold records. Whatever else comes in their place holds none. */
  lists?: readonly string[];
}

const ALL = /(?:)/;
/** Others name these rows by `categoryId` or `platformId`. */
const NAMED_BY_NUMBER = { numbers: ['id'] };

export const REPLY_SHAPES: Partial<Record<RequestKey, ReplyShape>> = {
  GETHOTCONFIG: { keepsNull: ALL, keepsPlaces: ALL },
  GETMATCHLIST: { keepsNull: /score/i },
  GETMATCHDETAIL: { keepsNull: /score/i },
  GETTREND: { keepsPlaces: ALL },
  EVENTSLIST: { lists: ['schedules', 'games'] },
  SPORTPLAYRULE: { lists: ['list'] },
  CASHBACK_VIPPERCENT: { keepsPlaces: /^data$/ },
  GET_DIGITAL_CATEGORY_LIST: NAMED_BY_NUMBER,
  LISTBYCATEGORY: NAMED_BY_NUMBER,
  GETGAMETAB: NAMED_BY_NUMBER,
  GETVIDEOCATEGORYS: NAMED_BY_NUMBER,
  GETVIDEOCATEGORY: NAMED_BY_NUMBER,
  GetGamePlatform: NAMED_BY_NUMBER,
};

const USUAL_NUMBERS = ['endTime', 'serverTime', 'categoryId', 'platformId'];

/** Not a date, a word such as "all", or an id that a number can't hold: too long, or with zeros in front. */
const readsAsNumber = (text: string) => /^-?(0|[1-9]\d{0,14})(\.\d+)?$/.test(text);

const isPlainValue = (value: unknown) => value !== null && typeof value !== 'object';

/**
 * What a server has sent, as its readers expect it: null is missing, a list of records has no holes, and times and ids
 * that came as digits are numbers. Lists of plain values keep their places.
 */
export function tidyReply(data: unknown, { keepsNull, keepsPlaces, numbers, lists }: ReplyShape = {}): unknown {
  const numeric = new Set([...USUAL_NUMBERS, ...(numbers ?? [])]);

  function tidy(value: unknown, name: string): unknown {
    if (typeof value === 'string') return numeric.has(name) && readsAsNumber(value) ? Number(value) : value;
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
