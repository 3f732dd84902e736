/*
 * Ties issue clocks, draws, bets and play settings together into the routes and files of a server.
 * The time of a call picks an issue from the clock of its lottery, and drawOf gives the numbers of
 * that issue, so no list of issues or draws is kept here. The bet book and the saved plays receive
 * the same lookup functions that the routes use, which is why those are defined before them.
 */
import { type Call, type Files, Refusal, type Routes } from '../handler';
import { DAY, dateOf, epochSeconds, startOfDate } from '../time';
import { BetBook } from './bets';
import { betLimits, bonusDetails, playConfig, playIdMapping, playRules } from './catalogue';
import { type Draw, drawNumbers, drawRow, figures } from './draws';
import { type Issue, IssueClock } from './issues';
import { categoryNames, type Lottery, lotteries, lotteryIcon, takesBets, userRebate } from './lotteries';
import { markSixConfig, markSixGroups } from './markSix';
import { recordRoutes } from './records';
import { SavedPlays } from './savedPlays';

export interface LotteryOptions {
  /** Makes every lottery as quick as this, for tests: from one issue to the next, in seconds. */
  period?: number;
  /** Two servers with the same seed draw the same numbers. */
  seed?: string;
  /** Lays down what is drawn; undefined leaves it to the seed. */
  draw?: (lottery: Lottery, issueNo: string) => Draw | undefined;
}

/**
 * Shared by the file lookup and by the route that hands out the link, so that the two paths stay
 * equal.
 */
const MAPPING_FILE = 'talvix/play_id_mapping.json';

