import type { Openings, Phone } from '../phone';

const openFootball = ({ open }: Phone) => open('AllLeague', { id: 1, engName: 'football', name: '足球' });

/** The other screens lie over the list, and read what was chosen there. */
const overList =
  (...presses: (string | RegExp)[]) =>
  async (phone: Phone) => {
    await openFootball(phone);
    for (const name of presses) await phone.press(name);
  };

export const openings: Openings = {
  AllLeague: overList('早盘', '全部', '冠军', '雪原联', '关闭', '综合过关', /VS .* \d\.\d\d$/),
  SingleLeague: overList('今日', /全部玩法$/, '波胆', /所有比赛$/, /VS .* \d\.\d\d$/),
  LeagueFilter: overList('菜单', '筛选联赛'),
  LeagueSearcher: overList('搜索'),
  LeagueSearchResult: overList('搜索', '北境超级联赛'),
};
