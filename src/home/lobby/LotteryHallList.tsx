import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { useReturn } from '@/app/navigation/useReturn';
import { homeStores } from '@/home/stores';
import { showPopover } from '@/ui/dialogs/popover';
import { PagedListView } from '@/ui/lists/PagedListView';
import { EmptyView } from '@/ui/screen/EmptyView';
import { Txt } from '@/ui/text/Txt';
import { SCROLL_END } from '@/ui/tokens/look';
import type { DigitalCategory } from '../records';
import { LotteryHallRow } from './LotteryHallRow';
import { tellNothingOpen } from './reload';

/** A lottery that was open when the user left has a new issue soon after he is back. */
const REFRESH_AFTER = 900;

/**
 * Every lottery with its last draw and its open issue. Each change of `showFilter` asks which of them to show. No screen
 * has it today.
 */
export const LotteryHallList = observer(function LotteryHallList({ showFilter }: { showFilter?: unknown }) {
  const { lobby } = useStores(homeStores);
  const [selected, setSelected] = useState<DigitalCategory['id']>('hot');
  const lastAsked = useRef(showFilter);

  useEffect(() => void lobby.pullDigitalGames(), [lobby]);
  useReturn(() => {
    const refresh = setTimeout(lobby.loadDigitalGames, REFRESH_AFTER);
    return () => clearTimeout(refresh);
  });
  useEffect(() => {
    if (lastAsked.current === showFilter) return;
    lastAsked.current = showFilter;
    void askForCategory(lobby.digitalCategoryList, selected).then((id) => {
      if (id === 'all') navigate('AllTicket');
      else if (id) setSelected(id);
    });
  }, [lobby, showFilter, selected]);

  async function pull() {
    await lobby.pullDigitalGames();
    if (lobby.hall.isEmpty) tellNothingOpen();
  }

  return (
    <PagedListView
      list={lobby.hall}
      rows={lobby.digitalGames.filter(({ isHot, categoryId }) =>
        selected === 'hot' ? isHot === 1 : categoryId === selected,
      )}
      rowKey={({ id }) => id}
      renderRow={(entry) => <LotteryHallRow {...entry} />}
      empty={<EmptyView text="暂未开放，请联系客服" />}
      contentStyle={{ paddingBottom: SCROLL_END }}
      onRefresh={pull}
    />
  );
});

async function askForCategory(categories: DigitalCategory[], selected: DigitalCategory['id']) {
  const chosen = await showPopover({
    actions: categories.map(({ id, name }) => ({ id, text: name })),
    renderItem: ({ id, text }) => (
      <Txt size={15} center tone={id === selected ? 'primary' : 'main'}>
        {text}
      </Txt>
    ),
  });
  return chosen?.id;
}