/** The lotteries of one server: what they draw and who has bet on them. */
export function startLotteries({ period, seed = 'talvix', draw }: LotteryOptions = {}) {
  // Keyed by the lottery object itself, not by its id: clockOf finds a clock just for the objects
  // in lotteries, and a copy would come back undefined behind the cast.
  const clocks = new Map(lotteries.map((lottery) => [lottery, new IssueClock(period ?? lottery.period)]));
  const clockOf = (lottery: Lottery) => clocks.get(lottery) as IssueClock;
  // A fixed draw wins over the seed, and undefined falls through to drawNumbers. Replies,
  // histories and the bet book go through here, so they agree on the numbers of an issue.
  const drawOf = (lottery: Lottery, issue: Issue) => draw?.(lottery, issue.no) ?? drawNumbers(seed, lottery, issue);

  // Compares as numbers, so "11" and 11 name the same lottery. A missing field becomes NaN, which
  // equals no id and ends in the refusal.
  const asked = (call: Call, field = 'lotteryId'): Lottery => {
    const lottery = lotteries.find((one) => one.id === Number(call.body[field]));
    if (!lottery) throw new Refusal(103020, '彩种不存在');
    return lottery;
  };
  const book = new BetBook({ lotteryOf: asked, clockOf, drawOf });
  const saved = new SavedPlays(asked);
  const history = (lottery: Lottery, time: number, count: number) =>
    clockOf(lottery)
      .drawn(time, count)
      .map((issue) => drawRow(lottery, issue, drawOf(lottery, issue)));

  function currentIssue(lottery: Lottery, now: number) {
    const clock = clockOf(lottery);
    const issue = clock.at(now);
    // The clock steps back across midnight, so the first issue of a day has the last one of the
    // day before as its predecessor.
    const last = clock.before(issue);
    // The last numbers stay empty until they are drawn: with one-minute issues that is the first 8
    // seconds of the current one. The false spread for categories other than 8 adds no field.
    return {
      lotteryId: lottery.id,
      lotteryName: lottery.name,
      issueNo: issue.no,
      lastIssueNo: last.no,
      endTime: epochSeconds(issue.end),
      serverTime: epochSeconds(now),
      lastEndTime: epochSeconds(last.end),
      lastPrizeNumber: last.drawnAt <= now ? drawOf(lottery, last).join(',') : '',
      ...(lottery.categoryId === 8 && { config: markSixGroups(dateOf(now)) }),
    };
  }

  function hallEntry(lottery: Lottery, now: number) {
    const { issueNo, endTime, serverTime, lastPrizeNumber } = currentIssue(lottery, now);
    const { id, name, categoryId, isHot } = lottery;
    const icon = lotteryIcon(lottery);
    return {
      id,
      name,
      icon,
      categoryId,
      isHot: Number(isHot),
      currentIssueNo: issueNo,
      endTime,
      serverTime,
      lastPrizeNumber,
    };
  }

  // Filtered once, and the source of the hall, the lists, the categories and the config files.
  // Draw-only lotteries still appear in the latest prizes, which go through lotteries instead.
  const open = lotteries.filter(takesBets);
  const categories = [...new Set(open.map((lottery) => lottery.categoryId))].map((id) => ({
    id,
    name: categoryNames[id] as string,
  }));
  const listed = (lottery: Lottery) => {
    const { id, name, categoryId } = lottery;
    return { id, name, categoryId, icon: lotteryIcon(lottery), status: 1, displayId: categoryId };
  };

  const routes: Routes = {
    'api_digital/LotteryIssue/getCurrentIssue': (call) => currentIssue(asked(call), call.now),
    'api_digital/LotteryIssue/getHistoryList': (call) => {
      // A date that cannot be read gives NaN here, and the next line then falls back to the time
      // of the call.
      const endOfDay = startOfDate(String(call.body.date)) + DAY;
      // Taking the earlier time keeps draws that are still to come out of the list when the date
      // is today or later.
      const until = Math.min(call.now, endOfDay || call.now);
      // A count that is missing, zero or not a number becomes 20, and 100 is the ceiling. The list
      // runs on into earlier days if the day has fewer draws than that.
      return history(asked(call), until, Math.min(Number(call.body.count) || 20, 100));
    },
    'api_digital/LotteryIssue/getTodayList': (call) =>
      clockOf(asked(call))
        .restOfDay(call.now)
        .map((issue) => ({ issueNo: issue.no, endTime: epochSeconds(issue.end) })),
    'api_digital/LotteryIssue/getLatelyPrizeIssueList': (call) =>
      lotteries.map((lottery) => {
        // drawn goes back until it has its one issue, so the first element exists and the cast
        // holds.
        const issue = clockOf(lottery).drawn(call.now, 1)[0] as Issue;
        const numbers = drawOf(lottery, issue);
        return {
          lotteryId: lottery.id,
          lotteryName: lottery.name,
          lotteryIcon: lotteryIcon(lottery),
          categoryId: lottery.categoryId,
          issueNo: issue.no,
          prizeTime: epochSeconds(issue.drawnAt),
          prizeNumber: numbers.join(','),
          ...figures(lottery.categoryId, numbers),
        };
      }),
    'api_digital/MarkSix/getLhcConfig': (call) => markSixConfig(String(call.body.date || dateOf(call.now))),

    'api_digital/Lottery/getHall': (call) =>
      (call.body.id ? [asked(call, 'id')].filter(takesBets) : open).map((lottery) => hallEntry(lottery, call.now)),
    'api_digital/Lottery/getList': () => open.map(listed),
    'api_digital/LotteryCategory/getList': () => categories,
    'api_digital/LotteryCategory/getCategoryDisplayList': () => categories,
    'api_digital/LotteryCategory/getLotteryList': () =>
      categories.map(({ id, name }) => ({
        displayId: id,
        displayName: name,
        lotteryList: open.filter((lottery) => lottery.categoryId === id).map(listed),
      })),
    'api_digital/LotteryPlay/getLotteryConfig': (call) => playConfig(asked(call), call.account ? userRebate : 0),
    'api_digital/LotteryPlay/betLimitSetting': (call) => betLimits(asked(call)),
    'api_digital/LotteryPlay/playRule': (call) => playRules(Number(call.body.categoryId)),
    'api_digital/Account/bonusDetails': (call) => bonusDetails(asked(call)),

    'api_digital/Bet/bet': book.place,
    ...recordRoutes(book),
    'api_digital/Keep/getKeepPlayList': saved.list,
    'api_digital/Keep/editKeepPlayList': saved.edit,
    'api_digital/Keep/getKeepPlayMapping': (call) => ({ url: `${call.origin}/files/${MAPPING_FILE}` }),
  };

  const files: Files = (path, now) => {
    if (path === MAPPING_FILE) return playIdMapping();
    const config = open.find(({ id }) => path === `talvix/lottery_play_config/${id}.json`);
    if (config) return playConfig(config);
    // Histories come as files some seconds after the API has them.
    const [, id, count, no] = /^talvix\/LotteryIssue\/(\d+)_(20|50)_(\d+)\.json$/.exec(path) ?? [];
    // A path that does not match leaves id undefined, which turns into NaN and finds no lottery.
    const lottery = lotteries.find((one) => one.id === Number(id));
    const issue = lottery && no ? clockOf(lottery).byNumber(no) : undefined;
    // The rows are taken as of the draw of the named issue, not as of now, so that issue is the
    // newest row however late the file is fetched. A one-minute issue ending at 00:01:00 is drawn
    // at 00:01:08 and has its file from 00:01:16.
    return lottery && issue && issue.filedAt <= now ? history(lottery, issue.drawnAt, Number(count)) : undefined;
  };

  return { routes, files, asked, history, settle: book.settle, book };
}
