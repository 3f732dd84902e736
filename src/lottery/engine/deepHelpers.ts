import { isOn } from '@/app/lib/records';
import { BetCounter } from './counting/betCounter';
import { bestOdds } from './counting/playOdds';
import { betConfig } from './tables/lotteryTables';
import type { PickCount, PickerRow, Play, PlayType, RandomPick } from './types';

// Picking in the rows of a deep play. These functions change the picks in place, in observable rows too; whoever owns the
// play counts it afterwards with `compute` and keeps the result.

/** Whether the bets of the play are typed in. */
export const isDanShi = (name: string) => typeof betConfig.map[name]?.format === 'number';

/** The picked item texts of each row, in picking order. */
export function selectedValues(play: Play): string[][] {
  return (play.select ?? []).map((row) => row.selected.map((index) => row.content[index] ?? ''));
}

/** Counts what is picked, or the typed text of a play that is typed in. */
export function compute(play: Play, text: string, position: string[]): PickCount {
  const selection = isDanShi(play.name) ? text : selectedValues(play);
  const count = BetCounter.count(play, selection, position.length);
  const max = count && count * bestOdds(play, typeof selection === 'string' ? [] : selection);
  return { count, max, spRules: false, selection, position, combines: [] };
}

const WHOLE_ROW = [
  'sanlianhao_sanlianhaotongxuan_sanlianhaotongxuan',
  'santonghao_santonghaotongxuan_santonghaotongxuan',
];
/** One pick in the first row, and no number in both rows. */
const LEADING_PICK = ['erbutonghao_erbutonghao_dantuoxuanhao', 'ertonghao_ertonghaodanxuan_biaozhunxuanhao'];

const toggled = (picks: number[], index: number) =>
  picks.includes(index) ? picks.filter((pick) => pick !== index) : [...picks, index];

/** A tap on an item of a row. */
export function toggleSelected(play: Play, row: PickerRow, index: number) {
  if (WHOLE_ROW.includes(play.name)) {
    if (row.selected.length) clear(row);
    else all(row);
  } else if (play.name.endsWith('_zuxuanbaodan')) {
    row.selected = row.selected.includes(index) ? [] : [index];
  } else if (LEADING_PICK.includes(play.name)) {
    const isFirst = row.label === play.select?.[0]?.label;
    row.selected = isFirst ? [index] : toggled(row.selected, index);
    for (const other of play.select ?? []) {
      if (other.label !== row.label) other.selected = other.selected.filter((pick) => pick !== index);
    }
  } else {
    row.selected = toggled(row.selected, index);
  }
}

function pickWhere(row: PickerRow, isPicked: (index: number) => boolean) {
  row.selected = [...row.content.keys()].filter(isPicked);
}

/** How many items count as small: of eleven numbers the middle one too. */
const smallOnes = ({ content }: PickerRow) => (content.length === 11 ? 6 : Math.floor(content.length / 2));

/** In a row that starts with 0 the odd values stand at odd places, otherwise at even ones. */
const oddPlace = ({ content }: PickerRow) => (Number(content[0]) === 0 ? 1 : 0);

export const all = (row: PickerRow) => pickWhere(row, () => true);
export const big = (row: PickerRow) => pickWhere(row, (index) => index >= smallOnes(row));
export const small = (row: PickerRow) => pickWhere(row, (index) => index < smallOnes(row));
export const odd = (row: PickerRow) => pickWhere(row, (index) => index % 2 === oddPlace(row));
export const even = (row: PickerRow) => pickWhere(row, (index) => index % 2 !== oddPlace(row));
export const clear = (row: PickerRow) => pickWhere(row, () => false);

export function resetLayout(play: Play) {
  play.select?.forEach(clear);
}

/**
 * Draws a random bet and picks it. The text of a play that is typed in, and the ticked positions, are in the result for
 * whoever keeps them. Nothing for a play that can't be counted.
 */
export function random(play: Play): RandomPick | undefined {
  const pick = BetCounter.random(play);
  if (!pick) return undefined;
  const { select } = pick;
  if (typeof select !== 'string') {
    play.select?.forEach((row, index) => {
      pickWhere(row, (place) => Boolean(select[index]?.includes(row.content[place] ?? '')));
    });
  }
  return pick;
}

interface PlayChoice {
  type: PlayType;
  play: Play;
}

export const playsOf = (type: PlayType): Play[] => type.detail.flatMap((group) => group.method);

/**
 * What a freshly loaded configuration opens on: the play that was chosen before, if the lottery has it, else the first
 * play of the type that the server marks, or of the first type.
 */
export function bind(types: PlayType[], previousPlay?: string): PlayChoice | undefined {
  for (const type of previousPlay ? types : []) {
    const play = playsOf(type).find(({ name }) => name === previousPlay);
    if (play) return { type, play };
  }
  const type = types.find(({ selected }) => isOn(selected)) ?? types[0];
  const play = type && playsOf(type)[0];
  return play && { type, play };
}
