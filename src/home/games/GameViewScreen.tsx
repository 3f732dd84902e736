/*
 * Opens an external game through a GameVisit and shows it as a web page, with a spinner before and
 * a retry after a failure. The visit holds the state and the address, and the screen follows them.
 * The back control, the floating button and the turn to a browser all lead into the same goBack,
 * which settles the question, ends the visit and only then leaves.
 */
import { StatusBar } from 'expo-status-bar';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { singleFlight } from '@/app/lib/singleFlight';
import { useBackControl } from '@/app/navigation/backControl';
import { useParams } from '@/app/navigation/params';
import { AboveKeyboard } from '@/platform/AboveKeyboard';
import { isIOS } from '@/platform/platformName';
import { wholeWindow } from '@/platform/wholeWindow';
import { LoadingOverlay } from '@/ui/dialogs/LoadingOverlay';
import { WebPage } from '@/ui/outside/WebPage';
import { FailedView } from '@/ui/screen/EmptyView';
import { Spinner } from '@/ui/screen/Spinner';
import { isNotchDevice } from '@/ui/tokens/deviceMetrics';
import { surfaces } from '@/ui/tokens/look';
import { asksToLeave, opensInBrowser } from './gameQuestions';
import { GameVisit } from './gameVisit';
import { ReturnButton } from './ReturnButton';

/** These two draw their own bar where a phone has its clock. */
const BELOW_CLOCK = [8, 11];
/**
 * This platform is also in the list above, so its page both scrolls and starts lower.
 */
const SCROLLING = 8;

/** An external game, all over the screen. Every way back asks first, brings the money home and turns the screen. */
export const GameViewScreen = observer(function GameViewScreen() {
  const game = useParams('GameView');
  // One visit is made for the life of the screen. Built during render, it would be replaced each
  // time and lose its state.
  const [visit] = useState(() => new GameVisit(game));
  const { state, address } = visit;

  // The arrow puts off reading goBack, which is declared only below.
  const { leave } = useBackControl(() => goBack());
  // Kept in state so that every render shares one guarded function; a second press while the
  // question is open then doesn't ask again.
  const [goBack] = useState(() =>
    singleFlight(async () => {
      // Read from the visit at each call, since the `state` of the render would be out of date
      // after an await.
      const isForBrowser = () => visit.state === 'forBrowser';
      if (isForBrowser() || !(await asksToLeave())) {
        // It may have turned out to need a browser while he was asked.
        if (!isForBrowser()) return;
        // If he declines the browser, the visit still ends and the screen is left, only without
        // the handover.
        if (await opensInBrowser(visit.address)) visit.handOver();
      }
      // Leaving waits for the end of the visit, and the overlay covers the page meanwhile.
      await visit.end();
      leave();
    }),
  );

  useEffect(() => {
    void visit.open();
    // close is handed to React bare as the cleanup, so it has to work without its object.
    return visit.close;
  }, [visit]);
  useEffect(() => {
    // If he is already being asked whether to leave, the run in progress notices the new state
    // itself after his answer.
    if (state === 'forBrowser') void goBack();
  }, [state, goBack]);

  return (
    <View style={[styles.screen, visit.isUpright ? styles.fill : wholeWindow]}>
      <StatusBar hidden />
      {state === 'opening' ? (
        <View style={styles.waiting}>
          <Spinner size={36} tone="white" />
        </View>
      ) : state === 'failed' ? (
        <View style={styles.failed}>
          <FailedView onRetry={visit.open} />
        </View>
      ) : state !== 'forBrowser' && address ? (
        <ClearOfSystem>
          <WebPage
            address={address}
            label="游戏"
            scrolls={game.platformId === SCROLLING}
            style={BELOW_CLOCK.includes(game.platformId) && styles.belowClock}
          />
        </ClearOfSystem>
      ) : null}
      {state === 'forBrowser' ? null : <ReturnButton onPress={goBack} />}
      <LoadingOverlay isShow={state === 'leaving'} />
    </View>
  );
});

/** On iOS pages know the bars of the phone and give way to its keyboard by themselves. */
function ClearOfSystem({ children }: { children: ReactNode }) {
  // The top inset is left out on purpose of the padding here: pages that need room there get it
  // from belowClock.
  const { bottom, left, right } = useSafeAreaInsets();
  if (isIOS) return children;
  return (
    <View style={[styles.fill, { paddingBottom: bottom, paddingLeft: left, paddingRight: right }]}>
      <AboveKeyboard style={styles.fill}>{children}</AboveKeyboard>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: '#000' },
  fill: { flex: 1 },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  failed: { flex: 1, backgroundColor: surfaces.page },
  belowClock: { marginTop: isNotchDevice ? 50 : 20 },
});
