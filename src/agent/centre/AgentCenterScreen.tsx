/*
 * The entry page of the agent section, with a panel on top and a grid of tiles below. A signed-in
 * agent gets his team's overview and tiles that lead to the team pages; others get the programme's
 * banner, and the same tiles take them to its description. Two more tiles depend on the site's
 * configuration, which is loaded again once the user is signed in.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { contactService } from '@/app/session/contactService';
import { Press } from '@/ui/controls/Press';
import { consult } from '@/ui/dialogs/contactService';
import { type Tile, TileGrid } from '@/ui/lists/TileGrid';
import { Icon } from '@/ui/pictures/Icon';
import { HeaderIcon } from '@/ui/screen/HeaderBar';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, TOUCH_TARGET, tones } from '@/ui/tokens/look';
import { SectionHead } from '../shared/SectionHead';
import { agentStores } from '../stores';
import { ProgrammeBanner } from './ProgrammeBanner';
import { TeamOverviewPanel } from './TeamOverviewPanel';

/**
 * `as const` keeps the route names as literal types, so that `navigate` can check them.
 */
const TEAM_PAGES = [
  { route: 'TeamManager', label: '下级报表', icon: 'network' },
  { route: 'AgentBetDetail', label: '投注明细', icon: 'receipt-text' },
  { route: 'TransactionDetails', label: '交易明细', icon: 'arrow-left-right' },
  { route: 'Subaccount', label: '下级开户', icon: 'user-round-plus' },
] as const;

const showProgramme = () => navigate('AboutAgent');
const help = () => <HeaderIcon icon="circle-question-mark" label="代理说明" onPress={showProgramme} />;

/** An agent's team at a glance; for everybody else, what it means to be one. */
export const AgentCenterScreen = observer(function AgentCenterScreen() {
  const { auth, AboutAgent } = useStores(agentStores);
  const { isLogin, user, siteConfig } = auth;
  const { agentService, agentWageSwitch } = siteConfig;
  // Both parts are needed: a user record alone doesn't make an agent while nobody is signed in.
  const isAgent = isLogin && user.agentStatus === 1;

  useEffect(() => void AboutAgent.getDescription(), [AboutAgent]);
  // Runs again when the login state changes, so signing in while this page is mounted also fetches
  // the configuration.
  useEffect(() => {
    if (isLogin) void auth.getSiteConfig();
  }, [auth, isLogin]);

  const tiles: Tile[] = TEAM_PAGES.map(({ route, ...tile }) => ({
    ...tile,
    // Decided when the tiles are built, on each render, so they follow a change of the agent's
    // status.
    onPress: () => navigate(isAgent ? route : 'AboutAgent'),
  }));
  // Needs both a configured contact and a signed-in user. The tile joins after the team pages, so
  // their places in the grid don't shift.
  if (agentService && isLogin) tiles.push({ label: '代理专员', icon: 'headset', onPress: () => consult(agentService) });
  // The setting may come as text or number; while it is missing the comparison is false and the
  // tile stays away.
  if (Number(agentWageSwitch) === 2) {
    tiles.push({ label: '邀請好友', icon: 'gift', onPress: () => navigate('ShareFriends') });
  }

  // The user's name as key makes React mount the panel or banner afresh for another user, so no
  // local state of the previous one is carried over.
  return (
    <Screen header={<PageHeader headerTitle="代理中心" headerRight={help} />}>
      {isAgent ? <TeamOverviewPanel key={user.userName} /> : <ProgrammeBanner key={user.userName} />}
      <View style={styles.team}>
        <SectionHead title="团队管理">
          <Press label="联系客服" style={styles.contact} onPress={contactService}>
            <Icon name="message-circle" size={16} color={tones.muted} />
            <Txt size={13} tone="muted">
              联系客服
            </Txt>
          </Press>
        </SectionHead>
        <View style={styles.tiles}>
          <TileGrid tiles={tiles} columns={3} discs />
        </View>
      </View>
    </Screen>
  );
});

const styles = StyleSheet.create({
  team: { marginTop: space.small, backgroundColor: surfaces.card },
  contact: { height: TOUCH_TARGET, flexDirection: 'row', alignItems: 'center', gap: space.tiny },
  tiles: { paddingVertical: space.small },
});
