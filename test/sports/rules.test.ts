import { rulesOnShow } from '@/sports/rules/sportPlayRuleStore';
import { sportsRulesData } from '@/sports/rules/sportsRulesData';
import { countWinMoney } from '@/sports/shared/prices';

const entry = (text: string, block: string) => ({ text, list: [{ text: block }] });
const rules = [entry('', 'nameless'), entry('甲', 'first'), entry('乙', 'second')];

test.each([
  ['football shows the entry whose text the tab bears', rules, 1, 1, ['second']],
  ['a tab past the last one is the first', rules, 1, 2, ['first']],
  ['football without tabs shows its first entry', [entry('', 'a'), entry('', 'b')], 1, 0, ['a']],
  ['other sports show everything', rules, 2, 1, ['nameless', 'first', 'second']],
])('%s', (_, tree, sportId, activeIndex, blocks) => {
  expect(rulesOnShow(tree, sportId, activeIndex).blocks.map(({ text }) => text)).toEqual(blocks);
});

test('every worked example wins what the slip would show', () => {
  const examples = Object.values(sportsRulesData.gamesPlayed)
    .flatMap((types = []) => types.flatMap(({ content }) => content.flatMap(({ second }) => second)))
    .flatMap(({ secondTitile, list }) =>
      list.flatMap((line) => (line.list ? [{ secondTitile, ...line.list.at(-1) }] : [])),
    );
  expect(examples.length).toBeGreaterThan(30);
  for (const { secondTitile, text = '' } of examples) {
    const [, odds, win] = /^赔率([\d.]+).*= (\d+)元/.exec(text) ?? [];
    const playTypeKey = /让|大小/.test(secondTitile) ? 'handicap' : '1x2';
    expect([secondTitile, countWinMoney(100, [{ odds, playTypeKey }], false).toFixed()]).toEqual([secondTitile, win]);
  }
});
