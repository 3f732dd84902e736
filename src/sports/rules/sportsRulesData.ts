/**
 * The explanations of sports bets that come with the client. They say what a bet predicts and what it wins; how a match
 * is settled is the platform's to say.
 */

interface RuleLine {
  text: string;
  list?: { text: string }[];
}

interface RuleBlock {
  /**
   * Also the React key of the block, so it must differ from the others of its section.
   */
  secondTitile: string;
  list: RuleLine[];
}

/** Without a title its blocks are plain boxes, which show no sub-lines. */
export interface RuleSection {
  /**
   * Also the React key of the section: no two in one `content` may have the same title, and at
   * most one may be empty.
   */
  title: string;
  second: RuleBlock[];
}

interface SportRuleType {
  engName: string;
  /**
   * The title of the tab. A sport with a single type leaves it empty, and the screen then shows no
   * tabs.
   */
  name: string;
  content: RuleSection[];
}

/**
 * For lines without sub-lines; a bet with an example is made by `bet`.
 */
const block = (secondTitile: string, ...texts: string[]): RuleBlock => ({
  secondTitile,
  list: texts.map((text) => ({ text })),
});

const section = (title: string, ...second: RuleBlock[]): RuleSection => ({ title, second });

const ruleType = (engName: string, name: string, ...content: RuleSection[]): SportRuleType => ({
  engName,
  name,
  content,
});

// ---- What holds for every sport ----

const SETTLEMENT = '输赢、无效与退款，以“体育规则”页面为准。';
const settlement = block('一般规则', SETTLEMENT);

/**
 * The formulas differ in whether the odds include the stake: 100 at 0.90 wins 90 without it, 100
 * at 2.10 wins 110 with it. In the parlay, 1.80 × 2.00 = 3.60 and 100 × 2.60 = 260. The examples
 * of `NET_ODDS` and `grossOdds` follow the same two formulas, so a change here concerns them too.
 */
const general = block(
  '一般规则',
  '单注投注让球或大小时，赔率一般不含本金：可赢金额 = 投注金额 × 赔率。',
  '独赢、单双、波胆、半场/全场、总入球和冠军的赔率包含本金：可赢金额 = 投注金额 ×（赔率 - 1）。',
  '综合过关的赔率均包含本金，总赔率为各项赔率相乘：可赢金额 = 投注金额 ×（总赔率 - 1）。',
  '例如投注100元，两项赔率为1.80和2.00，总赔率为3.60，两项都猜中可赢260元。',
  SETTLEMENT,
);

// ---- Bet types, each with an example ----

const NET_ODDS = '赔率0.90（不含本金），可赢 100 × 0.90 = 90元。';
/**
 * `win` isn't worked out from `odds`, so the caller must give a pair that agrees: "1.95" goes with
 * 95, as 100 × 0.95 = 95. The odds are a string because the number 5.00 would print as 5.
 */
const grossOdds = (odds: string, win: number) => `赔率${odds}（含本金），可赢 100 ×（${odds} - 1）= ${win}元。`;

/**
 * Makes two lines: what the bet predicts, and an example with the pick, the result and the win as
 * its sub-lines. The text calls the result a correct guess, so `result` must be one that wins for
 * `pick`. The sub-lines show only if the block stands in a section with a title.
 */
const bet = (secondTitile: string, predicts: string, pick: string, result: string, win: string): RuleBlock => ({
  secondTitile,
  list: [
    { text: predicts },
    { text: '举例：', list: [`以100元投注${pick}。`, `${result}，即为猜中。`, win].map((text) => ({ text })) },
  ],
});

/**
 * The pick is the home side giving `line`, so in `result` it must lead by more than that: 2-1 with
 * 0.5 leaves 1.5 against 1.
 */
const handicap = (title: string, score: string, line: number, result: string) =>
  bet(title, `预测让球一方的${score}减去让球数之后，哪一方更多。`, `主方让${line}`, result, NET_ODDS);

/**
 * The pick is "over", so the total in `result` must exceed `line`: 2-1 makes 3, above 2.5.
 */
const overUnder = (title: string, total: string, line: number, result: string) =>
  bet(title, `预测${total}大于还是小于盘口的数值。`, `“大${line}”`, result, NET_ODDS);

/**
 * The pick is "odd", so the numbers in `result` must add up to an odd total, as 102-95 does with
 * 197.
 */
const oddEven = (title: string, total: string, result: string) =>
  bet(title, `预测${total}是单数还是双数。`, '“单”', result, grossOdds('1.95', 95));

/**
 * The pick is the home side, so `result` must put the higher number first.
 */
const winner = (title: string, predicts: string, result: string) =>
  bet(title, predicts, '主方', result, grossOdds('2.10', 110));

/**
 * One block for several sports: football gives it a section under "比赛", the others that have it
 * list it among their bet types.
 */
const champion = bet(
  '冠军',
  '预测整项赛事的冠军，或盘口所列名次、奖项的得主。',
  '某一参赛者夺冠',
  '该参赛者最终夺冠',
  grossOdds('5.00', 400),
);

// ---- Football ----

