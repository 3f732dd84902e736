/*
 * Lists missions with their progress and pays the reward of a finished one. `missionsOf` builds
 * the list afresh for each call, so the list route, the claim and `hasReward` judge by the same
 * state. What lasts between calls is the payment under the key `mission` plus the id, which has to
 * read the same in `isPaid` and `payOnce`.
 */
import { isPaid, movedSince, payOnce } from '../account/rewards';
import type { Account } from '../accounts';
import { pageOf, Refusal, type Routes, signedIn } from '../handler';
import { DAY, dayOf, startOfDay, writtenTime } from '../time';

const PAGE = 10;
/**
 * Counted from 1, because a filter of 0 means no filter in `getList`.
 */
const [RUNNING, CLAIMABLE, CLAIMED] = [1, 2, 3];

/** A group's id is also the type of its missions. */
const GROUPS = ['打码任务', '充值任务', '救援任务', '推广任务', '盈利任务'].map((mgName, i) => ({
  mgId: i + 1,
  mgName,
}));

/** Still listed as claimable, although its time is over. */
const LAPSED = 3;

/**
 * `missionsOf` takes these apart by position, so a new or moved element has to be changed there
 * too.
 */
type Terms = [muId: number, name: string, group: number, period: number, reward: number, done: number, goal: number];

/**
 * Progress here is fixed and doesn't follow the account. The invitations get ids 10 to 16 and pay
 * 6 a friend: ten friends are mission 13, worth 60.
 */
const FIXED: Terms[] = [
  [1, '累计充值有礼', 2, 4, 8.5, 1000, 1000],
  [2, '每周充值挑战', 2, 2, 28, 1000, 5000],
  [LAPSED, '限时救援金', 3, 3, 18, 500, 500],
  [4, '每周盈利奖', 5, 2, 1888, 31_400, 50_000],
  ...[1, 3, 5, 10, 20, 50, 100].map((count, i): Terms => [10 + i, `邀请${count}位好友`, 4, 4, 6 * count, 0, count]),
];

function missionsOf(account: Account, now: number) {
  const today = startOfDay(now);
  // The day's number serves as the id, so each day brings a new mission that can be paid again.
  const daily: Terms = [dayOf(now), '每日投注', 1, 1, 3, movedSince(account, '投注', today), 100];
  return [daily, ...FIXED].map(([muId, misName, mgType, periodType, commission, accumulation, goal]) => {
    // The lapsed mission begins a week back, so its seven days end one second before today.
    const start = muId === LAPSED ? today - 7 * DAY : today;
    const [startTime, endTime] = [start, start + (periodType === 1 ? 1 : 7) * DAY - 1000].map(writtenTime);
    return {
      ...{ muId, misName, mgType, periodType, commission, accumulation, goal, startTime, endTime },
      status: isPaid(account, `mission ${muId}`) ? CLAIMED : accumulation >= goal ? CLAIMABLE : RUNNING,
      imgUrl: '',
      synopsis: `进度达到${goal}即可领取${commission}元`,
      description: '奖励须在可领时间内手动领取，领取后直接存入余额。',
      receivableTime: startTime,
      canReceiveStartTime: startTime,
      canReceiveEndTime: endTime,
    };
  });
}

/**
 * The lapsed mission has reached its goal but can't be claimed, and counting it would announce a
 * reward that `getReward` refuses.
 */
export const hasReward = (account: Account, now: number) =>
  missionsOf(account, now).some(({ muId, status }) => status === CLAIMABLE && muId !== LAPSED);

export const missionRoutes: Routes = {
  'api/Mission/getGroup': () => GROUPS,
  'api/Mission/getList': (call) => {
    const { period, status, groupId, page } = call.body;
    // A filter that is missing, not a number or not above zero lets everything pass.
    const passes = (wanted: unknown, value: number) => !(Number(wanted) > 0) || Number(wanted) === value;
    const missions = missionsOf(signedIn(call), call.now).filter(
      (one) => passes(period, one.periodType) && passes(status, one.status) && passes(groupId, one.mgType),
    );
    return { totalCount: missions.length, list: pageOf(missions, { page, count: PAGE }) };
  },
  'api/Mission/getReward': (call) => {
    const account = signedIn(call);
    const mission = missionsOf(account, call.now).find(({ muId }) => muId === Number(call.body.muId));
    // Yesterday's daily mission is no longer in the list, so claiming it ends here as well.
    if (!mission || mission.muId === LAPSED) throw new Refusal(700001, '任务已过期');
    if (mission.status === RUNNING) throw new Refusal(700004, '未达到领取条件');
    payOnce(account, `mission ${mission.muId}`, mission.commission, '任务奖励', call.now);
  },
};
