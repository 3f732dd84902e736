/*
 * Shows the VIP ladder as a table under three tabs, one for each kind of gift. The chosen tab is
 * local state and only changes the columns, which `columnsOf` builds; the rows are the whole
 * `vipLevelList` either way. As an observer the screen redraws when the store replaces that list,
 * but it doesn't ask for it.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { useStores } from '@/app/lib/stores';
import { useParams } from '@/app/navigation/params';
import { TabStrip } from '@/ui/controls/TabStrip';
import { type Column, Table } from '@/ui/lists/Table';
import { Screen } from '@/ui/screen/Screen';
import { promotionStores } from '../stores';
import type { VipLevel } from './vipLevels';

/**
 * The keys are also the prefixes of the gift fields in `VipLevel`: `week` leads to
 * `weekGiftAmount`, `weekTargetType` and `weekTargetAmount`.
 */
const tabs = [
  { key: 'grade', title: '等级礼金' },
  { key: 'week', title: '周礼金' },
  { key: 'month', title: '月礼金' },
] as const;
type Gift = (typeof tabs)[number]['key'];

function columnsOf(gift: Gift): Column<VipLevel>[] {
  const level: Column<VipLevel>[] = [
    { title: '等级', cell: (row) => row.gradeName, weight: gift === 'grade' ? 2 : 1.3 },
    { title: '有效投注量', cell: (row) => row.trafficAmount, weight: 2.2 },
  ];
  if (gift === 'grade') return [...level, { title: '等级礼金', cell: (row) => row.gradeGiftAmount, weight: 1.7 }];

  // `grade` has returned by now, so two cases are enough.
  const period = gift === 'week' ? '周' : '月';
  // For the week, 1 gives 当周打码 and 2 gives 当周充值. The comparisons are strict, hence the `Number()`
  // around the field below.
  const condition = (kind: number) => (kind === 0 ? '无条件' : `当${period}${kind === 1 ? '打码' : '充值'}`);
  return [
    ...level,
    { title: `${period}礼金`, cell: (row) => row[`${gift}GiftAmount`], weight: 1.7 },
    { title: '领取条件', cell: (row) => condition(Number(row[`${gift}TargetType`])), weight: 1.7 },
    { title: '条件金额', cell: (row) => row[`${gift}TargetAmount`], weight: 1.7 },
  ];
}

/** What each level asks for, and what it gives. */
export const VIPUpgradeInfoScreen = observer(function VIPUpgradeInfoScreen() {
  const { vipLevelList } = useStores(promotionStores).cashback;
  const [gift, setGift] = useState<Gift>('grade');
  return (
    <Screen title={useParams('VIPUpgradeInfo').headerTitle} scroll={false} aboveEdge>
      <TabStrip tabs={tabs} value={gift} onChange={setGift} />
      <Table columns={columnsOf(gift)} rows={vipLevelList} />
    </Screen>
  );
});
