import { StatusBar } from 'expo-status-bar';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Poll } from '@/app/lib/poll';
import { StoresProvider } from '@/app/lib/stores';
import { getFastestDomain, isProductionServer } from '@/app/net/domains';
import { onError } from '@/app/net/failures';
import { measureClockAgain } from '@/app/net/httpClient';
import { SESSION_KEY } from '@/app/net/storage';
import { auth } from '@/app/session/auth';
import { onMarkedPlayer } from '@/home/games/gameMark';
import { onForeground } from '@/platform/appState';
import { watchOldPage } from '@/platform/oldPage';
import { turnScreen } from '@/platform/orientation';
import { keepPageSize, MAX_WIDTH } from '@/platform/viewport';
import { DialogHost } from '@/ui/dialogs/DialogHost';
import { showToast } from '@/ui/dialogs/toast';
import { AppNavigator } from './AppNavigator';
import { handleRequestError } from './errorHandler';
import { rootStores } from './stores';
import { VersionNotice } from './VersionNotice';

const DOMAIN_CHECK_EVERY = 180_000;

/** Browsers tell the edges late. Without any the first picture would be the bare ground, between two red ones. */
const firstMetrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, width: 0, height: 0 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

// The session is restored while the client still draws its first screen.
void auth.init();
watchOldPage(SESSION_KEY);

/** The root: stores, dialogs, navigator, and the watchers that live as long as the client. */
export const App = observer(function App() {
  // Not the route itself: the navigator would be drawn a second time with every move.
  const [isOnPaper, setOnPaper] = useState(false);
  const followRoute = useCallback((route?: string) => setOnPaper(route === 'Login' || route === 'NormalRegist'), []);
  useEffect(watchClient, []);

  return (
    <SafeAreaProvider initialMetrics={firstMetrics} style={styles.window}>
      <StatusBar style={isOnPaper ? 'dark' : 'light'} animated />
      <View style={styles.column}>
        <StoresProvider value={rootStores}>
          <DialogHost>
            <AppNavigator onChange={followRoute} />
            <VersionNotice />
          </DialogHost>
        </StoresProvider>
      </View>
    </SafeAreaProvider>
  );
});

function watchClient() {
  keepPageSize();
  // Only games lie on their side.
  void turnScreen('portrait');
  onError(handleRequestError);
  const domains = isProductionServer() ? new Poll(getFastestDomain, DOMAIN_CHECK_EVERY) : undefined;
  const stopGreeting = onForeground(() => void measureClockAgain().then(auth.getSiteConfig));
  const stopCollecting = onMarkedPlayer((player) =>
    import('@/home/games/moneyInGames').then(
      ({ bringHomeLeftMoney }) => bringHomeLeftMoney(player),
      () => showToast('余额尚未转回，请到“我的”刷新余额'),
    ),
  );
  return () => {
    stopCollecting();
    domains?.stop();
    stopGreeting();
  };
}

const styles = StyleSheet.create({
  window: { backgroundColor: '#e6e8ef' },
  column: { flex: 1, width: '100%', maxWidth: MAX_WIDTH, alignSelf: 'center', overflow: 'hidden' },
});
