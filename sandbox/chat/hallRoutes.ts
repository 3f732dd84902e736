/*
 * Answers the HTTP requests about halls: which there are, how to become a member, and what
 * administrators change in them. The rules about rights sit in Hall; visit combines sign-in, hall
 * and right into one check that the envelope and sharing routes use as well. A user has to get
 * through hallRole first, since that is where he is admitted, and the other checks look for him
 * among the members. Changes to muting and blocking are made on the hall's own objects and then
 * told to its listeners.
 */
import { type Call, Refusal, type Routes, signedIn } from '../handler';
import { lotteries, lotteryIcon } from '../lottery/lotteries';
import { type Hall, hallOf, isAdmin, type Right } from './halls';

export const HALL_API = 'api_talvix/interactiveHall';

const PAGE = 20;
/**
 * Both the order in which members are listed and the keys of the answer.
 */
const GROUPS = ['super', 'admin', 'special', 'normal'];

/** The hall that a request names, and its sender as a member who has the right. */
export function visit(halls: Hall[], call: Call, right?: Right) {
  // Throws a Refusal if a step fails. Without a right, Hall.allowed falls back to 'login', so the
  // caller must at least be a member who is not blocked.
  const account = signedIn(call);
  const hall = hallOf(halls, call.body.hallId);
  return { account, hall, member: hall.allowed(account.userName, right) };
}

/**
 * '1' and 1 give 1; '0', a missing value and text that is no number give 0.
 */
const flag = (value: unknown) => (Number(value) ? 1 : 0);
const tellRole = (hall: Hall, name: string, status: number, only?: string) =>
  hall.tell(10, { action: { name, status: String(status) } }, { only });
/** Who came last is first. */
const people = (hall: Hall) => [...hall.members.values()].reverse();

/** The list of halls, who may do what in them, and their administration. */
export const hallRoutes = (halls: Hall[]): Routes => ({
  // Asks for no sign-in. The sort value falls as the id rises: hall 1 gets 99, hall 3 gets 97.
  [`${HALL_API}/hallConfig`]: () =>
    halls.map(({ settings: { id, name, title, iconUrl, addRule } }) => ({
      ...{ id, name, title, iconUrl, addRule },
      ...{ status: 1, sort: 100 - id, messageLimit: 500, loginNotice: 1, ccuStatus: 1 },
    })),

  [`${HALL_API}/hallRole`]: (call) => {
    const account = signedIn(call);
    const hall = hallOf(halls, call.body.hallId);
    // Being turned away is no error here: the client gets the group 'guest' with a reason, if
    // there is one to give.
    const member = hall.admit(account, call.body.addCode);
    if (member) return { group: member.group, role: hall.rightsOf(member), uvcId: isAdmin(member) ? 0 : 2 };
    // The hall's own threshold goes before a wrong code. With no code sent there is no message at
    // all.
    const loginMessage = hall.settings.threshold ?? (call.body.addCode ? '邀请序号不正确' : undefined);
    return { group: 'guest', role: { login: 0 }, uvcId: 0, loginMessage };
  },

  [`${HALL_API}/carouselList`]: (call) =>
    hallOf(halls, call.body.hallId).settings.lotteryIds.flatMap((lotteryId) => {
      // An id without a lottery adds nothing to the list, as flatMap drops the empty array.
      const lottery = lotteries.find(({ id }) => id === lotteryId);
      return lottery ? { lotteryId, categoryId: lottery.categoryId, lotteryIcon: lotteryIcon(lottery) } : [];
    }),

  [`${HALL_API}/noticeList`]: (call) => ({ notice: hallOf(halls, call.body.hallId).settings.notices }),

  [`${HALL_API}/editNotice`]: (call) => {
    const { hall } = visit(halls, call, 'notice');
    const { Notice } = call.body;
    if (!Array.isArray(Notice)) throw new Refusal(108015, '公告格式有误');
    // Replaces the whole list, so the client has to send the notices it wants to keep; blank ones
    // are dropped.
    hall.settings.notices = Notice.map(String).filter((text) => text.trim() !== '');
  },

  [`${HALL_API}/editMute`]: (call) => {
    const { hall } = visit(halls, call, 'mute');
    hall.allMute = flag(call.body.status);
    tellRole(hall, 'allMute', hall.allMute);
  },

  [`${HALL_API}/editUserRole`]: (call) => {
    const { action, userName, status } = call.body;
    // Must come before the rest: action picks the right that is needed and is then used as the
    // name of the field to write.
    if (action !== 'chat' && action !== 'login') throw new Refusal(108016, '没有这项权限');
    const { hall, member } = visit(halls, call, action === 'chat' ? 'mute' : 'block');
    const other = hall.members.get(String(userName));
    if (!other) throw new Refusal(108017, '用户不存在');
    // Only the super administrator changes other administrators, and he cannot change himself.
    if (isAdmin(other) && (member.group !== 'super' || other === member)) throw new Refusal(108012, '不能更改管理员');
    other[action] = flag(status);
    // Told to that user alone, and before he is taken off the listeners, or he would not hear that
    // he is blocked.
    tellRole(hall, action, other[action], other.userName);
    if (other.login) return;
    for (const listener of hall.listeners) if (listener.userName === userName) hall.listeners.delete(listener);
  },

  [`${HALL_API}/deleteMessage`]: (call) => {
    const { hall, member } = visit(halls, call);
    if (!isAdmin(member)) throw new Refusal(108012, '没有权限');
    hall.delete(call.body.mId);
  },

  'api_talvix/InteractiveHall/userNum': (call) => {
    // Being signed in is enough; the counts are open to those who are not members.
    signedIn(call);
    const hall = hallOf(halls, call.body.hallId);
    // Whoever asks is there, though his socket may still be on its way.
    const online = people(hall).filter((one) => hall.isOnline(one) || one.userName === call.account?.userName);
    return { allUserCount: people(hall).length, onlineUserCount: online.length };
  },

  [`${HALL_API}/userList`]: (call) => {
    const { hall } = visit(halls, call, 'mute');
    // The sort is stable, so within a group the newest members stay first.
    const listed = people(hall)
      .filter((member) => call.body.status !== 'online' || hall.isOnline(member))
      .sort((one, other) => GROUPS.indexOf(one.group) - GROUPS.indexOf(other.group));
    // Page 3 starts at 40. The page is cut from the sorted list before grouping, so a group can
    // continue on the next page, and groups with nobody on this page are left out.
    const first = (Number(call.body.page ?? 1) - 1) * PAGE;
    const page = listed.slice(first, first + PAGE);
    const groups = GROUPS.map((name) => [name, page.filter(({ group }) => group === name)] as const);
    return {
      result: Object.fromEntries(groups.filter(([, members]) => members.length > 0)),
      count: listed.length,
      totalPage: Math.ceil(listed.length / PAGE),
    };
  },
});
