import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { latest } from '@/app/lib/latest';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { LoginPrompt } from '@/app/session/SignedIn';
import { homeStores } from '@/home/stores';
import { useViewport } from '@/platform/viewport';
import { TabStrip } from '@/ui/controls/TabStrip';
import { HeaderIcon } from '@/ui/screen/HeaderBar';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { orderStores } from '../stores';
import { DigitalOrderTab } from './DigitalOrderTab';
import { GameOrderTab } from './GameOrderTab';
import { SportOrderTab } from './SportOrderTab';

/** The key is what `orderList.lotteryIndex` and the callers know a product by; the type is the server's name of it. */
const PRODUCTS = [
  { key: 0, title: '数字', type: 'digital', filter: 'OrderDigitalScreen', Bets: DigitalOrderTab },
  { key: 1, title: '体育', type: 'sports', filter: 'OrderSportScreen', Bets: SportOrderTab },
  { key: 2, title: '电竞', type: 'esport', filter: undefined, Bets: () => <GameOrderTab isElectronicSport /> },
  { key: 3, title: '电子', type: 'game', filter: 'VideoOrderFilter', Bets: GameOrderTab },
] as const;

type Product = (typeof PRODUCTS)[number];

const TAB_WIDTH = 62;
/** What the back arrow and the filter take of the header. */
const ENDS = 90;

/** The user's bets, product by product: a tab of the bar, and a card over the betting screens. */
export const OrderScreen = observer(function OrderScreen() {
  const { auth, orderList } = useStores(orderStores);
  const { isGoback, prevLotteryIndex, prevOrderTypeIndex, targetOrderTypeIndex } = useParams('MyOrder');
  const { products, hasAnswer, askAgain } = useProducts();
  const { width } = useViewport();
  // Its own: another of these screens may lie below.
  const [wanted, setWanted] = useState(targetOrderTypeIndex || orderList.lotteryIndex);
  const shown = products.find(({ key }) => key === wanted) ?? products[0];

  useEffect(() => {
    if (!shown) return;
    orderList.changeLotteryIndex(shown.key);
    orderList.changeOrderTypeIndex(0);
  }, [shown, orderList]);

  function putIndexesBack() {
    if (prevLotteryIndex !== undefined) orderList.changeLotteryIndex(prevLotteryIndex);
    if (prevOrderTypeIndex !== undefined) orderList.changeOrderTypeIndex(prevOrderTypeIndex);
  }

  const filter = shown?.filter;
  const tabs = () => (
    <TabStrip<number>
      look="header"
      tabs={products}
      value={shown?.key ?? wanted}
      onChange={setWanted}
      style={{ width: Math.min(width - ENDS, products.length * TAB_WIDTH) }}
    />
  );
  const header = (
    <PageHeader
      headerLeft={isGoback ? undefined : null}
      headerLeftAction={putIndexesBack}
      headerTitle="注单"
      headerCenter={shown && tabs}
      headerRight={filter && (() => <HeaderIcon icon="funnel" label="筛选" onPress={() => navigate(filter)} />)}
    />
  );
  const state = !shown && hasAnswer ? 'failed' : !shown || !auth.initialization ? 'loading' : undefined;

  return (
    <Screen scroll={false} header={header} state={state} onRetry={askAgain}>
      {shown && auth.isLogin ? <shown.Bets key={auth.user.userName} /> : <LoginPrompt />}
    </Screen>
  );
});

/** What the site offers, in its order. Asked for again when the screen is left, so that nothing moves under a finger. */
function useProducts() {
  const { lobby } = useStores(homeStores);
  const isFocused = useIsFocused();
  const [products, setProducts] = useState<Product[]>([]);
  const [hasAnswer, setHasAnswer] = useState(false);
  const [queries] = useState(latest);

  async function askAgain() {
    const isLatest = queries.start();
    setHasAnswer(false);
    const result = await lobby.queryTabs();
    if (!isLatest()) return;
    const types = new Set(result.ok ? result.data.map(({ type }) => type) : []);
    if (result.ok) setProducts([...types].flatMap((type) => PRODUCTS.filter((product) => product.type === type)));
    setHasAnswer(true);
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: only coming and leaving ask
  useEffect(() => {
    if (!isFocused || products.length === 0) void askAgain();
  }, [isFocused]);

  return { products, hasAnswer, askAgain };
}
