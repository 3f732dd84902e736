/*
 * Shows the cashback percentages of one category at a time, either by VIP level or in tiers of
 * turnover. The route parameters choose the kind of table and the category it opens with. From
 * then on the strip changes the category in local state, and each change loads the matching list
 * of the store, from which the tables read their rows.
 */
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useState } from 'react';
import { useStores } from '@/app/lib/stores';
import { useParams } from '@/app/navigation/params';
import { useViewport } from '@/platform/viewport';
import { type Column, Table } from '@/ui/lists/Table';
import { Screen } from '@/ui/screen/Screen';
import { promotionStores } from '../stores';
import { CashbackCategoryStrip, inPlaceOf } from './parts';
import { type CashbackExtraPercentTier, FIRST_CATEGORY, percentText } from './records';

const tierColumns: Column<CashbackExtraPercentTier>[] = [
  { title: '投注量', cell: (tier) => tier.betAmount },
  { title: '返水比例', cell: (tier) => percentText(tier.scaleValue) },
];

/** The percentages of a category: by VIP level, or the extra ones by turnover. */
export const CashbackInfoScreen = observer(function CashbackInfoScreen() {
  const { cashback } = useStores(promotionStores);
  const { cashbackInfoType, gbtId = FIRST_CATEGORY } = useParams('CashbackInfo');
  const [category, setCategory] = useState(gbtId);
  // The help marks on the main cashback screen send 2 or 3. Anything but 2 shows the tiers by
  // turnover.
  const isByLevel = cashbackInfoType === 2;
  const load = isByLevel ? cashback.queryCashbackVIPPercentList : cashback.queryCashbackExtraPercentList;
  // `void` drops the promise, since React would take a returned value for the effect's cleanup
  // function.
  useLayoutEffect(() => void load(category), [load, category]);

  const tiers = cashback.cashbackExtraPercentList;
  return (
    <Screen title={isByLevel ? 'VIP返水比例' : '投注额外比例'} scroll={false} aboveEdge>
      <CashbackCategoryStrip value={category} onChange={setCategory} />
      {isByLevel ? <LevelTable /> : <Table columns={tierColumns} rows={tiers.rows} empty={inPlaceOf(tiers)} />}
    </Screen>
  );
});

const LevelTable = observer(function LevelTable() {
  const { vipPercentSchema, vipPercentData, cashbackVIPPercentList } = useStores(promotionStores).cashback;
  const { width } = useViewport();
  if (vipPercentData.length === 0) return inPlaceOf(cashbackVIPPercentList);
  // The schema and the rows both put the level first and then the games in the same order, so a
  // title's place is also the index of its cell.
  const columns = vipPercentSchema.map((title, place) => ({ title, cell: (row: string[]) => row[place] }));
  return <Table columns={columns} rows={vipPercentData} unitWidth={width / 5} />;
});
