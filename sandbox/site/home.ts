import type { Account } from '../accounts';
import { games, KINDS } from '../games/catalogue';
import { Refusal, type Routes, signedIn } from '../handler';
import { lotteries, lotteryIcon, takesBets } from '../lottery/lotteries';
import { DAY, MINUTE, writtenTime } from '../time';
import { avatars, poster } from './pictures';
import { sports } from './sports';
import { activities, bannerActivities, notices, sportWinners, winners } from './texts';

function writtenActivity(
  { picture, days: [start, finish], body, showsTime, ...activity }: (typeof activities)[0],
  now: number,
) {
  const today = now - ((now + DAY / 3) % DAY);
  return {
    ...activity,
    activityImage: poster(picture, 'banner'),
    activityMobileListImage: poster(picture, 'card'),
    activityTimeShow: showsTime,
    startTime: writtenTime(today + start * DAY),
    finishTime: writtenTime(today + finish * DAY - 1000),
    end: finish > 0 ? 'no' : 'yes',
    activityDescription: activity.activityName,
    activityDescriptionApp: body,
  };
}

const nothing = {
  id: 0,
  name: '',
  icon: '',
  description: '',
  categoryId: 0,
  sportId: 0,
  platformId: 0,
  isVertical: 0,
  dataType: '',
};

const lotteryEntries = [...lotteries]
  .sort((a, b) => Number(b.isHot) - Number(a.isHot))
  .filter(takesBets)
  .map((lottery) => {
    const { id, name, categoryId, period } = lottery;
    return {
      ...nothing,
      id,
      name,
      categoryId,
      icon: lotteryIcon(lottery),
      description: `每${period / 60}分钟一期`,
    };
  });
const sportEntries = sports.map(({ eventTypes, status, platformId = 0, ...sport }) => ({
  ...nothing,
  ...sport,
  platformId,
  sportId: platformId ? 0 : sport.id,
  description: status ? `${eventTypes.reduce((sum, { eventNum }) => sum + eventNum, 0)} 场赛事` : '即将上线',
}));
const gameEntries = games.map(({ kind, shelf, ...game }) => game);

/** The first ones that the home screen recommends come first in their list too. */
const ranked = <T>(entries: T[], from: number) =>
  entries.map((entry, i) => ({ ...entry, sort: from - i, time: 1_700_000_000 }));

function recommended() {
  const shelf = {
    ...nothing,
    id: 31,
    name: '银河电子 · 经典',
    platformId: 3,
    dataType: 'gameCategory',
    isTrialPlayable: 1,
  };
  return {
    digital: ranked(lotteryEntries, 100),
    sports: ranked(sportEntries, 92),
    game: ranked(
      gameEntries.filter(({ id }) => id % 100 === 1),
      96,
    ),
    gameCategory: ranked([shelf], 90),
  };
}

function recentPlays(account: Account) {
  const lists = { digital: lotteryEntries, sports: sportEntries, game: gameEntries };
  return account.recents.flatMap(({ type, id }) => {
    const entry = lists[type].find((one) => one.id === id);
    return entry ? [{ ...entry, type }] : [];
  });
}

function latestWinners(now: number) {
  const row = ([nickname, , won, minutesAgo]: (typeof winners)[0], i: number) => ({
    userName: nickname,
    nickname,
    avatar: avatars[i % avatars.length],
    winningBonus: won,
    time: Math.floor((now - minutesAgo * MINUTE) / 1000),
  });
  return {
    digital: winners.map((winner, i) => {
      const { name, icon, categoryId, id } = lotteryEntries.find((lottery) => lottery.id === winner[1]) ?? nothing;
      return { ...row(winner, i), lotteryName: name, lotteryIcon: icon, categoryId, lotteryId: id, sportId: 0 };
    }),
    sports: sportWinners.map((winner, i) => {
      const { name, icon, id } = sportEntries.find((sport) => sport.id === winner[1]) ?? nothing;
      return { ...row(winner, i + 5), lotteryName: name, lotteryIcon: icon, categoryId: 0, lotteryId: 0, sportId: id };
    }),
  };
}

const tab = (name: string, categoryId: number, isPlatform: 0 | 1 = 0) => ({ name, categoryId, isPlatform });
const lobbyTab = (name: string, type: string) => ({ name, type, url: [type] });

export const homeRoutes: Routes = {
  'api/Home/activity': ({ now }) =>
    activities
      .filter(({ activityId }) => bannerActivities.includes(activityId))
      .map((one) => writtenActivity(one, now)),
  'api/Home/activityList': ({ now }) => activities.map((one) => writtenActivity(one, now)),
  'api/Home/activityInfo': ({ body, now }) => {
    const activity = activities.find(({ activityId }) => activityId === Number(body.activityId));
    if (!activity) throw new Refusal(100401, '活动不存在');
    return writtenActivity(activity, now);
  },

  'api_talvix/Notice/getMarqueeNotice': () => notices.map(({ introduction }) => ({ introduction })),
  'api_digital/Notice/newsList': ({ now }) => ({
    result: notices.map(({ title, content, hoursAgo }) => ({
      title,
      content,
      createtime: writtenTime(now - hoursAgo * 60 * MINUTE),
    })),
  }),
  'api_talvix/Notice/getLatestWinningNotice': ({ now }) => latestWinners(now),

  'api_talvix/Lottery/getIndexTab': () => [
    tab('热门', 0),
    tab('彩票', 4),
    tab('体育', KINDS.sports),
    tab('真人', KINDS.live),
    tab('电子', KINDS.slots),
    tab('棋牌', KINDS.cards, 1),
    tab('捕鱼', KINDS.fishing, 1),
  ],
  'api_talvix/Lottery/getRecommendLottery': recommended,
  'api_talvix/Lottery/getLatelyMixPlayLottery': (call) => recentPlays(signedIn(call)),
  'api_talvix/Lottery/getHallTab': () => [
    lobbyTab('数字', 'digital'),
    lobbyTab('体育', 'sports'),
    lobbyTab('电竞', 'esport'),
    lobbyTab('电子', 'game'),
  ],
};
