import { type ReactElement, useLayoutEffect, useState } from 'react';
import { watchTop } from '@/app/navigation/navigation';
import { auth } from '@/app/session/auth';
import type { MoneyRecords, RecordFilter } from '@/app/session/moneyRecords';
import { SignedIn } from '@/app/session/SignedIn';
import { tellFailure } from '@/app/session/tellFailure';
import { TextButton } from '@/ui/controls/buttons';
import { type DateRange, DateRangeFilter } from '@/ui/dialogs/DateRangeFilter';
import { hinted } from '@/ui/dialogs/hinted';
import { showChoices } from '@/ui/dialogs/sheet';
import { MonthList } from '@/ui/lists/MonthList';
import { EmptyView } from '@/ui/screen/EmptyView';
import { HeaderIcon } from '@/ui/screen/HeaderBar';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';

interface Props<Entry> {
  title: string;
  store: Pick<MoneyRecords<Entry>, 'recordList' | 'rechargeTypes' | 'getRecordList' | 'getRechargeTypes'>;
  renderRow: (record: Entry) => ReactElement;
  /** It can be narrowed to a range of days too. */
  byDate?: boolean;
  onBack?: () => void;
}

/** A list of the player's money by month, with its filters. Every visit begins with all of it. */
export function RecordScreen<Entry>(props: Props<Entry>) {
  return (
    <SignedIn title={props.title}>
      <Records {...props} />
    </SignedIn>
  );
}

function Records<Entry>({ title, store, renderRow, byDate, onBack }: Props<Entry>) {
  const [typeId, setTypeId] = useState<number>();
  const [range, setRange] = useState<DateRange>();
  const { startDate, endDate } = range ?? {};
  // Before the first paint, or the rows of the last visit would show.
  useLayoutEffect(() => {
    const filter: RecordFilter = startDate ? { typeId: typeId ?? 0, startDate, endDate } : { typeId };
    void store.getRecordList(filter);
  }, [store, typeId, startDate, endDate]);
  useLayoutEffect(() => void store.getRechargeTypes(), [store]);

  async function chooseType() {
    const isOnTop = watchTop();
    const loaded = store.rechargeTypes.length > 0 ? undefined : await hinted(store.getRechargeTypes());
    if (!isOnTop()) return;
    if (loaded && !loaded.ok) return tellFailure(loaded.error);
    const options = store.rechargeTypes.map((type) => ({ key: type.typeId, title: type.typeName }));
    const chosen = await showChoices({ title: '选择交易类型', options, value: typeId ?? 0 });
    if (chosen !== undefined) setTypeId(chosen);
  }

  async function chooseRange() {
    const chosen = await DateRangeFilter({ range: range ?? { type: null }, limit: auth.siteConfig.showRecordLimit });
    if (chosen) setRange(chosen);
  }

  const filters = () =>
    byDate ? (
      <>
        <HeaderIcon packed icon="calendar-days" label="选择时间段" onPress={chooseRange} />
        <HeaderIcon packed icon="funnel" label="筛选" onPress={chooseType} />
      </>
    ) : (
      <TextButton text="筛选" tone="white" onPress={chooseType} />
    );

  return (
    <Screen scroll={false} header={<PageHeader headerTitle={title} headerRight={filters} onPressBack={onBack} />}>
      <MonthList list={store.recordList} renderRow={renderRow} empty={<EmptyView text="暂无记录" />} />
    </Screen>
  );
}
