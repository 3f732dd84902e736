/*
 * Lists the sports and e-sports entries with their event counts, and the limits for single bets
 * and matches. The sports are written out here, while the e-sports are picked from the games
 * catalogue once, when the module loads. Both kinds go through `sport`, so they reach the client
 * in one shape.
 */
import { games } from '../games/catalogue';
import type { Routes } from '../handler';
import { disc } from './pictures';

interface Sport {
  id: number;
  name: string;
  engName: string;
  status: 0 | 1;
  icon: string;
  eventTypes: { typeName: string; eventNum: number }[];
  /** For an entry that is a game of an external platform. */
  platformId?: number;
  isVertical?: number;
}

const sport = (
  id: number,
  name: string,
  engName: string,
  status: 0 | 1,
  icon: string,
  events: [string, number][],
): Sport => ({
  id,
  name,
  engName,
  status,
  icon,
  eventTypes: events.map(([typeName, eventNum]) => ({ typeName, eventNum })),
});

export const sports: Sport[] = [
  sport(1, '足球', 'football', 1, disc('football', '2da05a'), [
    ['滚球', 9],
    ['今日', 17],
    ['早盘', 17],
  ]),
  sport(2, '篮球', 'basketball', 1, disc('basketball', 'ed7841'), [
    ['滚球', 2],
    ['今日', 5],
    ['早盘', 5],
  ]),
  sport(7, '网球', 'tennis', 1, disc('tennis', 'c77700'), [['今日', 4]]),
  sport(4, '斯诺克', 'snooker', 1, disc('snooker', '7a86a2'), [['今日', 4]]),
  // An external platform's own sports section.
  { ...sport(801, '竞界体育', '', 1, disc('football', '0f6397'), [['今日', 120]]), platformId: 8, isVertical: 1 },
];

/**
 * These have no event types, and their icon is the catalogue's own rather than a disc.
 */
const eSports = games
  .filter(({ platformId }) => platformId === 11)
  .map(({ id, name, icon, platformId, isVertical }) => ({
    ...sport(id, name, 'esport', 1, icon, []),
    platformId,
    isVertical,
  }));

/**
 * A list asked for with the type "kravo" leaves out entries that have a `platformId`, here 801;
 * any other type gets all of `sports`, in the order written above.
 */
export const sportRoutes: Routes = {
  'api/SportsTypes/getList': ({ body }) => sports.filter(({ platformId }) => body.type !== 'kravo' || !platformId),
  'api_entertainment/Game/getEsList': () => eSports,
  'api/Account/betLimitSetting': () => [
    { name: '让球', singleMatchLimitMax: 100_000, singleBetLimitMax: 20_000 },
    { name: '大小', singleMatchLimitMax: 100_000, singleBetLimitMax: 20_000 },
    { name: '独赢', singleMatchLimitMax: 50_000, singleBetLimitMax: 10_000 },
    { name: '波胆', singleMatchLimitMax: 5_000, singleBetLimitMax: 1_000 },
  ],
};
