/*
 * Stacks the blocks of the home tab in one scrolling screen and decides when their data is asked
 * for. The blocks read the home store themselves, so this component only starts loads: on focus,
 * on a pull, and when the login or the winners setting changes. The two refs tie Greetings, which
 * lies outside the scroll view, to the scroll position and to the chat hall's tile in Shortcuts.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, type View } from 'react-native';
import { isOn } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { useReturn } from '@/app/navigation/useReturn';
import { Screen } from '@/ui/screen/Screen';
import { SCROLL_END } from '@/ui/tokens/look';
import { Banners } from './Banners';
import { GameTabs } from './GameTabs';
import { Greetings } from './Greetings';
import { HomeHeader } from './HomeHeader';
import { NoticeBar } from './NoticeBar';
import { RecentPlays } from './RecentPlays';
import { Shortcuts } from './Shortcuts';
import { Winners } from './Winners';

/** The first tab. Each block reads what it shows by itself, so that a change redraws no other. */
export const HomeScreen = observer(function HomeScreen() {
  const { home, auth, settings } = useStores();
  const { isLogin } = auth;
  const showsWinners = isOn(auth.siteConfig.winningNotice);
  const [pulls, setPulls] = useState(0);
  const scroll = useRef<ScrollView>(null);
  const hallEntry = useRef<View>(null);

  // The void keeps the promise from React, which would take a returned value for the effect's
  // cleanup.
  useEffect(() => void settings.reportDeviceInfo(), [settings]);

  useReturn(() => {
    // Read from the store at the time of the call, not from the render, so a logout in between is
    // noticed.
    if (!auth.isLogin) return;
    void auth.refreshBalance();
    void auth.safeUpdateUser();
  });
  // Session and site configuration may come after the screen.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them brings something more to load
  useFocusEffect(useCallback(() => void home.foucsHome(), [home, isLogin, showsWinners]));

  return (
    <>
      <Screen
        scrollRef={scroll}
        header={<HomeHeader />}
        style={styles.content}
        onRefresh={() => {
          // The count is the key of Winners, so each pull mounts that block anew and its run
          // starts from the top.
          setPulls(pulls + 1);
          void home.foucsHome();
        }}
      >
        <Banners />
        <NoticeBar />
        <Shortcuts hallEntry={hallEntry} />
        <RecentPlays />
        <GameTabs />
        <Winners key={pulls} />
      </Screen>
      <Greetings scroll={scroll} hallEntry={hallEntry} />
    </>
  );
});

const styles = StyleSheet.create({ content: { paddingBottom: SCROLL_END } });
