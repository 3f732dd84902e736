import type { TrendName } from '../trendTypes';
import type { ChartOf, TrendPage } from './chart';
import {
  averageMissingChart,
  DIGIT_GROUPS,
  type DigitGroup,
  hotColdChart,
  POSITIONS,
  shapeChart,
  sizeParityChart,
} from './digitCharts';
import * as facts from './factCharts';
import { waveChart, zodiacChart } from './markSixCharts';
import { at, makeTitleIndex, membersOf, range } from './reading';
import { seatChart, seriesChart, twoSidesChart } from './seriesCharts';

type Pages = Partial<Record<TrendName, TrendPage[]>>;

const alone = (chart: ChartOf): TrendPage[] => [{ chart }];
const labelled = (charts: Record<string, ChartOf>): TrendPage[] =>
  Object.entries(charts).map(([label, chart]) => ({ label, chart }));
const member = (name: string | number) => (reply: unknown) => at(reply, name);
const ordinals = (count: number, unit: string) =>
  [...'一二三四五六七八九十'].slice(0, count).map((number) => `第${number}${unit}`);

const DIGITS = range(0, 9);
const DIGIT_PLACES = POSITIONS.map(({ name }) => name);
const SEATS = ['庄家', '闲一', '闲二', '闲三', '闲四', '闲五'];

const positionPages = (labels: string[], nums: string[], sideways = false): TrendPage[] =>
  labels.map((label, place) => ({
    label,
    chart: seriesChart({ pick: member(place + 1), nums, issueWidth: 85, sideways }),
  }));

const sums = (from: number, to: number, pick?: (reply: unknown) => unknown, lead = '和值') =>
  seriesChart({ pick, nums: range(from, to), issueWidth: 55, sideways: true, lead });

/** The sums of a lottery of three digits come in this order, under names of the server's choosing. */
const nthMember = (place: number) => (reply: unknown) => membersOf(reply)[place];

const groupPages = ({ from, to }: DigitGroup) =>
  labelled({
    走势: seriesChart({ pick: member('dataTrend'), nums: DIGITS, issueWidth: 87, countsDigits: true }),
    跨度: seriesChart({ pick: member('spanTrend'), nums: DIGITS, issueWidth: 87 }),
    和值: sums(0, 9 * (to - from), member('sumTrend')),
  });

const pageForEach = (groups: DigitGroup[], chart: (group: DigitGroup) => ChartOf): TrendPage[] =>
  groups.map((group) => ({ label: group.name, chart: chart(group) }));

const MARK_SIX: Pages = {
  基本走势: labelled({ 总和: facts.markSixSumFacts, 特码: facts.specialNumberFacts }),
  生肖: alone(zodiacChart),
  色波: alone(waveChart),
};

const FAN_TAN = alone(seatChart(range(1, 4), 'ball'));

/** The pages of every kind of chart, by lottery category. */
const PAGES: Record<number, Pages> = {
  1: {
    基本走势: labelled({ 开奖结果: facts.fiveDigitFacts, 冷热: hotColdChart, 平均遗漏: averageMissingChart }),
    定位胆: positionPages(DIGIT_PLACES, DIGITS),
    三星组三: pageForEach(DIGIT_GROUPS.slice(2), shapeChart),
    ...Object.fromEntries(DIGIT_GROUPS.map((group) => [`${group.name}走势`, groupPages(group)])),
    大小单双: pageForEach(DIGIT_GROUPS, sizeParityChart),
  },
  2: { 基本走势: alone(facts.diceFacts), 和值: alone(sums(3, 18)) },
  3: { 基本走势: alone(facts.elevenFacts), 定位胆: positionPages(ordinals(5, '球'), makeTitleIndex(11)) },
  4: {
    基本走势: alone(facts.threeDigitFacts),
    定位胆: positionPages(DIGIT_PLACES.slice(2), DIGITS),
    和值: labelled({
      三码: sums(0, 27, nthMember(0)),
      前二码: sums(0, 18, nthMember(1)),
      后二码: sums(0, 18, nthMember(2)),
    }),
  },
  5: {
    基本走势: alone(facts.raceFacts),
    定位胆: positionPages(ordinals(10, '名'), makeTitleIndex(10)),
    冠亚和: labelled({ 冠亚和两面: twoSidesChart, 和值号码分布: sums(3, 19) }),
  },
  6: { 基本走势: alone(facts.eggFacts), 特码: alone(sums(0, 27, undefined, '特码')) },
  7: MARK_SIX,
  8: MARK_SIX,
  9: { 基本走势: alone(facts.raceBullFacts), 庄闲走势: alone(seatChart(SEATS, 'red')) },
  10: { 基本走势: alone(facts.digitBullFacts), 庄闲走势: alone(seatChart(SEATS.slice(0, 5), 'red')) },
  11: { 基本走势: alone(facts.fanTanFacts({ share: 4.5 })), 和值: FAN_TAN },
  12: { 基本走势: alone(facts.fanTanFacts({ share: 1.8 })), 和值: FAN_TAN },
  13: { 基本走势: alone(facts.thirtyNineFacts), 定位胆: positionPages(ordinals(5, '球'), makeTitleIndex(39), true) },
};

export const pagesOf = (categoryId: number, type: TrendName): TrendPage[] => PAGES[categoryId]?.[type] ?? [];
