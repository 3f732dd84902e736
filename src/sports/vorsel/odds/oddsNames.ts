import type { Figure } from '@/app/lib/records';
import type { BettingInfo, OddsEntry, PriceRecord } from './records';

const SIDES: Record<string, string | undefined> = { h: '主', n: '和', c: '客' };

export const hasLine = (line: Figure | undefined): line is Figure => line !== undefined && line !== '';

/** A level handicap has no sign: nobody gives anything. */
const signed = (gives: boolean, line: Figure) =>
  hasLine(line) && Number(line) === 0 ? '0' : `${gives ? '-' : '+'}${line}`;

/** The keys of a handicap end in the side that they pick, in every form. */
const handicapName = (key: string, strong: Figure | undefined, line: Figure) =>
  signed(strong === (key.endsWith('h') ? 'H' : 'C'), line);

const totalName = (isOver: boolean, line: Figure | undefined) => (hasLine(line) ? (isOver ? '大' : '小') + line : '-');

/** What a price is called: the team where it picks one, and the outcome with its line. */
export function makeOddsName(
  oddsType: string,
  guestName: string,
  homeName: string,
  record: PriceRecord,
  key: string,
): [upper: string, lower: string] {
  const side = key.slice(-1);
  const team = { h: homeName, c: guestName }[side] ?? '-';
  const digits = key.match(/\d/g) ?? [];
  switch (oddsType) {
    case 'handicap':
      return [team, record.ratio === undefined ? '-' : handicapName(key, record.strong, record.ratio)];
    case '1x2':
      return [team, SIDES[side] ?? '和'];
    case 'ou':
      return ['-', key === 'iorOuh' ? totalName(false, record.ratioU) : totalName(true, record.ratioO)];
    case 'oe':
      return ['-', key === 'iorEoo' ? '单' : '双'];
    case 'ouTeam':
      return ['-', totalName(side === 'o', record[key.replace('ior', 'ratio')])];
    case 'correctScore':
      return ['-', digits.join(':') || 'Else'];
    case 'htFt':
      return ['-', [...key.slice(-2)].map((letter) => SIDES[letter]).join(':')];
    case 'totalGoals':
      return ['-', digits.join('-') || (key === 'iorOver' ? '7+' : '3+')];
    default:
      return ['-', '-'];
  }
}

/** What stands over a price in a list of matches. */
export function makeOddKeyDescription(entry: OddsEntry | undefined, key: string): string {
  const fixed = { iorMh: '1', iorMn: 'X', iorMc: '2' }[key];
  if (fixed) return fixed;
  if (!entry || !hasLine(entry.ratio)) return '-';
  if (entry.oddsType !== 'handicap') return entry.oddsName[1] ?? '-';
  return signed(entry.strong !== (key === 'iorRh' ? 'C' : 'H'), entry.ratio);
}

/** The outcome as its button on a match's screen writes it. */
export const outcomeName = ({ oddsKey, oddsName }: OddsEntry) => (oddsKey === 'iorOvh' ? '其他' : (oddsName[1] ?? ''));

/** What is picked, in full and with its present line. */
export function pickName(entry: BettingInfo): string {
  const { oddsType, oddsKey, oddsName } = entry;
  const { homeName = '', guestName = '' } = entry.schedule ?? entry.match;
  const [team] = oddsName;
  if (oddsType === 'handicap') return hasLine(entry.ratio) ? `${team} ${outcomeName(entry)}` : team;
  if (oddsType === 'ouTeam') return `${oddsKey.at(-2) === 'h' ? homeName : guestName} ${outcomeName(entry)}`;
  return team === '-' ? outcomeName(entry) : team;
}

/** The same pick at another line; undefined where its market has none. */
export function nameAtLine({ oddsType, oddsKey, oddsName }: OddsEntry, line: Figure, strong?: string) {
  const named = (lower: string): OddsEntry['oddsName'] => [oddsName[0], lower];
  if (oddsType === 'handicap') return named(handicapName(oddsKey, strong, line));
  if (oddsType === 'ou') return named(totalName(oddsKey.endsWith('c'), line));
  return oddsType === 'ouTeam' ? named(totalName(oddsKey.endsWith('o'), line)) : undefined;
}

/** "MM-DD" and "HH:mm", cut from the server's text: they are the same in every time zone. */
export function dayAndTime(beginTime = ''): [day: string, time: string] {
  const [, day = '-', time = '-'] = /^\d+-(\d+-\d+) (\d+:\d+)/.exec(beginTime) ?? [];
  return [day, time];
}
