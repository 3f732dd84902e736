/*
 * Shows the bets of the agent's team, searched by member name and narrowed by product, period and
 * status. Name, product and period go to the server through a TeamBets object that belongs to this
 * screen, while the status tabs merely sift the rows already loaded. The filter panel edits a
 * shared store, and its choice reaches the query once it is confirmed.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { useStores } from '@/app/lib/stores';
import { useParams } from '@/app/navigation/params';
import { SignedIn } from '@/app/session/SignedIn';
import { ChoiceGrid } from '@/ui/controls/ChoiceGrid';
import type { Option } from '@/ui/controls/option';
import { SwipeTabs } from '@/ui/controls/SwipeTabs';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { FilterIcon, FilterSection, showFilterPanel } from '../shared/filterPanel';
import { MemberSearch } from '../shared/MemberSearch';
import { daysOf, type Period } from '../shared/periods';
import { agentStores } from '../stores';
import type { Product } from './betDetailViewStore';
import { TeamLotteryOrderList, TeamSportsOrderList } from './orderLists';
import { TeamBets } from './teamBets';

const TITLE = '投注明细';

const TABS: Option[] = [
  { key: 'all', title: '全部注单' },
  { key: 'wait', title: '待开奖' },
  { key: 'win', title: '已中奖' },
  { key: 'cancel', title: '已撤单' },
];

const PRODUCTS: Option<Product>[] = [
  { key: 'digital', title: '数字彩' },
  { key: 'sports', title: '体彩' },
];

/**
 * The screen starts without a limit on days, whatever period the filter's store holds.
 */
const ANY_DAY = { startDate: '', endDate: '' };

export const AgentBetDetailScreen = () => (
  <SignedIn title={TITLE}>
    <AgentBetDetail />
  </SignedIn>
);

const AgentBetDetail = observer(function AgentBetDetail() {
  const { AgentBetDetailView: choice } = useStores(agentStores);
  const { userName: member = '' } = useParams('AgentBetDetail');
  // The function form creates the object once, so the lists survive each new render.
  const [bets] = useState(() => new TeamBets());
  const [userName, setUserName] = useState(member);
  const [period, setPeriod] = useState<Period>(ANY_DAY);
  const [status, setStatus] = useState('all');

  // The first query names the member the screen was opened for, or nobody, which is the empty
  // name. It sends no days.
  useEffect(() => void bets.open('digital', { userName: member }), [bets, member]);

  // Uses the product and period in force, not those in the panel, so a choice that wasn't
  // confirmed has no effect here.
  const search = () => bets.open(bets.type, { userName, ...daysOf(period) });

  async function filterData() {
    setPeriod(choice.period);
    // Reads the period from the store, because `period` in this closure still has the old value
    // right after setPeriod.
    void bets.open(choice.type, { userName, ...daysOf(choice.period) });
    return true;
  }
  const filter = () => (
    <FilterIcon onPress={() => showFilterPanel({ choice, above: <ProductChoice />, onConfirm: filterData })} />
  );
  // Follows the product that was queried. If it followed the store, the list would switch while
  // the user is still choosing in the panel.
  const List = bets.type === 'sports' ? TeamSportsOrderList : TeamLotteryOrderList;

  return (
    <Screen header={<PageHeader headerTitle={TITLE} headerRight={filter} />} scroll={false}>
      <MemberSearch
        userName={userName}
        onChange={setUserName}
        onSearch={search}
        isSearching={bets[bets.type].state === 'loading'}
      />
      <SwipeTabs
        tabs={TABS}
        value={status}
        onChange={setStatus}
        page={(key) => <List bets={bets} status={key} onRefresh={search} />}
      />
    </Screen>
  );
});

const ProductChoice = observer(function ProductChoice() {
  const { type, setType } = useStores(agentStores).AgentBetDetailView;
  return (
    <FilterSection icon="layout-grid" title="类型">
      <ChoiceGrid look="chip" options={PRODUCTS} value={type} onChange={setType} />
    </FilterSection>
  );
});
