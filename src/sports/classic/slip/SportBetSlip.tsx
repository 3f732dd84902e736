import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { asSum } from '@/app/lib/money';
import type { Sport } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { Press } from '@/ui/controls/Press';
import { showToast } from '@/ui/dialogs/toast';
import { Entry } from '@/ui/fields/Entry';
import { KeyboardSpacer, Keypad } from '@/ui/fields/Keypad';
import { Txt } from '@/ui/text/Txt';
import { corners, surfaces } from '@/ui/tokens/look';
import { PARLAY } from '../records';
import { classicSportStores } from '../stores';
import { type SportBet, toBet } from './placeBet';
import { SlipPanel } from './SlipPanel';

const STAKE_DIGITS = 6;

interface Props {
  sport: Sport;
  eventType: string;
  /** On the parlay screen, where a parlay is bet. From a list its button leads there. */
  inParlay?: boolean;
}

/** The section's own slip with its keypad; nothing while it is empty. It goes last into a screen's content. */
export const SportBetSlip = observer(function SportBetSlip(props: Props) {
  return useStores(classicSportStores).sportBet.isEmpty ? null : <FilledSlip {...props} />;
});

const FilledSlip = observer(function FilledSlip({ sport, eventType, inParlay }: Props) {
  const { sportBet } = useStores(classicSportStores);
  const [isTyping, setTyping] = useState(false);
  const stopTyping = () => setTyping(false);
  const bet = { slip: sportBet, sportId: sport.id, eventType };
  const review = () => (sportBet.parlayHint ? showToast(sportBet.parlayHint) : navigate('ParlayOrder', sport));
  const isForReview = eventType === PARLAY && !inParlay;

  return (
    <>
      <SlipPanel
        bet={bet}
        button={isForReview ? { text: '确定', onPress: review } : { text: '下注', onPress: () => toBet(bet) }}
        stake={
          <Press label={`投注金额 ${sportBet.betAmount}`} style={styles.box} onPress={() => setTyping(true)}>
            <Txt figures lines={1}>
              {sportBet.betAmount}
            </Txt>
          </Press>
        }
      />
      {isTyping ? <KeyboardSpacer /> : null}
      <Keypad
        open={isTyping}
        backdrop
        maxDigits={STAKE_DIGITS}
        text={sportBet.betAmount}
        onChange={sportBet.setBetAmount}
        onConfirm={stopTyping}
        onClose={stopTyping}
      />
    </>
  );
});

/** The slip of a followed order. Its stake is typed on the phone's own keyboard. */
export const FollowBetSlip = observer(function FollowBetSlip({ bet }: { bet: SportBet }) {
  const { auth } = useStores();
  useEffect(() => void auth.refreshBalance('ORDER'), [auth]);
  const { slip } = bet;
  if (slip.isEmpty) return null;
  return (
    <SlipPanel
      bet={bet}
      button={{ text: '下注', onPress: () => toBet(bet) }}
      stake={
        <View style={styles.box}>
          <Entry
            aria-label="投注金额"
            placeholder="金额"
            inputMode="decimal"
            maxLength={STAKE_DIGITS}
            value={slip.betAmount}
            style={styles.entry}
            onChangeText={(text) => slip.setBetAmount(asSum(text, 2))}
          />
        </View>
      }
    />
  );
});

const styles = StyleSheet.create({
  box: {
    width: 80,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corners.small,
    backgroundColor: surfaces.card,
  },
  entry: { width: '100%', height: '100%', fontSize: 14, textAlign: 'center' },
});
