import { makeAutoObservable, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { PagedList } from '@/app/lib/pagedList';
import { singleFlight } from '@/app/lib/singleFlight';
import { post } from '@/app/net/httpClient';
import type { Person } from '../records';

export type MemberListKind = 'OnlineMember' | 'AllMember' | 'Banned' | 'RemoveLogin';
export type MemberRight = 'chat' | 'login';

export interface HallMember extends Person, Partial<Record<MemberRight, number>> {
  userName: string;
  group?: string;
  /** The group that the server has listed him under. */
  section: string;
}

interface MemberPage {
  result?: Record<string, HallMember[] | undefined>;
  count?: number;
  totalPage?: number;
}

interface Query {
  hallId: number;
  status?: 'online';
}

const SECTIONS = { super: '超级管理员', admin: '管理员', special: '特殊代理', normal: '普通用户' };

/** The members of a hall as far as they are loaded, in their groups, and those of them that a search finds. */
export class HallMembers {
  keyword = '';
  /** Of the whole list, by the server. */
  private count = 0;

  readonly list: PagedList<HallMember, Query> = new PagedList(async (query, page) => {
    const reply = await post<MemberPage>('HALLUSERLIST', { ...query, page });
    const rows = Object.keys(SECTIONS).flatMap((section) =>
      asList(reply?.result?.[section]).flatMap((member) => (member.userName ? { ...member, section } : [])),
    );
    runInAction(() => {
      if (query === this.query) this.count = reply?.count ?? 0;
    });
    return { rows, isLast: page >= (reply?.totalPage ?? 0) };
  });

  private query: Query | undefined = undefined;

  constructor() {
    makeAutoObservable<this, 'query'>(this, { list: false, query: false, changeRight: false }, { autoBind: true });
  }

  /** Who comes or goes between two pages moves the others: nobody stands twice for that. */
  private get matches(): HallMember[] {
    const wanted = this.keyword.toLowerCase();
    const members = new Map(this.list.rows.map((member) => [member.userName, member]));
    return [...members.values()].filter(({ userName }) => String(userName).toLowerCase().includes(wanted));
  }

  /** All four, though empty; during a search those with a match. */
  get sections() {
    return Object.entries(SECTIONS)
      .map(([key, title]) => ({ key, title, data: this.matches.filter(({ section }) => section === key) }))
      .filter(({ data }) => !this.keyword || data.length > 0);
  }

  get itemCount() {
    return this.keyword ? this.matches.length : this.count;
  }

  getHallUsers(hallId: number, status?: 'online'): Promise<Outcome> {
    this.query = { hallId, ...(status && { status }) };
    return this.list.open(this.query);
  }

  search(keyword: string) {
    this.keyword = keyword;
  }

  /** Grants what he lacks, or takes what he has. One change at a time: another one meanwhile answers nothing. */
  changeRight = singleFlight((member: HallMember, action: MemberRight) =>
    outcomeOf(async () => {
      const { userName } = member;
      const status = member[action] ? 0 : 1;
      const hallId = this.query?.hallId;
      await post('HALLEDITUSER', { userName, action, status, hallId });
      if (hallId !== this.query?.hallId) return;
      this.list.change((rows) => rows.map((row) => (row.userName === userName ? { ...row, [action]: status } : row)));
    }),
  );

  clearHallMembers() {
    this.list.clear();
    this.query = undefined;
    this.keyword = '';
    this.count = 0;
  }
}
