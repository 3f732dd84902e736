/*
 * Holds the state of each hall: members with their rights, connected listeners, and the history of
 * events. Members enter through admit, and actions are checked with allowed against the current
 * state, so a mute or block works from the next action on. Everything said or changed passes
 * through tell, which builds the event, keeps it and sends it to the listeners; batchFor later
 * reads the same entries back, seen by one user. All of it is in memory and begins anew with
 * newHalls.
 */
import type { Account } from '../accounts';
import { Refusal } from '../handler';
import { avatars, disc } from '../site/pictures';
import { epochSeconds } from '../time';

const HALL_CODE = '888888';
export const ADMINISTRATOR = 'host01';
/**
 * The only addRule that admit checks; other halls are closed, if at all, by their threshold.
 */
const VIP_RULE = 3;
const BATCH = 20;

type Group = 'super' | 'admin' | 'special' | 'normal' | 'bot';
export type Right = 'login' | 'chat' | 'share' | 'envelope' | 'follow' | 'notice' | 'mute' | 'block';

/**
 * One object for each user and hall, changed in place and never replaced, since envelopes and
 * shared bets hold on to it. login 0 is blocked, chat 0 is muted.
 */
export interface Member {
  userName: string;
  nickname: string;
  userPic: string;
  group: Group;
  login: 0 | 1;
  chat: 0 | 1;
}

type Event = Record<string, unknown> & { type: number; mId: string };

/** An event as the hall keeps it: for everybody, or for one alone. Those mentioned get it as a mention. */
interface Entry {
  event: Event;
  only?: string;
  mentioned?: string[];
  isDeleted?: boolean;
}

/** Somebody who is connected. */
export interface Listener {
  userName: string;
  hear: (event: object) => void;
}

interface Settings {
  id: number;
  name: string;
  title: string;
  iconUrl: string;
  addRule: number;
  notices: string[];
  lotteryIds: number[];
  /** Why nobody gets in. */
  threshold?: string;
}

export const isAdmin = ({ group }: Member) => group === 'admin' || group === 'super';

export const personOf = ({ userName, profile }: Account) => ({
  userName,
  nickname: String(profile.nickname ?? ''),
  userPic: String(profile.userPic ?? avatars[0]),
});

/**
 * Makes a copy for those mentioned, so the kept event has its own type for everybody else.
 */
const asSeenBy = (userName: string, { event, mentioned }: Entry) =>
  mentioned?.includes(userName) ? { ...event, type: 3 } : event;

export class Hall {
  allMute: 0 | 1 = 0;
  readonly members = new Map<string, Member>();
  readonly listeners = new Set<Listener>();
  /** Oldest first. */
  private entries: Entry[] = [];
  /**
   * Only grows, even when the history is cleared, so the ids that the hall gives out do not
   * repeat.
   */
  private told = 0;

  constructor(
    readonly settings: Settings,
    private readonly now: () => number,
    private readonly administrators: string[],
  ) {}

  /** Makes him a member, if the hall takes him. Whoever is one needs no code again. */
  admit(account: Account, code: unknown): Member | undefined {
    const { threshold, addRule } = this.settings;
    if (threshold || account.identity === 'guest') return undefined;
    const known = this.members.get(account.userName);
    // In such a hall a code that is given must be right, even from a member; giving none is fine
    // only for a member.
    if (addRule === VIP_RULE && (code ? code !== HALL_CODE : !known)) return undefined;
    const group = this.administrators.includes(account.userName) ? 'admin' : account.identity;
    // A known member keeps his group, login and chat, so coming in again does not lift a mute or
    // block; only name and picture are renewed.
    const member = Object.assign(known ?? ({ group, login: 1, chat: 1 } as const), personOf(account));
    this.members.set(member.userName, member);
    return member;
  }

  rightsOf(member: Member): Record<Right | 'allMute', number> {
    const { login, chat } = member;
    // 1 for administrators, 0 for others.
    const rules = Number(isAdmin(member));
    const { allMute } = this;
    return { login, chat, allMute, share: 1, envelope: 1, follow: 1, notice: rules, mute: rules, block: rules };
  }

  /** The member of that name, if he has the right. */
  allowed(userName: string, right: Right = 'login'): Member {
    const member = this.members.get(userName);
    if (!member?.login) throw new Refusal(108010, '您不在该大厅');
    // Administrators can speak through their own mute and that of the hall. Chat is checked apart
    // from the rest, because rightsOf reports chat and allMute as they are, without this
    // exception.
    if (right === 'chat' && !isAdmin(member) && (!member.chat || this.allMute)) throw new Refusal(108011, '禁言中');
    if (right !== 'chat' && !this.rightsOf(member)[right]) throw new Refusal(108012, '没有权限');
    return member;
  }

