import { asList } from '@/app/lib/asList';
import { PagedList } from '@/app/lib/pagedList';
import { userBound } from '@/app/lib/userBound';
import { post } from '@/app/net/httpClient';

/** No screen reads it; theirs is `MemberReport`. The plain list of a team, page by page. */
class TeamManagerStore {
  readonly list = new PagedList<object, object>(async (query, page) => {
    const reply = await post<{ result?: object[] }>('GETTEAMLIST', page === 1 ? query : { ...query, page });
    const rows = asList(reply?.result);
    return { rows, isLast: rows.length === 0 };
  });

  constructor() {
    userBound(this.list.clear);
  }

  get loading() {
    return this.list.state === 'loading';
  }

  getTeamList = (query: object) => this.list.open(query);
  loadMore = () => this.list.loadMore();
}

export const teamManager = new TeamManagerStore();
