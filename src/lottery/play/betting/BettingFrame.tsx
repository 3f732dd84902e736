/*
 * Lays out a betting screen around pickers that the caller passes in as a function, and connects
 * its buttons to the slip, the saved plays and the immediate bet. `kind` selects the store whose
 * loading state and play type decide what shows. Whether the draw history and the stake keypad are
 * open is local state, while the stake itself lives in the betting store.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useCallback, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { beginJump, navigate } from '@/app/navigation/navigation';
import type { Lottery } from '@/lottery/engine/lotteryStore';
import { lotteryStores } from '@/lottery/stores';
import { Footer } from '@/lottery/widgets/Footer';
import { Header } from '@/lottery/widgets/Header';
import { Hero } from '@/lottery/widgets/Hero';
import { Info } from '@/lottery/widgets/Info';
import { showToast } from '@/ui/dialogs/toast';
import { KeyboardSpacer, Keypad } from '@/ui/fields/Keypad';
import { Screen } from '@/ui/screen/Screen';
import { useBettingVisit } from './useBettingVisit';
import { useIssueQuestion } from './useIssueQuestion';

interface Props {
  /**
   * Also the key under which the lottery store holds the matching play store, so the two names
   * must stay equal.
   */
  kind: 'deep' | 'flat';
  record: Lottery;
  /** The play that shows. */
  title: string;
  /** Opens the choice of plays and settles when it has closed. */
  choosePlay: () => Promise<unknown>;
  /** Picks a random bet and tells it. */
  random: () => void;
  /** The draw history stays closed. */
  isShowTime?: boolean;
  tickTimeHandler?: () => void;
  /** Where numbers are picked. `closeHistory` folds the draws in, to make room for typing. */
  pickers: (closeHistory: () => void) => ReactNode;
}

/** What all betting screens share: the issue, the stake, the ways to the slip and the bet itself. */
export const BettingFrame = observer(function BettingFrame(props: Props) {
  const { kind, record, title, choosePlay, random, isShowTime, tickTimeHandler, pickers } = props;
  const { lottery } = useStores(lotteryStores);
  const store = lottery[kind];
  const goBack = useBettingVisit(kind, record);
  const askAboutIssue = useIssueQuestion(store);
  const [showHistory, setShowHistory] = useState(false);
  const [showKeypad, setShowKeypad] = useState(false);
  // Keeps its identity between renders, so pickers may list it as a dependency of an effect
  // without setting that off each time.
  const closeHistory = useCallback(() => setShowHistory(false), []);

  // The system keyboard goes first, so that it and the stake keypad don't take up the screen
  // together.
  const openKeypad = () => {
    Keyboard.dismiss();
    setShowKeypad(true);
  };
  const closeKeypad = () => setShowKeypad(false);

  const openSlip = () => {
    beginJump();
    navigate('Betting', { id: record.id });
  };
  const openSavedPlays = () => {
    beginJump();
    navigate('Collect', { id: record.id });
  };

  // Only the result "sent" is announced here; after any other the function ends without a message.
  // The question about the issue is handed over for the store to ask.
  async function betNow() {
    if ((await lottery.betting.betImmediately(askAboutIssue)) === 'sent') showToast('下注成功');
  }

  // Loading wins over a type that is already there. Once loading is over, a missing type counts as
  // failed, and the footer shows only when ready.
  const isReady = !store.loading && Boolean(store.type);
  return (
    <View style={styles.fill}>
      <Screen
        scroll={false}
        state={isReady ? undefined : store.loading ? 'loading' : 'failed'}
        header={
          <Header
            record={record}
            title={title}
            loading={store.loading}
            choosePlay={choosePlay}
            onGoBack={goBack}
            gotoCart={openSlip}
            onPressCollect={openSavedPlays}
          />
        }
        footer={
          isReady ? (
            <>
              <Footer random={random} inputFoucs={openKeypad} onCheckBetting={openSlip} onBetImmediately={betNow} />
              {showKeypad ? <KeyboardSpacer /> : null}
            </>
          ) : null
        }
      >
        <Hero
          store={store}
          showHistory={showHistory}
          toggleHistory={() => setShowHistory(!showHistory)}
          isShowTime={isShowTime}
          tickTimeHandler={tickTimeHandler}
        />
        {pickers(closeHistory)}
        <Info />
      </Screen>
      <StakeKeypad open={showKeypad} onClose={closeKeypad} />
    </View>
  );
});

/**
 * The price is read here and not in the frame, so a key press needn't render the frame and its
 * pickers again.
 */
const StakeKeypad = observer(function StakeKeypad({ open, onClose }: { open: boolean; onClose: () => void }) {
  // `setPrice` is called apart from its store, so it has to stay bound to it.
  const { price, setPrice } = useStores(lotteryStores).lottery.betting;
  // Each change goes straight to the store. Confirming and closing therefore do the same, and
  // closing doesn't bring the former price back.
  return (
    <Keypad
      backdrop
      open={open}
      text={price}
      onChange={setPrice}
      onConfirm={onClose}
      onClose={onClose}
      maxDigits={6}
      places={1}
    />
  );
});

const styles = StyleSheet.create({ fill: { flex: 1 } });
