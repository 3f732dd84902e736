import { observer } from 'mobx-react-lite';
import { type ReactNode, use } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { outOfReach } from '@/platform/focus';
import { InSight } from '@/platform/motion';
import { sportsBets } from '@/sports/shared/sportsBets';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { Spinner } from '@/ui/screen/Spinner';
import { Txt } from '@/ui/text/Txt';
import { space, TOUCH_TARGET, tones } from '@/ui/tokens/look';
import { vorselStores } from '../stores';
import { deepGreen } from '../widgets/colours';
import { BetCalculator } from './BetCalculator';

/** Around a screen with prices: the calculator, and the button that brings a parlay's back. */
export const WithSlip = observer(function WithSlip({ children }: { children: ReactNode }) {
  const { bet } = useStores(vorselStores).vorselSports;
  const isOpen = use(InSight) && bet.showsCalculator;
  return (
    <View style={styles.fill}>
      <View style={styles.fill} {...outOfReach(isOpen)}>
        {children}
        <SlipCountButton />
      </View>
      {isOpen ? <BetCalculator /> : <BetUnderWay />}
    </View>
  );
});

/** The calculator closes as its bet leaves. On a slow network nothing else would say that it is still out. */
const BetUnderWay = observer(function BetUnderWay() {
  if (!sportsBets.isOut) return null;
  return (
    <View style={styles.underWay}>
      <Spinner row tone="white" word="投注中..." />
    </View>
  );
});

const SlipCountButton = observer(function SlipCountButton() {
  const { bet, fetch } = useStores(vorselStores).vorselSports;
  const count = bet.bettingInfoArray.length;
  if (!bet.isParlay || fetch.eventType !== 'parlay') return null;
  return (
    <Press label={`投注单(${count})`} style={styles.button} onPress={() => bet.setIsCalculatorVisble(true)}>
      <Icon name="receipt-text" size={22} color={tones.white} />
      <Txt size={count < 10 ? 14 : 12} bold tone="white" figures>
        {count}
      </Txt>
    </Press>
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  underWay: {
    position: 'absolute',
    bottom: 50,
    height: TOUCH_TARGET,
    alignSelf: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.medium,
    borderRadius: TOUCH_TARGET / 2,
    backgroundColor: deepGreen,
    pointerEvents: 'none',
  },
  button: {
    position: 'absolute',
    right: 20,
    bottom: '30%',
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: tones.white,
    borderRadius: 30,
    backgroundColor: deepGreen,
  },
});
