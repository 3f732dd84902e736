export type SportName = 'football' | 'basketball' | 'tennis' | 'snooker';

export interface League {
  id: number;
  sport: SportName;
  name: string;
  /** The first letter of its name as it is spoken. */
  letter: string;
  isHot: boolean;
  /** An even number of them: every round pairs them anew. */
  teams: string[];
}

const league = (id: number, sport: SportName, name: string, letter: string, isHot: boolean, teams: string): League => ({
  id,
  sport,
  name,
  letter,
  isHot,
  teams: teams.split(' '),
});

/** All made up. Some names are long and one has a hyphen, as real ones do. */
export const leagues: League[] = [
  league(101, 'football', '北境超级联赛', 'b', true, '雪原联 松江城 白桦竞技 冰湖流浪者 铁岭矿工 极光'),
  league(102, 'football', '海湾甲级联赛', 'h', true, '海港 灯塔山 珊瑚湾 圣马洛-德拉维加皇家体育俱乐部'),
  league(103, 'football', '高原杯', 'g', true, '云岭 雄鹰 红土城 格桑花'),
  league(
    104,
    'football',
    '群岛职业足球二十一岁以下青年预备队联赛',
    'q',
    false,
    '椰风 火山岛 南十字星大学二十一岁以下青年队 信天翁',
  ),
  league(105, 'football', '河谷联赛', 'h', false, '三江口 稻香 石桥 水车镇'),
  league(106, 'football', '草原联赛', 'c', false, '骏马 长风 敖包山 牧歌'),
  league(107, 'football', '沙洲杯', 's', false, '绿洲 驼铃 月牙泉 胡杨'),
  league(201, 'basketball', '都会篮球联赛', 'd', true, '钢铁巨人 飞鲨 夜枭 闪电 灰狼 赤焰'),
  league(202, 'basketball', '湖区女子篮球联赛', 'h', false, '天鹅 翠鸟 东湖理工大学女子篮球俱乐部 白鹭'),
  league(301, 'tennis', '翠湖公开赛', 'c', true, '林远 维克托·哈尔斯特伦-奥利维拉 周启明 安德烈·莫罗'),
  league(302, 'tennis', '金沙大师赛', 'j', false, '高桥悠 卢卡·贝里尼 沈舟 马特奥·里瓦'),
  league(401, 'snooker', '古城锦标赛', 'g', true, '许一杆 欧文·普赖尔 韩墨 康纳·惠特菲尔德'),
  league(402, 'snooker', '山城邀请赛', 's', false, '陆平 伊恩·莫斯 方圆 里斯·卡特莱'),
];

/** Football leagues of ten matches each, for whoever needs a long list. */
export const madeUpLeagues = (matches: number): League[] =>
  Array.from({ length: Math.ceil(matches / 10) }, (_, place) => {
    const teams = Array.from({ length: 20 }, (_, team) => `${place + 1}区${team + 1}队`);
    return league(1001 + place, 'football', `第${place + 1}区联赛`, 'd', false, teams.join(' '));
  });

/** A number from 0 to below 1 that is the same whenever it is asked for with the same words. */
export function chance(...words: (string | number)[]): number {
  let hash = 2166136261;
  for (const sign of words.join('/')) hash = Math.imul(hash ^ sign.charCodeAt(0), 16777619);
  hash = Math.imul(hash ^ (hash >>> 15), 2246822507);
  hash = Math.imul(hash ^ (hash >>> 13), 3266489909);
  return ((hash ^ (hash >>> 16)) >>> 0) / 2 ** 32;
}