  isOnline = ({ userName }: Member) => [...this.listeners].some((listener) => listener.userName === userName);

  /** Tells whom it concerns, and keeps it. Who the sender is, the hall knows better than he says. */
  tell(type: number, data: object, { from, more, ...audience }: Telling = {}) {
    // Counted first, so the first event of hall 1 is hall-1-1. The fields of more are spread after
    // that id, so an mId in it takes the place of the hall's own.
    this.told += 1;
    const { userName, nickname, userPic, group } = from ?? {};
    const event = {
      type,
      mId: `hall-${this.settings.id}-${this.told}`,
      createdTime: epochSeconds(this.now()),
      ...(from && { userName, nickname, userPic, group, isAdmin: isAdmin(from) }),
      ...more,
      data,
    };
    const entry = { event, ...audience };
    // Those who come are greeted once.
    if (type !== 2) this.entries.push(entry);
    // Goes by name, so a user with several connections hears it on each.
    for (const { userName: name, hear } of this.listeners) {
      if (!entry.only || entry.only === name) hear(asSeenBy(name, entry));
    }
  }

  /** What came before `lastMid`, newest first. */
  batchFor(userName: string, lastMid: unknown): Event[] {
    // Without lastMid the batch starts from the newest entry; an id that is not found gives -1 and
    // so an empty batch. Deleted entries are still searched, so a client can go on from a message
    // that has since been deleted.
    const end = lastMid ? this.entries.findIndex(({ event }) => event.mId === lastMid) : this.entries.length;
    // Filtering comes before the cut, so hidden entries do not use up places. With 50 visible
    // entries the first batch is 50 down to 31, and asking again with the id of 31 gives 30 down
    // to 11.
    return this.entries
      .slice(0, Math.max(0, end))
      .filter(({ only, isDeleted }) => !isDeleted && (!only || only === userName))
      .slice(-BATCH)
      .map((entry) => asSeenBy(userName, entry))
      .reverse();
  }

  delete(mId: unknown) {
    const entry = this.entries.find(({ event, isDeleted }) => event.mId === mId && !isDeleted);
    if (!entry) throw new Refusal(108013, '消息不存在');
    // Marked and not removed, so it keeps its place as a starting point for batchFor. Deleting it
    // twice is refused.
    entry.isDeleted = true;
    this.tell(15, { mId });
  }

  clear() {
    this.entries = [];
  }
}

interface Telling extends Pick<Entry, 'only' | 'mentioned'> {
  from?: Member;
  /** Further members of the event. */
  more?: object;
}

/**
 * A function, so each set of halls gets settings of its own; editing the notices of one does not
 * reach another.
 */
const settings = (): Settings[] => [
  {
    id: 1,
    name: '综合大厅',
    title: '聊天、晒单、抢红包',
    iconUrl: disc('sun', 'c77700'),
    addRule: 1,
    notices: ['欢迎来到综合大厅，请文明发言', '请勿相信私下转账与代投，谨防受骗'],
    lotteryIds: [1, 11, 41, 71],
  },
  {
    id: 2,
    name: '贵宾厅',
    title: '凭邀请序号进入',
    iconUrl: disc('crown', 'b07d10'),
    addRule: VIP_RULE,
    notices: [],
    lotteryIds: [2],
  },
  {
    id: 3,
    name: '高手厅',
    title: '近七日投注满五万元并且充值满一万元的会员可以进入',
    iconUrl: disc('gem', '0f6397'),
    addRule: 2,
    notices: [],
    lotteryIds: [],
    threshold: '近七日投注需满50000元,近七日充值需满10000元',
  },
];

const NICKNAMES = ['清风', '', '阿杰', '晚晴', '', '海阔天空'];

export function newHalls(now: () => number, administrators: string[]): Hall[] {
  const halls = settings().map((one) => new Hall(one, now, administrators));
  // Enough members for more than two pages. They never come.
  for (let n = 0; n < 45; n += 1) {
    const userName = n === 0 ? 'owner01' : `member${String(n).padStart(2, '0')}`;
    const group = n === 0 ? 'super' : n < 3 ? 'special' : 'normal';
    const person = { userName, nickname: NICKNAMES[n % 6] ?? '', userPic: avatars[n % avatars.length] ?? '' };
    halls[0]?.members.set(userName, { ...person, group, login: 1, chat: 1 });
  }
  return halls;
}

export function hallOf(halls: Hall[], id: unknown): Hall {
  // Takes '1' as well as 1. A missing id becomes NaN, which equals nothing, and is refused.
  const hall = halls.find(({ settings }) => settings.id === Number(id));
  if (!hall) throw new Refusal(108014, '大厅不存在');
  return hall;
}
