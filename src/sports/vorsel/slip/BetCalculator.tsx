import { observer } from 'mobx-react-lite';
import { useCallback, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { balanceText } from '@/app/lib/money';
import { useStores } from '@/app/lib/stores';
import { CouponRow } from '@/promotions/CouponRow';
import { sportsBets } from '@/sports/shared/sportsBets';
import { TextButton } from '@/ui/controls/buttons';
import { CheckBox } from '@/ui/controls/choices';
import { Press } from '@/ui/controls/Press';
import { Spinner } from '@/ui/screen/Spinner';
import { Mark, Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, TOUCH_TARGET, tones } from '@/ui/tokens/look';
import { vorselStores } from '../stores';
import { deepGreen, grassGreen } from '../widgets/colours';
import { Overlay } from '../widgets/Overlay';
import { BetCalculatorList } from './BetCalculatorList';
import { CalculatorKeys } from './CalculatorKeys';
import { parlayOf } from './stakeRules';

/** "投注单": the picks, the stake and the button that bets. */
export const BetCalculator = observer(function BetCalculator() {
  const { auth, vorselSports } = useStores(vorselStores);
  const { bet } = vorselSports;
  // A bet may have been paid since.
  useEffect(() => void auth.refreshBalance('ORDER'), [auth]);
  const { bottom } = useSafeAreaInsets();
  const hide = useCallback(() => bet.setIsCalculatorVisble(false), [bet]);
  const amount = bet.bettingAmount || '0';

  return (
    <Overlay label="投注单" dim={0.7} onClose={hide} style={[styles.box, { paddingBottom: bottom }]}>
      <TitleBar />
      <ScrollView style={styles.picks} contentContainerStyle={styles.content}>
        <BetCalculatorList />
      </ScrollView>
      <View style={styles.amount}>
        <Txt size={20} bold figures lines={1} aria-label={`投注金额${amount}元`}>
          ¥{amount}
        </Txt>
      </View>
      <ScrollView style={styles.keys} contentContainerStyle={styles.content}>
        <CalculatorKeys onPress={bet.calculateAmount} />
      </ScrollView>
      <View style={styles.options}>
        {bet.isParlay ? (
          <TextButton text="全部删除" size={14} tone="muted" onPress={bet.clearParlayBetting} />
        ) : (
          <View />
        )}
        <CheckBox text="自动接受较佳赔率" color={deepGreen} checked={bet.isAutoOdds} onChange={bet.setIsAutoOdds} />
      </View>
      <CouponRow onEverySite scene="sport" amount={Number(amount)} id={bet.paramObj?.sportId} />
      <View style={styles.buttons}>
        {bet.isParlay ? (
          <Press style={[styles.button, styles.more]} onPress={hide}>
            <Txt size={16} bold tone="white">
              串关
            </Txt>
          </Press>
        ) : null}
        <Press
          disabled={!bet.isComplete}
          busy={sportsBets.isOut}
          disabledStyle={styles.grey}
          style={[styles.button, styles.bet]}
          onPress={bet.commonBet}
        >
          {sportsBets.isOut ? (
            <Spinner tone="white" />
          ) : (
            <Txt size={16} tone="white" figures lines={1}>
              <Mark bold>投注</Mark> 可赢 {bet.profit}
            </Txt>
          )}
        </Press>
      </View>
    </Overlay>
  );
});

const TitleBar = observer(function TitleBar() {
  const { auth, vorselSports } = useStores(vorselStores);
  const { isParlay, bettingInfoArray } = vorselSports.bet;
  const tag = isParlay ? parlayOf(bettingInfoArray).tag : '';
  const balance = auth.user.accountBalance;
  return (
    <View style={styles.title}>
      <Txt role="heading" size={16} bold tone="white">
        投注单
      </Txt>
      {tag ? (
        <View style={styles.tag}>
          <Txt size={12} tone="white" lines={1}>
            {tag}
          </Txt>
        </View>
      ) : null}
      <Txt size={13} tone="white" figures lines={1} style={styles.balance}>
        余额 {Number.isNaN(Number(balance)) ? 0 : balanceText(balance)}
      </Txt>
    </View>
  );
});

const styles = StyleSheet.create({
  box: { maxHeight: '92%' },
  title: {
    height: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: space.regular,
    backgroundColor: deepGreen,
  },
  tag: { paddingHorizontal: 8, paddingVertical: 1, borderRadius: 10, backgroundColor: tones.primary },
  balance: { flex: 1, textAlign: 'right' },
  // The stake always shows. Where room is short the picks give way first, down to one of them, and then the keys.
  picks: { flexGrow: 0, flexShrink: 100, minHeight: 100 },
  keys: { flexGrow: 0, flexShrink: 1 },
  content: { paddingHorizontal: space.regular, paddingBottom: space.tiny },
  amount: {
    height: 40,
    justifyContent: 'center',
    marginVertical: space.tiny,
    marginHorizontal: space.regular,
    paddingHorizontal: space.small,
    borderWidth: 1,
    borderColor: deepGreen,
    borderRadius: corners.field,
  },
  options: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.regular,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: surfaces.line,
  },
  buttons: { flexDirection: 'row', gap: space.small, paddingVertical: space.small, paddingHorizontal: space.regular },
  button: {
    height: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.small,
    borderRadius: corners.field,
  },
  more: { width: 80, backgroundColor: grassGreen },
  bet: { flex: 1, backgroundColor: deepGreen },
  grey: { backgroundColor: '#999999' },
});
