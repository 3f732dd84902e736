import type { Play } from '../types';

const OWN_ODDS = new Set(['teshuhao_qiansan', 'teshuhao_zhongsan', 'teshuhao_housan', 'douniu', 'gy_sum']);
/** Odds are given for the first half of the options; the other half mirrors them. */
const MIRRORED_ODDS = new Set(['gy_dxds', 'hezhi_hezhi_hezhi']);

/** The odds of each option, in the order of the first row, of a play that pays its options differently. */
export function optionOdds({ name, maxOdds, select = [] }: Play): string[] | undefined {
  const odds = maxOdds.split(',');
  if (OWN_ODDS.has(name)) return odds;
  if (MIRRORED_ODDS.has(name)) return [...odds, ...[...odds].reverse()];
  if (name === 'daxiaodanshuang_hezhi') return select[0]?.content.map(() => odds[0] ?? '');
  if (name.startsWith('longhu_longhu_')) {
    const [low = '', high = low] = [...odds].sort((a, b) => Number(a) - Number(b));
    return [low, low, high];
  }
  return undefined;
}

/** The odds of the best outcome that these picks can have. */
export function bestOdds(play: Play, picks: readonly (readonly string[])[]): number {
  const odds = play.maxOdds.split(',').map(Number);
  if (odds.length === 1) return odds[0] ?? 0;

  const ofOptions = optionOdds(play);
  if (ofOptions) {
    const options = play.select?.[0]?.content ?? [];
    return Math.max(...(picks[0] ?? []).map((item) => Number(ofOptions[options.indexOf(item)] ?? 0)));
  }
  const pickedRows = picks.flatMap((row, index) => (row.length ? [index] : []));
  // One value for each number of rows that a bet runs through.
  if (play.name === 'daxiaodanshuang_chuanguan') return odds[pickedRows.length - 1] ?? 0;
  // One value for each row.
  if (odds.length === picks.length) return Math.max(...pickedRows.map((row) => odds[row] ?? 0));
  return Math.max(...odds);
}
