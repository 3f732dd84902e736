import { useIsFocused } from '@react-navigation/native';
import { reaction } from 'mobx';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { useReturn } from '@/app/navigation/useReturn';
import { betsSoFar } from '@/app/session/moneyOrder';
import type { Option } from '@/ui/controls/option';
import { SwipeTabs } from '@/ui/controls/SwipeTabs';
import type { OrdersList } from './orderLists';

interface Props<Key extends string | number> {
  tabs: readonly [Option<Key>, ...Option<Key>[]];
  page: (key: Key, isCurrent: boolean) => ReactNode;
  /** Hears which tab is on show, also when its screen shows again. */
  onShow?: (place: number) => void;
}

/** The bets of one product, a list for each status. */
export function StatusTabs<Key extends string | number>({ tabs, page, onShow }: Props<Key>) {
  const [current, setCurrent] = useState(tabs[0].key);
  const isFocused = useIsFocused();
  const place = tabs.findIndex(({ key }) => key === current);
  useEffect(() => {
    if (isFocused) onShow?.(place);
  }, [isFocused, place, onShow]);

  return <SwipeTabs tabs={tabs} value={current} onChange={setCurrent} page={(key) => page(key, key === current)} />;
}

/** Only the list on show loads: its first page when it becomes current, and when its filter is replaced. */
export function useCurrentList<Row, Filter>(list: OrdersList<Row, Filter>, filter: Filter, isCurrent: boolean) {
  const opened = useRef<Filter>(undefined);
  useEffect(() => {
    if (!isCurrent) return;
    void list.open(filter, { keepRows: opened.current === filter });
    opened.current = filter;
  }, [list, filter, isCurrent]);

  // Who has read on beyond the first page keeps his place, unless he has bet since: then he begins at the top again.
  useReturn(() => {
    if (!isCurrent) return undefined;
    if (list.lacksBets()) void list.open(filter, { keepRows: !list.isBeyondFirstPage });
    else if (list.state !== 'loading' && !list.isBeyondFirstPage) void list.refresh();
    return undefined;
  });

  // The answer to a bet may come only now that he looks for it here.
  const isOnShow = useIsFocused() && isCurrent;
  useEffect(() => {
    if (!isOnShow) return;
    return reaction(betsSoFar, () => void list.open(filter, { keepRows: !list.isBeyondFirstPage }));
  }, [list, filter, isOnShow]);
}
