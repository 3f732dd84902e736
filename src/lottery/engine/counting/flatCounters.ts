import { words } from '../tables/tableParts';
import type { FlatGroup, FlatOption, PickCount } from '../types';
import { drawSome } from './combinatorics';
import { NO_PICK } from './noPick';

// How the options picked in a flat group turn into bets, and what a random pick marks.

interface FlatCounter {
  count: (group: FlatGroup) => PickCount;
  /** Marks a random bet in a group without picks. */
  pick: (group: FlatGroup) => void;
}

export const pickedOf = (options: readonly FlatOption[]) => options.filter(({ selected }) => selected);

const oddsOf = (option: FlatOption | undefined) => (option?.maxOdds ?? '0').split(',').map(Number);

function mark(options: readonly FlatOption[]) {
  for (const option of options) option.selected = true;
}

/** Every picked option is a bet. */
function serial(group: FlatGroup): PickCount {
  const picked = pickedOf(group.method);
  const highest = Math.max(0, ...picked.flatMap(oddsOf));
  return { ...NO_PICK, count: picked.length, max: picked.length * highest, combines: picked.map((one) => [one]) };
}

/** Every set of k items in their order: ab, ac, bc, ad, bd, cd. */
export function combinations<T>(items: readonly T[], k: number): T[][] {
  if (k === 0) return [[]];
  return items.flatMap((last, place) => combinations(items.slice(0, place), k - 1).map((rest) => [...rest, last]));
}

/** Every set of k picked options is a bet, at the highest odds of the play. */
function maxCombineSanZhongEr(group: FlatGroup, k: number): PickCount {
  const combines = combinations(pickedOf(group.method), k);
  return { ...NO_PICK, count: combines.length, max: combines.length * Math.max(...oddsOf(group.method[0])), combines };
}

const ZODIAC = words('zhu shu niu hu tu long she ma yang hou ji gou');

/** The animal of a calendar year: 2024 is the dragon's. */
export const zodiacOfYear = (year: number) => ZODIAC[((year % 12) + 9) % 12] ?? '';

const LIAN_GROUP = /^(er|san|si|wu)lian(xiao|wei)$/;

/**
 * As `maxCombineSanZhongEr`, but a 连肖 or 连尾 bet pays the lowest odds of its options. With this year's animal among
 * the picks, `max` is what one bet pays, by the picks up to that animal.
 */
export function maxCombineWithMin(group: FlatGroup, k: number, year = new Date().getFullYear()): PickCount {
  const result = maxCombineSanZhongEr(group, k);
  if (!LIAN_GROUP.test(group.name) || !result.count) return result;
  const picked = pickedOf(group.method);
  const own = picked.findIndex(({ name }) => name === `${group.name}_${zodiacOfYear(year)}`);
  const lowest = Math.min(...picked.slice(0, own < 0 ? undefined : own + 1).flatMap(oddsOf));
  return own < 0 ? { ...result, max: result.count * lowest } : { ...result, max: lowest, spRules: true };
}

const single: FlatCounter = { count: serial, pick: (group) => mark(drawSome(group.method, 1)) };

const combining = (k: number, count: (group: FlatGroup, k: number) => PickCount = maxCombineWithMin): FlatCounter => ({
  count: (group) => count(group, k),
  pick: (group) => mark(drawSome(group.method, k)),
});

/** 正码过关: one choice in each of two or more rows makes one bet, which pays all their odds multiplied. */
const passing: FlatCounter = {
  count(group) {
    const chosen = group.method.flatMap((row) => pickedOf(row.method ?? []).slice(0, 1));
    if (chosen.length < 2) return NO_PICK;
    const max = chosen.reduce((product, choice) => product * Math.max(...oddsOf(choice)), 1);
    return { ...NO_PICK, count: 1, max, combines: [chosen] };
  },
  pick: (group) => {
    for (const row of drawSome(group.method, 2)) mark(drawSome(row.method ?? [], 1));
  },
};

/** 合肖: two or more animals make one bet. */
const joined: FlatCounter = {
  count(group) {
    const picked = pickedOf(group.method);
    if (picked.length < 2) return NO_PICK;
    const sum = picked.reduce((total, option) => total + Math.max(...oddsOf(option)), 0);
    return { ...NO_PICK, count: 1, max: sum / picked.length / picked.length, combines: [picked] };
  },
  pick: (group) => mark(drawSome(group.method, 2)),
};

const COUNTERS: [FlatCounter, string][] = [
  [
    single,
    `hunhe bose sebo baozi liangmian tema zhengma zhengyite zhengerte zhengsante zhengsite zhengwute zhengliute
     zhengmayi zhengmaer zhengmasan zhengmasi zhengmawu zhengmaliu zhengxiao texiao yixiao zongxiao
     sansebo banbo banbanbo qisebo touweishu zhengteweishu qima wuhang pingteyixiao`,
  ],
  [combining(2), 'erquanzhong erzhongte techuan erlianxiao erlianwei'],
  [combining(3), 'temabaosan sanquanzhong sanlianxiao sanlianwei'],
  [combining(3, maxCombineSanZhongEr), 'sanzhonger'],
  [combining(4), 'siquanzhong silianxiao silianwei'],
  [combining(5), 'wubuzhong wulianxiao wulianwei wuzhongyi'],
  [combining(6), 'liubuzhong liuzhongyi'],
  [combining(7), 'qibuzhong qizhongyi'],
  [combining(8), 'babuzhong bazhongyi'],
  [combining(9), 'jiubuzhong jiuzhongyi'],
  [combining(10), 'shibuzhong shizhongyi'],
  [combining(11), 'shiyibuzhong'],
  [combining(12), 'shierbuzhong'],
  [passing, 'zhengmaguoguan'],
  [joined, 'hexiao'],
];

/** By group name. */
export const flatCounters: Record<string, FlatCounter | undefined> = Object.fromEntries(
  COUNTERS.flatMap(([counter, names]) => words(names).map((name) => [name, counter])),
);
