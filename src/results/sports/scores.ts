import type { ScoreField, Scores, Side } from './records';

const isWord = (field: ScoreField) => typeof field === 'string' && Number.isNaN(Number(field));

/** The two columns of a sport's rows: their headings, and the periods that these name. */
export function scoreColumns(sport: string): { heading: string; period: string }[] {
  const whole = { heading: sport === 'tennis' ? '完赛' : '全场', period: '' };
  if (sport === 'tennis') return [whole, { heading: '让局', period: 'Handicap' }];
  return [whole, sport === 'basketball' ? { heading: '加时', period: 'Ot' } : { heading: '上半场', period: '1h' }];
}

/** "/" where there is no score. Of extra time and handicap the number 0 says that there was none. */
export function scoreCell(scores: Scores, side: Side, period: string): string {
  const field = scores[`${side}Score${period}`];
  const isNil = field === 0 && (period === '' || period === '1h');
  return isNil || (field && !isWord(field)) ? String(field) : '/';
}

/** What has become of a match, or of its first half, where that is no score. */
export function statusLine({ homeScore, homeScore1h }: Scores): string {
  const halfHasNoScore = homeScore1h === undefined || isWord(homeScore1h);
  if (isWord(homeScore)) return halfHasNoScore ? String(homeScore) : `全场:${homeScore}`;
  return homeScore !== undefined && isWord(homeScore1h) ? `上半场: ${homeScore1h}` : '';
}

const SETS = { 第一盘: '1st', 第二盘: '2nd', 第三盘: '3rd', 第四盘: '4th', 第五盘: '5th', 让局: 'Handicap' };

/** The rows of a match's detail by sport: their labels with their periods. */
export const PERIODS: Record<string, Record<string, string>> = {
  football: { 半场: '1h', 全场: '' },
  basketball: {
    第一节: '1q',
    第二节: '2q',
    第三节: '3q',
    第四节: '4q',
    上半场: '1h',
    下半场: '2h',
    加时: 'Ot',
    全场: '',
  },
  tennis: { ...SETS, '球员局数:大/小': 'Ou', 完赛: '' },
  snooker: { ...SETS, 完赛: '' },
};

/** A detail shows a field as it came; only extra time that wasn't played is struck out. */
export function detailCell(scores: Scores | undefined, side: Side, period: string): string {
  const field = scores?.[`${side}Score${period}`];
  return scores && period === 'Ot' && !field ? '/' : String(field ?? '');
}
