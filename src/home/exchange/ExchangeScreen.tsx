/*
 * Shows transfers, transfer records and game bets as three tabs, for a signed-in user. The data of
 * all three is asked for as the tabs appear, whichever is open, and the pages read it from the
 * shared stores.
 */
import { useEffect, useState } from 'react';
import { useStores } from '@/app/lib/stores';
import { SignedIn } from '@/app/session/SignedIn';
import { homeStores } from '@/home/stores';
import { SwipeTabs } from '@/ui/controls/SwipeTabs';
import { Screen } from '@/ui/screen/Screen';
import { GameBets, TransferRecords } from './RecordPages';
import { TransferTab } from './TransferTab';

const TABS = [
  { key: 'change', title: '转换额度' },
  { key: 'changeHistory', title: '转换记录' },
  { key: 'betHistory', title: '投注记录' },
] as const;

const PAGES = { change: <TransferTab />, changeHistory: <TransferRecords />, betHistory: <GameBets /> };

/** Money to the game platforms and back, with the records of transfers and game bets. */
export function ExchangeScreen() {
  return (
    <Screen title="额度转换" scroll={false}>
      <SignedIn>
        <Pages />
      </SignedIn>
    </Screen>
  );
}

/**
 * The loading sits here rather than in ExchangeScreen, so that it starts only once SignedIn
 * renders its children.
 */
function Pages() {
  const { change, exchangeHistory, betHistory } = useStores(homeStores);
  const [tab, setTab] = useState<keyof typeof PAGES>('change');

  useEffect(() => {
    let isHere = true;
    // The setting is asked for after the balances, and not at all if the user has left by then.
    void change.load().then(() => (isHere ? change.initAutoSwitchAmount() : undefined));
    exchangeHistory.load();
    void betHistory.getSwitchRecord();
    return () => {
      isHere = false;
      betHistory.reset();
    };
  }, [change, exchangeHistory, betHistory]);

  return <SwipeTabs tabs={TABS} value={tab} onChange={setTab} page={(key) => PAGES[key]} />;
}
