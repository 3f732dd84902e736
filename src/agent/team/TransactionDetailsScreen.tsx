/*
 * Lists the transactions of one member by month, narrowed by user name and transaction type. The
 * name comes from the route first and from the search field later, and the type from a sheet
 * behind the header icon. Records, types and the failure text sit in the shared `agentCenter`
 * store, so the screen resets that store when it leaves; only the two filters are local.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { useStores } from '@/app/lib/stores';
import { recordTime } from '@/app/lib/timeText';
import { usePending } from '@/app/lib/usePending';
import { watchTop } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { SignedIn } from '@/app/session/SignedIn';
import { tellRefusal } from '@/app/session/tellRefusal';
import { hinted } from '@/ui/dialogs/hinted';
import { showChoices } from '@/ui/dialogs/sheet';
import { MonthList } from '@/ui/lists/MonthList';
import { RecordRow } from '@/ui/lists/Row';
import { FailedView } from '@/ui/screen/EmptyView';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import type { TeamTransaction } from '../records';
import { FilterIcon } from '../shared/filterPanel';
import { MemberSearch } from '../shared/MemberSearch';
import { agentStores } from '../stores';

const TITLE = '交易明细';

export const TransactionDetailsScreen = () => (
  <SignedIn title={TITLE}>
    <TransactionDetails />
  </SignedIn>
);

const TransactionDetails = observer(function TransactionDetails() {
  const { agentCenter } = useStores(agentStores);
  const { recordList, message } = agentCenter;
  const { userName: member = '' } = useParams('TransactionDetails');
  // Starts with the member from the route, so a search without typing stays with him.
  const [userName, setUserName] = useState(member);
  // Stays 0 until a type is picked. The first request leaves the type out, while later searches
  // send this value.
  const [type, setType] = useState(0);

  // Runs again for another member, after the cleanup has reset the store. React calls `reset` as a
  // plain function, so it must work without its store in front.
  useEffect(() => {
    void agentCenter.getRecordList({ userName: member });
    void agentCenter.getRechargeTypes();
    return agentCenter.reset;
  }, [agentCenter, member]);

  // Also serves as retry and pull to refresh, so both keep the name and type in use.
  const [search, isSearching] = usePending(() => agentCenter.getRecordList({ userName, type }));

  // Loads the types first if the request made on entry has not filled them, then offers the sheet
  // and reloads the list with the choice.
  async function chooseType() {
    // Taken before the wait, so that the sheet does not open over another screen once the types
    // arrive.
    const isOnTop = watchTop();
    if (agentCenter.rechargeTypes.length === 0) {
      const result = await hinted(agentCenter.getRechargeTypes());
      if (!result.ok || !isOnTop()) return tellRefusal(result);
    }
    const options = agentCenter.rechargeTypes.map((one) => ({ key: one.type, title: one.typeName }));
    const chosen = await showChoices({ title: '选择交易类型', options, value: type });
    // Closing the sheet leaves the list as it is. The test is for undefined because a key of 0 is
    // a valid choice.
    if (chosen === undefined) return;
    setType(chosen);
    // `chosen` is passed directly, since `type` in this closure keeps its old value until the next
    // render.
    void agentCenter.getRecordList({ userName, type: chosen });
  }

  return (
    <Screen
      header={<PageHeader headerTitle={TITLE} headerRight={() => <FilterIcon onPress={chooseType} />} />}
      scroll={false}
    >
      <MemberSearch userName={userName} onChange={setUserName} onSearch={search} isSearching={isSearching} />
      <MonthList
        list={recordList}
        renderRow={renderRecord}
        failed={<FailedView hint={message || undefined} onRetry={search} />}
        onRefresh={search}
      />
    </Screen>
  );
});

/**
 * Defined outside the component, so the list gets the same function at each render. Only an
 * `actionType` of 1 colours the sum.
 */
const renderRecord = ({ typeName = '', time, amount = '', actionType, remark }: TeamTransaction) => (
  <RecordRow
    title={typeName}
    note={recordTime(time)}
    sum={String(amount)}
    sumTone={actionType === 1 ? 'primary' : 'main'}
    state={remark}
  />
);
