/*
 * Serves the betting rules of a sport as a tree of texts. `node` builds the tree, and the depth of
 * a text decides its part in the layout, which is why some levels have an empty or repeated
 * heading.
 */
import type { Routes } from '../handler';

interface RuleNode {
  text: string;
  list?: RuleNode[];
}

/**
 * Strings become leaves without a `list`, while a `node` without children has an empty one.
 */
const node = (text: string, ...list: (RuleNode | string)[]): RuleNode => ({
  text,
  list: list.map((one) => (typeof one === 'string' ? { text: one } : one)),
});

/**
 * One object shared by both sports, so an edit changes both.
 */
const voidBets = node('无效与退款', '比赛取消时，注单无效，本金退回。', '让球或大小的结果正好等于盘口时，本金退回。');

/** By the id of the sport: tabs, blocks, items, lines, sub-lines. */
const RULES: Record<number, RuleNode[]> = {
  1: [
    node('一般规则', node('', node('比赛时间', '足球注单以90分钟（含伤停补时）的比分结算。'), voidBets)),
    node(
      '主要市场',
      node(
        '让球盘',
        node(
          '让球',
          '让球一方的进球数减去让球数后决定胜负。',
          node('以主队让0.5球为例：', '主队获胜，投注主队者赢。', '和局或客队获胜，投注客队者赢。'),
        ),
        node('让球-上半场', '以上半场的比分结算。'),
      ),
      node('大小盘', node('大小', '双方的进球总数大于盘口为“大”，小于盘口为“小”。')),
    ),
    node('进球集锦', node('总进球数', node('总入球', '预测双方的进球总数所在的区间。'))),
  ],
  2: [
    node('一般规则', node('一般规则', node('比赛时间', '篮球注单以全场的最终比分结算。'), voidBets)),
    node('投注类型', node('投注类型', node('让分', '让分一方的得分减去让分数后决定胜负。'))),
  ],
};

/**
 * An unknown sport gets an empty list.
 */
export const playRuleRoutes: Routes = { 'api/Events/playRules': ({ body }) => RULES[Number(body.sportId)] ?? [] };
