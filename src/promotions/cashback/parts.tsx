import { observer } from 'mobx-react-lite';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { TextButton } from '@/ui/controls/buttons';
import { TabStrip } from '@/ui/controls/TabStrip';
import { NoRows } from '@/ui/lists/PagedListView';
import type { Column } from '@/ui/lists/Table';
import { EmptyView } from '@/ui/screen/EmptyView';
import { TOUCH_TARGET } from '@/ui/tokens/look';
import { promotionStores } from '../stores';
import { type GameCashback, percentText } from './records';

/** The title of a category that the site doesn't show. */
const HIDDEN = '0';

interface StripProps {
  value: number;
  onChange: (gbtId: number) => unknown;
}

export const CashbackCategoryStrip = observer(function CashbackCategoryStrip(props: StripProps) {
  const { rows, state, refresh } = useStores(promotionStores).cashback.cashbackCategoryList;
  if (state === 'failed') {
    return <TextButton text="分类加载失败，点击重试" tone="progress" style={styles.retry} onPress={() => refresh()} />;
  }
  const tabs = rows.filter(({ title }) => title !== HIDDEN).map(({ gbtId, title }) => ({ key: gbtId, title }));
  // Its room is kept while the categories are on their way.
  return <TabStrip tabs={tabs} tabWidth={70} style={state === 'loading' && { minHeight: TOUCH_TARGET }} {...props} />;
});

export const nothingFound = <EmptyView text="抱歉，查无数据。" />;

/** Under the head of a table while its list has no rows. */
export const inPlaceOf = (list: ComponentProps<typeof NoRows>['list']) => <NoRows list={list} empty={nothingFound} />;

/** What follows a game's name. With `explain` the heads of the two percentages lead to their tables. */
export const earningColumns = (explain?: (kind: 2 | 3) => void): Column<GameCashback>[] => [
  { title: '投注量', cell: (row) => row.betAmount },
  {
    title: '返水比例',
    cell: (row) => percentText(row.scaleValue),
    weight: 1.15,
    onHelp: explain && (() => explain(2)),
  },
  {
    title: '额外比例',
    cell: (row) => percentText(row.extraScaleValue),
    weight: 1.15,
    onHelp: explain && (() => explain(3)),
  },
  { title: '返水金额', cell: (row) => row.amount },
];

const styles = StyleSheet.create({ retry: { height: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' } });
