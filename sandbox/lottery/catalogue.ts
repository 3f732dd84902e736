import { fiveDigitTypes, threeDigitTypes } from './digitPlays';
import { categoryNames, type Lottery, userRebate } from './lotteries';
import { bullTypes, diceTypes, elevenTypes, fanTypes, raceTypes, thirtyNineTypes } from './numberPlays';
import { eggTypes, markSixTypes } from './optionPlays';
import type { NewType, Play, PlayType } from './plays';

/** Elsewhere every order is cancelled after the draw. */
const PAID_CATEGORIES = [1, 2, 5, 8];
const FIRST_PASS_ID = 696;

function numbered(categoryId: number, types: NewType[]): PlayType[] {
  let next = categoryId * 1000;
  // Clients know the ids of 正码过关: 13 for each of its six positions.
  let nextPass = FIRST_PASS_ID;
  return types.map((type) => ({
    ...type,
    groups: type.groups.map(({ label, plays }) => ({
      label,
      plays: plays.map(({ wins, ...play }) => ({
        ...play,
        ...(PAID_CATEGORIES.includes(categoryId) && { wins }),
        id: type.name === 'zmgg' ? nextPass++ : next++,
      })),
    })),
  }));
}

const catalogue = new Map(
  Object.entries<NewType[]>({
    1: fiveDigitTypes,
    2: diceTypes,
    3: elevenTypes,
    4: threeDigitTypes,
    5: raceTypes,
    6: eggTypes,
    8: markSixTypes,
    9: bullTypes('pk_niuniu'),
    10: bullTypes('shishi_niuniu'),
    11: fanTypes('pkft'),
    12: fanTypes('ssft'),
    13: thirtyNineTypes,
  }).map(([id, types]) => [Number(id), numbered(Number(id), types)]),
);

/** What can be bet on in a category; nothing where there are draws only. */
export const typesOf = (categoryId: number): PlayType[] => catalogue.get(categoryId) ?? [];

const playsOf = (type: PlayType) => type.groups.flatMap((group) => group.plays);

export function findPlay(categoryId: number, id: number) {
  for (const type of typesOf(categoryId)) {
    for (const group of type.groups) {
      const play = group.plays.find((one) => one.id === id);
      if (play) return { play, group, type };
    }
  }
  return undefined;
}

// ---- Odds ----

const MAX_REBATE = 9;
const share = (part: number) => (play: Play) => play.fair.map((odds) => Math.floor(odds * part + 0.001) / 1000);
/** In thousandths of a fair price: what a player gets without rebate, and with the highest one. */
const lowest = share(900);
const highest = share(990);

/** The prices at a player's rebate, worked out as clients do. */
export const oddsOf = (play: Play, rebate: number) =>
  highest(play).map((max, index) => {
    const min = lowest(play)[index] as number;
    return Math.floor((((max - min) / MAX_REBATE) * rebate + min) * 1000) / 1000;
  });

// ---- What clients are told ----

/** With a rebate the odds are final; without one they are the range from which clients work out the player's. */
export function playConfig(lottery: Lottery, rebate?: number) {
  return {
    categoryId: lottery.categoryId,
    name: lottery.name,
    liveUriRtmp: '',
    liveUriHls: '',
    liveUriHlsForMobile: '',
    liveDelayTime: 0,
    liveCycle: '',
    layout: typesOf(lottery.categoryId).map((type, index) => ({
      label: type.label,
      name: type.name,
      selected: index === 0 ? 1 : 0,
      hasContent: true,
      rule: Object.fromEntries(explained(type).map((play) => [play.id, hints(type, play)])),
      detail: type.groups.map((group) => ({
        label: group.label,
        method: group.plays.map((play) => ({
          playId: play.id,
          label: play.label,
          name: play.alias,
          aliasName: play.alias,
          maxOdds: (rebate === undefined ? highest(play) : oddsOf(play, rebate)).join(','),
          minOdds: lowest(play).join(','),
          maxRebate: MAX_REBATE,
          defaultRebate: 0,
        })),
      })),
    })),
  };
}

/** Options need no hints of their own: clients show those of the first one in the group. */
const explained = (type: PlayType) =>
  type.groups.flatMap(({ plays }) => plays.filter((play, index) => index === 0 || !play.read('', [])));

const hints = (type: PlayType, play: Play) => ({
  tips: `${type.label}“${play.label}”：选好号码后按注计算金额，每注一份本金。`,
  help: play.wins
    ? '所选内容与当期开奖号码相符即中奖，奖金为单注金额乘以赔率。'
    : '本玩法暂不派奖，开奖后自动撤单并退还本金。',
  example: '',
});

/** The names behind the play ids of Mark Six. */
export function playIdMapping() {
  // Clients show each 连码, 自选不中 and 中一 play as a group of its own, and 正码过关 as one group.
  const ownGroup = ['lianma', 'zxbz', 'zy'];
  return Object.fromEntries(
    typesOf(8).flatMap((type) =>
      type.groups.flatMap((group) =>
        group.plays.map(({ id, label }) => {
          const subPlayName = ownGroup.includes(type.name) ? label : type.name === 'zmgg' ? type.label : group.label;
          return [id, { playName: type.label, subPlayName, layoutName: type.name, label }];
        }),
      ),
    ),
  );
}

export const bonusDetails = (lottery: Lottery) =>
  typesOf(lottery.categoryId).map((type) => ({
    typeName: type.label,
    typeRebate: userRebate,
    playInfo: type.groups.flatMap((group) =>
      group.plays.map((play) => ({
        playName: group.label === play.label ? play.label : `${group.label} ${play.label}`,
        playOdds: oddsOf(play, userRebate).join(' / '),
      })),
    ),
  }));

/** In yuan: the most on one number in an issue, and on one bet. */
export const LIMITS = { itemBetMax: 50_000, stakeBetMax: 10_000 };
export const betLimits = (lottery: Lottery) =>
  typesOf(lottery.categoryId).map(({ label }) => ({ name: label, ...LIMITS }));

export function playRules(categoryId: number) {
  const types = typesOf(categoryId);
  const cancelled = refunded(types);
  return {
    introduce: {
      timing: [
        { title: categoryNames[categoryId], content: '每日00:00至24:00不间断开奖，每期截止投注后数秒公布号码。' },
      ],
      simpleIntro: [
        { content: `共有${types.length}类玩法，可在投注页的“全部玩法”中选择。` },
        {
          content: '派奖与撤单：',
          children: [
            { content: '中奖金额在开奖后自动存入账户余额。' },
            ...(cancelled.length
              ? [
                  {
                    content: '以下玩法开奖后自动撤单并退还本金：',
                    children: cancelled,
                    ps: '余额变动以账户明细为准。',
                  },
                ]
              : []),
          ],
        },
      ],
    },
    rule: types.map((type) => ({
      title: type.label,
      children: type.groups.map(({ label, plays }) => ({
        title: label,
        children: [{ title: '中奖说明', content: hints(type, plays[0] as Play).help }],
      })),
    })),
  };
}

const refunded = (types: PlayType[]) =>
  types.flatMap((type) => {
    const plays = playsOf(type).filter((play) => !play.wins);
    if (plays.length === 0) return [];
    return [
      {
        title: type.label,
        content: plays.length === playsOf(type).length ? '全部' : plays.map((play) => play.label).join('、'),
      },
    ];
  });
