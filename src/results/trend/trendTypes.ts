import { hasZodiacs } from '@/lottery/engine/markSix';

/** The kinds of chart by their names, with what the server calls them. */
export const REQUEST_TYPES = {
  基本走势: undefined,
  定位胆: 'position',
  三星组三: 'threeTrend',
  前二走势: 'frontTwo',
  后二走势: 'backTwo',
  前三走势: 'frontThree',
  中三走势: 'middleThree',
  后三走势: 'backThree',
  大小单双: 'sizeSingle',
  和值: 'sumTrend',
  冠亚和: 'pk10gy',
  特码: 'speNum',
  生肖: 'sx',
  色波: 'color',
  庄闲走势: 'nnZx',
} as const;

export type TrendName = keyof typeof REQUEST_TYPES;

export interface TrendType {
  id: number;
  name: TrendName;
}

export const BASIC: TrendType = { id: 1, name: '基本走势' };

const basicAnd = (...names: TrendName[]) => [BASIC, ...names.map((name, place) => ({ id: place + 2, name }))];

/** What each lottery category offers. */
const typesList: Record<number, TrendType[]> = {
  1: basicAnd('定位胆', '三星组三', '前二走势', '后二走势', '前三走势', '中三走势', '后三走势', '大小单双'),
  2: basicAnd('和值'),
  3: basicAnd('定位胆'),
  4: basicAnd('定位胆', '和值'),
  5: basicAnd('定位胆', '冠亚和'),
  6: basicAnd('特码'),
  7: basicAnd('生肖', '色波'),
  8: basicAnd('生肖', '色波'),
  9: basicAnd('庄闲走势'),
  10: basicAnd('庄闲走势'),
  11: basicAnd('和值'),
  12: basicAnd('和值'),
  13: basicAnd('定位胆'),
};

export const typesOf = (categoryId: number, lotteryId: number): TrendType[] =>
  (typesList[categoryId] ?? [BASIC]).filter(({ name }) => name !== '生肖' || hasZodiacs(lotteryId));

export interface TrendFilter {
  displayPeriods: 30 | 50 | 100;
  dataSort: 'asc' | 'desc';
  showMisData: boolean;
  showStatData: boolean;
  showPolyline: boolean;
}

type TrendSwitch = 'showMisData' | 'showStatData' | 'showPolyline';

/** The switches that the settings offer for a kind of chart. */
export function switchesOf({ name }: TrendType): TrendSwitch[] {
  if (name === '基本走势') return [];
  if (name === '生肖' || name === '色波') return ['showStatData'];
  if (name === '三星组三' || name === '大小单双') return ['showMisData', 'showStatData'];
  return ['showMisData', 'showStatData', 'showPolyline'];
}
