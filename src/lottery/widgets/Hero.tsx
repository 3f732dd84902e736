import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { LotteryStore } from '@/lottery/engine/lotteryStore';
import { onForeground } from '@/platform/appState';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { Spinner } from '@/ui/screen/Spinner';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { CountDown } from './CountDown';
import { DrawHistory } from './DrawHistory';
import { howToRenderWinning } from './drawNumbers';

interface Props {
  store: LotteryStore;
  /** The last draws are unfolded. */
  showHistory: boolean;
  toggleHistory: () => void;
  /** A broadcast of the draw is to be seen: what was drawn before stays closed. */
  isShowTime?: boolean;
  /** Runs every second until the issue closes. */
  tickTimeHandler?: () => void;
}

/** The issue panel: until when bets are taken, and what was drawn last. */
export const Hero = observer(function Hero(props: Props) {
  const { store, showHistory, toggleHistory, isShowTime, tickTimeHandler } = props;
  const { summary, history, refresh, startPolling } = store;
  const { category, lotteryId, no, winningNo, winning } = summary;
  useEffect(() => onForeground(refresh), [refresh]);
  // Seven balls of Mark Six need the room that the clock can spare.
  const isNarrow = useViewport().width < 375;

  const toggle = () => {
    Keyboard.dismiss();
    toggleHistory();
  };

  return (
    <>
      <View style={styles.panel}>
        <View style={[styles.issue, isNarrow && styles.narrowIssue]}>
          <Txt size={13} lines={1} maxFontSizeMultiplier={1}>
            距{no.slice(-4)}期截止时间
          </Txt>
          <CountDown issue={summary} endTimeHandler={startPolling} tickTimeHandler={tickTimeHandler} />
        </View>
        <Press
          aria-expanded={showHistory}
          feedback="none"
          style={[styles.draw, isNarrow && styles.narrowDraw]}
          onPress={toggle}
        >
          {winningNo ? (
            <>
              <View style={styles.title}>
                <Txt size={13} maxFontSizeMultiplier={1}>
                  第{winningNo.slice(-4)}期
                </Txt>
                <Icon name={showHistory ? 'triangle-down' : 'triangle-up'} size={14} />
              </View>
              <View style={styles.numbers}>
                {winning.length ? (
                  howToRenderWinning(category)(winning, history[0]?.newNumberForm)
                ) : (
                  <Txt tone="primary">正在开奖...</Txt>
                )}
              </View>
            </>
          ) : (
            <Spinner word="加载中..." />
          )}
        </Press>
      </View>
      {showHistory && !isShowTime ? (
        <DrawHistory categoryId={Number(category)} lotteryId={lotteryId} history={history} />
      ) : null}
    </>
  );
});

const styles = StyleSheet.create({
  panel: { height: 80, flexDirection: 'row', alignItems: 'center', backgroundColor: surfaces.card },
  issue: {
    width: 145,
    height: 56,
    paddingLeft: space.regular,
    justifyContent: 'space-between',
    borderRightWidth: StyleSheet.hairlineWidth,
    borderRightColor: surfaces.line,
  },
  draw: { flex: 1, height: '100%', paddingLeft: space.regular, justifyContent: 'center', gap: 4 },
  narrowIssue: { width: 138 },
  narrowDraw: { paddingLeft: space.small },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.tiny },
  // As high as the clock beside it.
  numbers: { minHeight: 34, justifyContent: 'center' },
});
