/*
 * Holds what the user has chosen among the results, namely category, sport and match tab, and
 * passes it down to the lists. The strip in the header switches between lottery draws and sports,
 * and only sports get the search and filter icons. The sport list is requested on mount, and the
 * filter popover is built from it.
 */
import { useEffect, useState } from 'react';
import { useStores } from '@/app/lib/stores';
import { navigate, watchTop } from '@/app/navigation/navigation';
import { TabStrip } from '@/ui/controls/TabStrip';
import { hinted } from '@/ui/dialogs/hinted';
import { showPopover } from '@/ui/dialogs/popover';
import { HeaderIcon } from '@/ui/screen/HeaderBar';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { DigitalResults } from './draws/DigitalResults';
import type { ResultTab } from './routes';
import { SportResults } from './sports/SportResults';
import { resultStores } from './stores';

const CATEGORIES = [
  { key: 'digital', title: '数字彩票' },
  { key: 'sports', title: '体育彩票' },
] as const;

/** The tab 开奖: the latest draws, or what has become of a day's matches. */
export function ResultScreen() {
  const { result, settings } = useStores(resultStores);
  // The preference is read only for the first render; a later change doesn't move a screen that is
  // already open. An empty one means `digital`.
  const [selectedCategory, setCategory] = useState(settings.preference || 'digital');
  // An `engName` from the sport list; the popover compares its entries with it to highlight the
  // current one.
  const [selectedSportFilter, setSport] = useState('football');
  const [selectedTab, setTab] = useState<ResultTab>('match');
  const isSports = selectedCategory === 'sports';
  useEffect(() => void result.getSportList(), [result]);

  function chooseCategory(category: typeof selectedCategory) {
    setCategory(category);
    // The sport filter is kept, but the match tab starts over with each choice of a category.
    setTab('match');
  }

  const goToSearch = () => navigate('SearchPage', { selectedSportFilter, selectedTab });

  async function toggleFilter() {
    // Must be taken before the wait below: asked afterwards, it tells whether the user has gone
    // elsewhere meanwhile, and then no popover opens.
    const isOnTop = watchTop();
    // Asks again only if the request made on mount has left the list empty.
    if (!result.sportList.length) await hinted(result.getSportList());
    // Returning an empty array drops a sport that has a `platformId`, so filtering and mapping
    // take one pass.
    const actions = result.sportList.flatMap(({ name, engName = '', platformId }) =>
      platformId ? [] : { engName, text: name, onPress: () => setSport(engName) },
    );
    if (!actions.length || !isOnTop()) return;
    void showPopover({
      actions,
      renderItem: ({ engName, text }) => (
        <Txt size={16} tone={engName === selectedSportFilter ? 'primary' : 'main'} center lines={1}>
          {text}
        </Txt>
      ),
    });
  }

  const header = (
    <PageHeader
      headerLeft={() => (isSports ? <HeaderIcon label="搜索" icon="search" onPress={goToSearch} /> : null)}
      headerCenter={() => (
        <TabStrip look="header" tabs={CATEGORIES} value={selectedCategory} tabWidth={110} onChange={chooseCategory} />
      )}
      headerRight={() => (isSports ? <HeaderIcon label="筛选" icon="funnel" onPress={toggleFilter} /> : null)}
    />
  );
  return (
    <Screen header={header} scroll={false}>
      {isSports ? (
        <SportResults selectedSportFilter={selectedSportFilter} selectedTab={selectedTab} onChangeTab={setTab} />
      ) : (
        <DigitalResults />
      )}
    </Screen>
  );
}
