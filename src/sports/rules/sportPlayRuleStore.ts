import { asList } from '@/app/lib/asList';
import { post } from '@/app/net/httpClient';
import { type HelpItem, HelpPages } from '@/lottery/play/help/helpPages';

/** From the top: tabs, blocks, items, lines, sub-lines. */
export interface PlayRuleNode {
  text?: string;
  list?: PlayRuleNode[];
}

const SPORT_LIST_TYPE = { KRAVO: 'kravo', ALL: 'all' } as const;

const FOOTBALL = 1;

/** The platform's rules, one sport at a time. */
export const sportPlayRule = new HelpPages<HelpItem, PlayRuleNode[]>(
  () => post('GETSPORTLIST', { type: SPORT_LIST_TYPE.KRAVO }),
  async ({ id }) => asList(await post<PlayRuleNode[]>('SPORTPLAYRULE', { sportId: id })),
);

/** What shows of a sport's rules. Football has so many that it shows one tab's; other sports show all at once. */
export function rulesOnShow(rules: PlayRuleNode[], sportId: HelpItem['id'] | undefined, activeIndex: number) {
  const tabs = rules.filter(({ text }) => text);
  const active = activeIndex < tabs.length ? activeIndex : 0;
  const isByTab = Number(sportId) === FOOTBALL;
  const entries = isByTab ? [tabs[active] ?? rules[0]] : rules;
  return { tabs, active, isByTab, blocks: entries.flatMap((entry) => entry?.list ?? []) };
}
