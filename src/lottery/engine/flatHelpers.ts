import { COLLECTION, LOTTERY } from '@/app/lib/appConstants';
import { fixed } from '@/app/lib/money';
import { isOn } from '@/app/lib/records';
import { fromServerText } from '@/app/lib/serverTime';
import { flatCounters, pickedOf } from './counting/flatCounters';
import { NO_PICK } from './counting/noPick';
import type { DrawRow, MarkSixConfig, NumberGroup, NumberSymbol } from './drawTypes';
import { getPinYin, learnPinYin } from './pinyin';
import type { FlatGroup, FlatOption, FlatType, PickCount, Play, PlayType } from './types';

// Picking in the groups of the flat lotteries. These functions change the marks in place, in observable groups too;
// whoever owns the group counts it afterwards with `calculateBetCount` and keeps the result.

// ---- From the play configuration to groups ----

const optionOf = ({ label, name, playId, maxOdds }: Play): FlatOption => ({
  label,
  name,
  playId,
  maxOdds,
  selected: false,
});

const numbersOf = (play: Play) => (play.content ?? []).map((label) => ({ ...optionOf(play), label }));

function groupOf(label: string, method: FlatOption[], play: Play | undefined): Unnamed {
  const { tips = '', example = '', help = '' } = play ?? {};
  return { label, rule: { tips, example, help }, method };
}

type Unnamed = Omit<FlatGroup, 'name'>;

function groupsOf({ name, label, detail }: PlayType): Unnamed[] {
  const [first] = detail;
  const play = first?.method[0];
  switch (name) {
    case 'temabaosan':
      return first && play ? [groupOf(first.label, numbersOf(play), play)] : [];
    case 'lianma':
    case 'zy':
    case 'zxbz':
      return (first?.method ?? []).map((each) => ({
        ...groupOf(each.label, numbersOf(each), each),
        playId: each.playId,
        maxOdds: each.maxOdds
          .split(',')
          .map((odds) => fixed(odds, 3))
          .join(','),
      }));
    case COLLECTION.ZHENGMAGUOGUAN_LAYOUT_NAME: {
      const rows = detail.map((row) => ({ label: row.label, selected: false, method: row.method.map(optionOf) }));
      return [groupOf(label, rows, play)];
    }
    default:
      return detail.map((group) => groupOf(group.label, group.method.map(optionOf), group.method[0]));
  }
}

/** The play types of a merged configuration in the form that the flat pickers use. */
export async function formatTypes(types: readonly PlayType[]): Promise<FlatType[]> {
  const groups = types.map(groupsOf);
  await learnPinYin(groups.flat().map(({ label }) => label));
  return types.map((type, index) => ({
    label: type.label,
    name: type.name,
    selected: isOn(type.selected),
    detail: (groups[index] ?? []).map((group) => ({ ...group, name: getPinYin(group.label) })),
  }));
}

// ---- Picking ----

/** Clears the picks of a group. */
export function resetLayout(group: FlatGroup) {
  for (const option of group.method) {
    option.selected = false;
    for (const choice of option.method ?? []) choice.selected = false;
  }
}

/** A tap on an option. A row of choices holds one pick at most. */
export function toggleSelected(group: FlatGroup, option: FlatOption) {
  const row = group.method.find(({ method }) => method?.includes(option));
  for (const other of row?.method ?? []) {
    if (other !== option) other.selected = false;
  }
  option.selected = !option.selected;
}

/** Counts what is picked in a group. */
export const calculateBetCount = (group: FlatGroup): PickCount => flatCounters[group.name]?.count(group) ?? NO_PICK;

const pickedLabels = ({ method }: FlatGroup) =>
  method.flatMap((option) => pickedOf(option.method ?? [option])).map(({ label }) => label);

/** Picks a random bet in place of what is picked, and tells its labels; none for a group that can't be counted. */
export function random(group: FlatGroup): string[] {
  const counter = flatCounters[group.name];
  if (!counter) return [];
  resetLayout(group);
  counter.pick(group);
  return pickedLabels(group);
}

/** Picks what a saved play holds: options by their labels if it has any, else by their play ids. */
export function initSelected(group: FlatGroup, ids: readonly (number | string)[], labels: readonly string[]) {
  const playIds = ids.map(Number);
  for (const option of group.method.flatMap((each) => each.method ?? [each])) {
    const isSaved = labels.length ? labels.includes(option.label) : playIds.includes(option.playId ?? Number.NaN);
    if (isSaved) option.selected = true;
  }
}

// ---- Mark Six numbers ----

/** Colour and zodiac of a number ("07") in the zodiac year of its draw; of the current one without a draw. */
export function getSymbol(config: MarkSixConfig, number: string, draw?: Pick<DrawRow, 'prizeTime'>): NumberSymbol {
  const { curYear, lastYear, lunarNewYear = '' } = config;
  if (!curYear || !lastYear) return {};
  const isBefore = draw?.prizeTime && epochMs(draw.prizeTime) < fromServerText(lunarNewYear);
  const year = isBefore && !Array.isArray(lastYear) && Object.keys(lastYear).length ? lastYear : curYear;
  return year[number] ?? {};
}

/** A draw's time comes as epoch seconds or as a text of the server. */
const epochMs = (time: number | string) =>
  Number.isNaN(Number(time)) ? fromServerText(String(time)) : Number(time) * 1000;

/** The numbers of a zodiac or an element in the current issue; none for any other label. */
export const getNumsBySymbol = (mapping: readonly NumberGroup[], label: string): string[] =>
  mapping.find((group) => group.label === label)?.numbers ?? [];

/** Whether plays can be saved: in Mark Six, by an account that is neither a guest's nor a special one. */
export const showCollection = (categoryId: number | string, isNormalUser: boolean) =>
  Number(categoryId) === LOTTERY.MARK_SIX_LOTTERY_CATEGORY_ID && isNormalUser;
