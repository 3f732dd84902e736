import type { StyleProp, ViewStyle } from 'react-native';
import { Hint } from '../text/Hint';
import { showToast } from './toast';

// A site may limit how many days of records are asked for at once; 0 is no limit.

export const DayLimitHint = ({ limit, style }: { limit: number; style?: StyleProp<ViewStyle> }) =>
  limit > 0 ? <Hint text={`可查询${limit}天以内数据`} style={style} /> : null;

/** True, and says so, when the days are too many. */
export function refusesDays(days: number, limit: number): boolean {
  const areTooMany = limit > 0 && days > limit;
  if (areTooMany) showToast('超過可搜尋時間\n請重新輸入');
  return areTooMany;
}
