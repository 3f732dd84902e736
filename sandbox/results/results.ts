/*
 * Offers the trend charts of lottery draws and the results of matches as one feature. The trend
 * route checks the request, reshapes the past draws and leaves the chart itself to `trendOf`.
 */
import type { Feature } from '../feature';
import { Refusal } from '../handler';
import type { startLotteries } from '../lottery/lottery';
import type { Fixtures } from '../sports/fixtures';
import { sportResultRoutes } from './sportResults';
import { trendOf } from './trends';

/** Trend charts of the lotteries' own draws, and what has become of the matches. */
export function startResults(lotteries: ReturnType<typeof startLotteries>, fixtures: Fixtures): Feature {
  return {
    routes: {
      ...sportResultRoutes(fixtures),
      'api_trend/Trend/getTrend': (call) => {
        const { act, count = 30, sort = 'desc', type = 'basic' } = call.body;
        // Converted first, since the figures may arrive as text.
        if (Number(act) !== 10058 || ![30, 50, 100].includes(Number(count))) throw new Refusal(100001, '参数错误');
        const lottery = lotteries.asked(call);
        const draws = lotteries.history(lottery, call.now, Number(count)).map((row) => ({
          issueNo: row.issueNo,
          numbers: row.prizeNumber.split(','),
          date: row.prizeTime.slice(0, 10),
        }));
        // Charts count missed draws forward in time and so need the oldest first; `sort` affects
        // just the order of the finished rows.
        return trendOf(lottery, String(type), { draws: draws.reverse(), isNewestFirst: sort !== 'asc' });
      },
    },
  };
}
