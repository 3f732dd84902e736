/*
 * Shows a paged list of games as picture tiles, three to a row. The list, its header and the
 * refresh action come from the caller, and a tap hands back the whole entry.
 */
import type { ComponentProps } from 'react';
import type { PagedList } from '@/app/lib/pagedList';
import { PagedListView } from '@/ui/lists/PagedListView';
import { EmptyView } from '@/ui/screen/EmptyView';
import type { GameEntry } from '../records';
import { GameTile, keyOf } from './GameGrid';

interface Props<Query> extends Pick<ComponentProps<typeof PagedListView>, 'header' | 'contentStyle' | 'onRefresh'> {
  list: PagedList<GameEntry, Query>;
  onPress: (game: GameEntry) => unknown;
  /**
   * Left out, it reaches GameTile as undefined, so the default of 45 applies there.
   */
  size?: number;
}

/** External games in three columns, page by page. */
export function GamePages<Query>({ list, onPress, size, ...view }: Props<Query>) {
  return (
    <PagedListView
      {...view}
      list={list}
      columns={3}
      rowKey={keyOf}
      empty={<EmptyView text="暂无游戏" />}
      renderRow={(game) => <GameTile entry={game} size={size} onPress={onPress} />}
    />
  );
}