const mainMarket = [
  section(
    '让球盘',
    settlement,
    handicap('让球', '全场进球数', 0.5, '全场比分为2-1'),
    handicap('让球-半场', '所选半场进球数', 0.5, '该半场比分为1-0'),
  ),
  section(
    '大小盘',
    overUnder('大小', '双方全场的进球总数', 2.5, '全场比分为2-1'),
    overUnder('大小-半场', '双方在所选半场的进球总数', 1.5, '该半场比分为1-1'),
  ),
  section(
    '1x2（独赢盘）',
    winner('独赢', '预测全场的结果：主队胜、和局或客队胜。', '全场比分为2-1'),
    winner('独赢-半场', '预测所选半场的结果：主队胜、和局或客队胜。', '该半场比分为1-0'),
    bet(
      '半场/全场',
      '同时预测上半场和全场的结果，各为主、和、客之一。',
      '“和/主”',
      '上半场0-0，全场1-0',
      grossOdds('4.50', 350),
    ),
  ),
  section('进球数-单/双', oddEven('单双', '双方的进球总数', '比分为2-1')),
  section(
    '波胆',
    bet('波胆-全场', '预测全场的准确比分；“其它”指未列出的比分。', '“2-1”', '全场比分为2-1', grossOdds('8.50', 750)),
    bet(
      '波胆-半场',
      '预测上半场的准确比分；“其它”指未列出的比分。',
      '“1-0”',
      '上半场比分为1-0',
      grossOdds('4.00', 300),
    ),
  ),
];

/**
 * The examples must fall into the range that is picked: 2-1 makes 3 goals, which is within "2-3".
 */
const totalGoals = section(
  '总进球数',
  settlement,
  bet('总入球-全场', '预测双方全场的进球总数：0-1、2-3、4-6或7+。', '“2-3”', '全场比分为2-1', grossOdds('2.00', 100)),
  bet('总入球-半场', '预测双方上半场的进球总数：0、1、2或3+。', '“1”', '上半场比分为0-1', grossOdds('2.60', 160)),
);

/** What the sports sections offer no market on. */
const topic = (title: string, about: string) => section(title, block(title, `此类投注预测${about}。`, SETTLEMENT));
/**
 * For a type with one topic, whose name then serves as tab, section and block title. "球员" has two
 * topics and is put together by hand.
 */
const topicType = (engName: string, name: string, about: string) => ruleType(engName, name, topic(name, about));

/**
 * The order here is that of the tabs, and the screen opens the first.
 */
const football = [
  ruleType('generalRules', '一般规则', section('', general)),
  ruleType('mainMarket', '主要市场', ...mainMarket),
  ruleType('goalHighlights', '进球集锦', totalGoals),
  ruleType(
    'player',
    '球员',
    topic('球员', '某位球员在比赛中的表现，例如是否进球'),
    topic('球员-特殊投注-进球数', '指定球员的进球数'),
  ),
  topicType('special', '特别', '比赛中的特定事件，例如哪一队先开球'),
  topicType('cornerKick', '角球', '角球的数量或先后'),
  topicType('rowCard', '牌／卡', '红牌、黄牌的数量或先后'),
  topicType('freeKick', '任意球', '任意球的数量或先后'),
  topicType('shot', '射门', '射门的次数'),
  topicType('outsideBall', '界外球', '界外球的数量或先后'),
  topicType('change', '替补', '换人的次数或先后'),
  topicType('offside', '越位', '越位的次数或先后'),
  topicType('penalty', '点球', '是否判罚点球，或点球大战的结果'),
  ruleType('game', '比赛', section('比赛', settlement, champion)),
  topicType('others', '其他', '不属于以上各类的项目，具体见盘口名称'),
];

// ---- The other sports ----

const sport = (...bets: RuleBlock[]) => [ruleType('', '', section('一般规则', general), section('投注类型', ...bets))];

/** For a sport without markets of its own. `score` is what it counts; the example ends `won` to `lost`. */
const plainSport = (score: string, won: number, lost: number) =>
  sport(
    handicap('让球', score, 1.5, `${score}为${won}-${lost}`),
    overUnder('大小', `双方的${score}之和`, won + lost - 1.5, `${score}为${won}-${lost}`),
    oddEven('单双', `双方的${score}之和`, `${score}为${won}-${lost}`),
  );

/**
 * The keys must match the `engName` of the lobby's sports. A lookup may find nothing, so the
 * reader needs a fallback; `others` has an empty list and looks the same on the screen. The two
 * scores given to `plainSport` must be more than 1.5 apart and have an odd sum for its three
 * examples to win: 6 and 3 leave 4.5 against 3, make 9 against a line of 7.5, and 9 is odd.
 */
const gamesPlayed: Record<string, SportRuleType[] | undefined> = {
  football,
  basketball: sport(
    winner('独赢', '预测哪一队在全场，或所选的半场、单节获胜。', '比分为102-95'),
    handicap('让球', '得分（全场，或所选的半场、单节）', 5.5, '比分为102-95'),
    overUnder('大小', '双方的得分之和（全场，或所选的半场、单节）', 190.5, '比分为102-95'),
    overUnder('球队得分大小', '所选一队的得分', 98.5, '该队得102分'),
    oddEven('单双', '双方的得分之和', '比分为102-95'),
    champion,
  ),
  baseball: plainSport('得分', 6, 3),
  volleyball: plainSport('得分', 75, 62),
  badminton: plainSport('得分', 42, 35),
  pong: plainSport('得分', 33, 24),
  tennis: sport(
    winner('独赢', '预测哪一位球员获胜。', '盘数为2-1'),
    handicap('让盘', '盘数或局数（见盘口）', 1.5, '让盘盘口下盘数为2-0'),
    overUnder('大小', '双方的局数之和', 20.5, '两盘的局数为7-5、6-4'),
    overUnder('球员局数大小', '所选球员赢得的局数', 11.5, '该球员共赢13局'),
    bet('波胆', '预测比赛结束时的准确盘数比分。', '“2-0”', '盘数为2-0', grossOdds('2.50', 150)),
    champion,
  ),
  snooker: sport(
    winner('独赢', '预测哪一位球员获胜。', '局数为6-3'),
    handicap('让盘', '局数', 1.5, '局数为6-3'),
    overUnder('大小', '双方的局数之和', 8.5, '局数为6-3'),
    champion,
  ),
  others: [],
};

export const sportsRulesData = { gamesPlayed };
