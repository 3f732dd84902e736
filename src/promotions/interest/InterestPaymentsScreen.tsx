import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { useStores } from '@/app/lib/stores';
import { recordTime } from '@/app/lib/timeText';
import { useVisit } from '@/app/navigation/useVisit';
import { SignedIn } from '@/app/session/SignedIn';
import { type DateRange, DateRangeFilter } from '@/ui/dialogs/DateRangeFilter';
import { MonthList } from '@/ui/lists/MonthList';
import { RecordRow } from '@/ui/lists/Row';
import { EmptyView } from '@/ui/screen/EmptyView';
import { HeaderIcon } from '@/ui/screen/HeaderBar';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';

/** Among the types of the account's records. */
const INTEREST = 35;

/** What the balance has been paid, by month. */
export const InterestPaymentsScreen = () => (
  <SignedIn title="收益明細">
    <Payments />
  </SignedIn>
);

const Payments = observer(function Payments() {
  const { auth } = useStores();
  const range = useRef<DateRange>(undefined);
  const load = () =>
    auth.getRecordList({ typeId: INTEREST, startDate: range.current?.startDate, endDate: range.current?.endDate });
  useVisit(load);

  async function chooseDays() {
    const chosen = await DateRangeFilter({ range: range.current, limit: auth.siteConfig.showRecordLimit });
    if (!chosen) return;
    range.current = chosen;
    void load();
  }

  const filter = () => <HeaderIcon icon="calendar-days" label="选择时间段" onPress={chooseDays} />;
  return (
    <Screen header={<PageHeader headerTitle="收益明細" headerRight={filter} />} scroll={false}>
      <MonthList
        list={auth.recordList}
        empty={<EmptyView text="暂无记录" />}
        endText="沒有更多了…亲!"
        renderRow={({ typeName = '', time, amount = '', remark }) => (
          <RecordRow
            title={typeName}
            note={recordTime(time)}
            sum={String(amount)}
            sumTone={Number(amount) > 0 ? 'primary' : 'main'}
            state={remark}
          />
        )}
      />
    </Screen>
  );
});
