import { useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { useStores } from '@/app/lib/stores';
import { goBack } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { homeStores } from '@/home/stores';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { TabStrip } from '@/ui/controls/TabStrip';
import { EmptyView } from '@/ui/screen/EmptyView';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { mergedTabs } from '../shared/mergedTabs';
import { GamePanel } from './GamePanel';
import { LotteryPanel } from './LotteryPanel';
import { tellNothingOpen } from './reload';
import { SportList } from './SportList';

/** The products that the client knows; the server says which of them there are. */
const products = [
  { type: 'digital', name: '数字', Body: LotteryPanel },
  { type: 'sports', name: '体育', Body: () => <SportList isESport={false} /> },
  { type: 'esport', name: '电竞', Body: () => <SportList isESport /> },
  { type: 'game', name: '电子', Body: GamePanel },
];

/** The site names its products: a long name needs more. */
const widthOf = ({ name }: { name: string }) => Math.max(64, 10 + 16 * name.length);
/** What the header keeps at both ends. */
const ENDS = 88;

/** Everything to bet on, by product: the middle tab, and a card over other screens. */
export const LobbyScreen = observer(function LobbyScreen() {
  const { lobby, settings } = useStores(homeStores);
  const { width } = useViewport();
  const isCard = useNavigation().getState()?.type === 'stack';
  const { isFromHall, leave } = useHall();
  const [type, setType] = useWantedProduct(settings.preference || 'digital');

  const load = useCallback(async () => {
    const offered = await lobby.queryTabs();
    if (offered.ok && offered.data.length === 0) tellNothingOpen();
  }, [lobby]);
  useFocusEffect(useCallback(() => void load(), [load]));

  const offered = lobby.usefulTabs ? mergedTabs(lobby.usefulTabs, []) : products;
  const tabs = isFromHall ? offered.slice(0, 2) : offered;
  const shown = offered.find((tab) => tab.type === type) ?? offered[0];
  const Body = products.find((product) => product.type === shown?.type)?.Body;
  const needed = tabs.reduce((sum, tab) => sum + widthOf(tab), 0);
  return (
    <Screen
      scroll={false}
      aboveEdge={isCard}
      header={
        <PageHeader
          headerLeft={isCard ? undefined : null}
          onPressBack={isFromHall ? leave : goBack}
          headerCenter={() => (
            <TabStrip
              look="header"
              tight
              tabs={tabs.map((tab) => ({ key: tab.type, title: tab.name }))}
              value={type}
              onChange={setType}
              style={{ width: Math.min(width - ENDS, needed) }}
            />
          )}
        />
      }
    >
      {Body ? <Body key={shown?.type} /> : null}
      {shown ? null : (
        <Press onPress={load}>
          <EmptyView />
        </Press>
      )}
    </Screen>
  );
});

/** The chosen product. Whoever opens the lobby for another one gets it once; the user goes on from there. */
function useWantedProduct(usual: string) {
  const navigation = useNavigation();
  const { preference } = useParams('Lobby');
  const [type, setType] = useState(usual);
  useEffect(() => {
    if (!preference) return;
    setType(preference);
    navigation.setParams({ preference: undefined } as never);
  }, [preference, navigation]);
  return [preference || type, setType] as const;
}

/** A chat hall opens the lobby to bet from there: its header is shorter, and its back arrow leads to the hall. */
function useHall() {
  const { interactionHallNavigation } = useStores();
  const { setPreviousPage, backToInteractionLobby } = interactionHallNavigation;
  const { key } = useRoute();
  const isFromHall = useParams('Lobby').from === 'interactionLobby';
  useEffect(() => {
    if (!isFromHall) return;
    setPreviousPage({ page: 'interactionLobby', key });
    return () => setPreviousPage({});
  }, [isFromHall, key, setPreviousPage]);
  return { isFromHall, leave: backToInteractionLobby };
}
