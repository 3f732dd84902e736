type Names = Record<string, string | undefined>;

export const eventConfigs: Names = {
  early: '早盘',
  inPlayNow: '滚球',
  outright: '冠军',
  parlay: '综合过关',
  today: '今日',
};

export const stageTypes: Names = {
  all: '不限',
  ft: '全场',
  '1q': '第一节',
  '2q': '第二节',
  '1h': '上半场',
  '3q': '第三节',
  '4q': '第四节',
  '2h': '下半场',
};

/** Under this odds type a match's screen gathers `MAIN_ODDS_TYPES`. */
export const oddsHp12OuKey = 'handicap-1x2-ou';
export const MAIN_ODDS_TYPES = ['handicap', '1x2', 'ou', 'ouTeam', 'oe'];

export const oddsTypes: Names = {
  handicap: '让球',
  '1x2': '独赢',
  ou: '大小',
  oe: '单双',
  ouTeam: '球队得分大小',
  [oddsHp12OuKey]: '让球/独赢/大小',
  correctScore: '波胆',
  htFt: '半场/全场',
  totalGoals: '总入球',
  all: '全部',
};

/** The markets that lists and matches are asked for. */
export const MATCH_PLAY_TYPES = '1x2-handicap-ou-oe';

const homeWins = ['10', '20', '21', '30', '31', '32', '40', '41', '42', '43'];

/** Home wins, draws with "any other score", guest wins. */
export const CORRECT_SCORE_COLUMNS = [
  homeWins.map(([more, less]) => `iorH${more}c${less}`),
  [...[0, 1, 2, 3, 4].map((goals) => `iorH${goals}c${goals}`), 'iorOvh'],
  homeWins.map(([more, less]) => `iorH${less}c${more}`),
];

/** Where a price record of each odds type holds its prices. */
export const oddsKeysByType: Record<string, string[] | undefined> = {
  handicap: ['iorRh', 'iorRc'],
  ou: ['iorOuc', 'iorOuh'],
  '1x2': ['iorMh', 'iorMn', 'iorMc'],
  oe: ['iorEoo', 'iorEoe'],
  ouTeam: ['iorOuho', 'iorOuhu', 'iorOuco', 'iorOucu'],
  correctScore: CORRECT_SCORE_COLUMNS.flat(),
  htFt: [...'hnc'].flatMap((half) => [...'hnc'].map((full) => `iorF${half}${full}`)),
  totalGoals: ['iorT01', 'iorT23', 'iorT46', 'iorOver', 'iorT0', 'iorT1', 'iorT2', 'iorTov'],
};

/** Only football knows a draw. */
export const oddsKeysOf = (sportType: string, oddsType: string) =>
  (oddsKeysByType[oddsType] ?? []).filter((key) => key !== 'iorMn' || sportType === 'football');

/** The tabs of a list of matches, the same for both sports. */
export const eventConfig = ['handicap', '1x2', 'ou'].map((purePlayTypeKey) => ({
  purePlayTypeKey,
  tabTitle: oddsTypes[purePlayTypeKey] ?? '',
}));

const upperFirstCase = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** `iorRh` is `iorHrh` in a half. */
export const modifyFootBallOddsKey = (key = '') => `${key.slice(0, 3)}H${key.slice(3).toLowerCase()}`;

/** Football writes the stage before most of its odds types. */
export const playTypeOf = (sportType: string, stage: string, oddsType: string) =>
  sportType === 'football' && oddsType !== 'htFt' ? stage + upperFirstCase(oddsType) : oddsType;

/** Under a parlay the server writes "parlayHandicap" for "handicap". */
export const plainOddsType = (key: string) =>
  key.includes('parlay') ? key.replace('parlay', '').replace(/^./, (first) => first.toLowerCase()) : key;
