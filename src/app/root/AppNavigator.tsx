import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import {
  DefaultTheme,
  getPathFromState,
  NavigationContainer,
  type NavigationState,
  useIsFocused,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentType, memo, type ReactNode, useEffect } from 'react';
import { enableScreens } from 'react-native-screens';
import { useBackButtonLast } from '@/app/navigation/backControl';
import { closedCardsStayClosed } from '@/app/navigation/closedCards';
import { navigator } from '@/app/navigation/navigation';
import { type RouteName, TABS, type TabName } from '@/app/navigation/routes';
import { InSight } from '@/platform/motion';
import { surfaces } from '@/ui/tokens/look';
import { MainTabBar } from './MainTabBar';
import { ScreenGuard } from './ScreenGuard';
import { SplashScreen } from './SplashScreen';
import { prefetchLikelyScreens, screens } from './screens';

// In a browser too: tabs that don't show are then out of reach of eyes, keyboard and screen reader.
enableScreens();

const Stack = createNativeStackNavigator();
const Tab = createBottomTabNavigator();

function ScreenFrame({ children }: { children: ReactNode }) {
  useBackButtonLast();
  return (
    <InSight value={useIsFocused()}>
      <ScreenGuard>{children}</ScreenGuard>
    </InSight>
  );
}
const guarded = ({ children }: { children: ReactNode }) => <ScreenFrame>{children}</ScreenFrame>;

/** Both tab bars hold the same five tabs. A tab's screen is made when it is first shown. */
function TabBarScreen({ first }: { first: TabName }) {
  useEffect(prefetchLikelyScreens, []);
  return (
    <Tab.Navigator
      initialRouteName={first}
      backBehavior="none"
      screenLayout={guarded}
      screenOptions={{ headerShown: false, animation: 'none', lazy: true }}
      tabBar={({ state }) => <MainTabBar focused={TABS[state.index] ?? first} />}
    >
      {TABS.map((name) => (
        <Tab.Screen key={name} name={name} component={screens[name] as ComponentType} />
      ))}
    </Tab.Navigator>
  );
}

const Main = () => <TabBarScreen first="Home" />;
const LobbyMain = () => <TabBarScreen first="Lobby" />;

const cards = Object.entries(screens).filter(
  ([name]) => name === 'Lobby' || !(TABS as readonly string[]).includes(name),
);

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: surfaces.page } };

/**
 * In a browser every screen has an address, so that its back button works. A start always goes through the splash,
 * whatever address it came by; an address of an earlier load leads to the home tab.
 */
const linking = {
  prefixes: [],
  getStateFromPath: () => ({ routes: [{ name: navigator.isReady() ? 'Main' : 'Splash' }] }),
  getPathFromState: (state: Parameters<typeof getPathFromState>[0]) => getPathFromState(state).split('?')[0] ?? '/',
};

interface Props {
  onChange: (route: RouteName | undefined) => void;
}

/** Its owner is drawn anew for the status bar; while `onChange` stays the same, the table of all screens isn't. */
export const AppNavigator = memo(function AppNavigator({ onChange }: Props) {
  const tell = (_state: NavigationState | undefined) => onChange(navigator.getCurrentRoute()?.name as RouteName);
  return (
    <NavigationContainer
      ref={navigator}
      linking={linking}
      theme={theme}
      documentTitle={{ enabled: false }}
      onStateChange={tell}
    >
      <Stack.Navigator
        initialRouteName="Splash"
        UNSTABLE_router={closedCardsStayClosed}
        screenLayout={guarded}
        screenOptions={{ headerShown: false, gestureEnabled: true, contentStyle: { backgroundColor: surfaces.page } }}
      >
        <Stack.Screen name="Splash" component={SplashScreen} options={{ animation: 'fade' }} />
        <Stack.Screen name="Main" component={Main} options={{ animation: 'fade' }} />
        <Stack.Screen name="LobbyMain" component={LobbyMain} options={{ animation: 'fade' }} />
        {cards.map(([name, screen]) => (
          <Stack.Screen key={name} name={name} component={screen} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
});
