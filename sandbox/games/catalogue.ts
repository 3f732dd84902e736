import type { Drawing } from '../site/drawings';
import { disc } from '../site/pictures';

/** The kinds of games that the home screen has tabs for. */
export const KINDS = { sports: 1, live: 2, slots: 3, lotteries: 4, cards: 5, fishing: 6, eSports: 7 } as const;

interface Platform {
  id: number;
  name: string;
  description: string;
  icon: string;
  categoryId: number;
  isTrialPlayable: 0 | 1;
}

const platform = (
  id: number,
  name: string,
  description: string,
  categoryId: number,
  drawing: Drawing,
  colour: string,
  isTrialPlayable: 0 | 1 = 0,
): Platform => ({ id, name, description, icon: disc(drawing, colour), categoryId, isTrialPlayable });

/** Clients treat some ids in their own way: 4 to 7 open in the browser, 8 refuses trials, 11 is upright, 14 is hidden. */
export const platforms = [
  platform(1, '星海真人', '桌台实时直播', KINDS.live, 'crown', '5856d6'),
  platform(2, '御景真人', '经典桌台', KINDS.live, 'gem', '0f6397'),
  platform(3, '银河电子', '六十余款休闲游戏', KINDS.slots, 'gamepad', '0e86e3', 1),
  platform(12, '拾光电子', '轻松小品', KINDS.slots, 'sun', 'c77700', 1),
  platform(5, '木棉棋牌', '以棋会友', KINDS.cards, 'spade', 'ed7841'),
  platform(9, '雅集棋牌', '斗地主与麻将', KINDS.cards, 'spade', '2da05a', 1),
  platform(10, '蓝湾捕鱼', '海底风光', KINDS.fishing, 'fish', '0e86e3'),
  platform(13, '深蓝捕鱼', '多人同屏', KINDS.fishing, 'fish', '0f6397'),
  platform(8, '竞界体育', '赛事与直播', KINDS.sports, 'football', '0f6397'),
  platform(11, '赛点电竞', '即时电竞赛事', KINDS.eSports, 'gamepad', '5856d6'),
  platform(14, '彩票联盟', '', KINDS.lotteries, 'box', '7a86a2'),
];

/** Every platform sorts its games the same way. */
const SHELVES = ['经典', '休闲', '新品'];

export const shelvesOf = (platformId: number) =>
  SHELVES.map((name, i) => ({ id: platformId * 10 + i + 1, name, platformId }));

const FIRST = ['青瓷', '竹影', '云海', '麦田', '星轨', '晚灯', '潮汐', '雪原'];
const GAMES: Record<number, { names: string[]; drawings: Drawing[] }> = {
  [KINDS.live]: { names: ['百家乐', '龙虎', '骰宝', '轮盘', '牛牛'], drawings: ['crown', 'gem', 'dice', 'spade'] },
  [KINDS.slots]: {
    names: ['花园', '物语', '转轮', '宝匣', '集市', '剧场', '列车', '琴声'].flatMap((end) =>
      FIRST.map((word) => word + end),
    ),
    drawings: ['cherry', 'gem', 'moon', 'leaf', 'sun', 'crown'],
  },
  [KINDS.lotteries]: { names: [], drawings: [] },
  [KINDS.cards]: {
    names: ['斗地主', '二人麻将', '百人牛牛', '抢庄牌九', '十三水', '炸金花'],
    drawings: ['spade', 'gem'],
  },
  [KINDS.fishing]: { names: ['深海捕鱼', '珊瑚湾', '月下渔舟'], drawings: ['fish', 'moon'] },
  [KINDS.sports]: { names: ['体育赛事'], drawings: ['football'] },
  [KINDS.eSports]: { names: ['峡谷对决', '全球攻势'], drawings: ['gamepad'] },
};
const COLOURS = ['5856d6', '0e86e3', '2da05a', 'ed7841', '0f6397', 'c77700', '7a86a2'];

const pick = <T>(list: T[], i: number) => list[i % list.length] as T;

/** All games; `shelf` is the platform's own category, `kind` the home screen's. */
export const games = platforms.flatMap(({ id: platformId, name: platformName, categoryId: kind, isTrialPlayable }) => {
  const { names, drawings } = GAMES[kind] as { names: string[]; drawings: Drawing[] };
  // Platforms of one kind have much the same games, each with another at its head.
  const place = platforms.filter((one) => one.categoryId === kind).findIndex(({ id }) => id === platformId);
  // One of them is large, so that its games come in pages.
  const count = platformId === 3 ? names.length : Math.min(names.length, 12);
  return Array.from({ length: count }, (_, i) => ({
    id: platformId * 100 + i + 1,
    name: pick(names, i + place),
    icon: disc(pick(drawings, i), pick(COLOURS, i * 3 + platformId)),
    description: platformName,
    categoryId: 0,
    sportId: 0,
    platformId,
    isVertical: platformId === 11 || kind === KINDS.cards ? 1 : 0,
    isTrialPlayable,
    dataType: '',
    kind,
    shelf: pick(shelvesOf(platformId), i).id,
  }));
});

export type Game = (typeof games)[number];
