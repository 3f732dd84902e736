import { computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { lotteryStores } from '@/lottery/stores';
import { SmallButton } from '@/ui/controls/buttons';
import { Press } from '@/ui/controls/Press';
import { showToast } from '@/ui/dialogs/toast';
import { Spinner } from '@/ui/screen/Spinner';
import { Badge } from '@/ui/text/Badge';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import { AvailableBalance } from './AvailableBalance';

interface Props {
  /** Picks a random bet. */
  random: () => void;
  /** Opens the keypad for the stake. */
  inputFoucs: () => void;
  /** Opens the slip. */
  onCheckBetting: () => void;
  /** Bets the picks. */
  onBetImmediately: () => Promise<void>;
}

/** The bar at the foot of a betting screen: what to do with the picks, and for how much. */
export function Footer({ random, inputFoucs, onCheckBetting, onBetImmediately }: Props) {
  return (
    <>
      <View style={styles.bar}>
        <ClearOrRandom random={random} />
        <View style={styles.money}>
          <AvailableBalance strong refreshes places={3} />
          <Stake onPress={inputFoucs} />
        </View>
        <AddToSlip />
      </View>
      <View style={styles.ways}>
        <ToSlip onPress={onCheckBetting} />
        <BetNow onPress={onBetImmediately} />
      </View>
    </>
  );
}

const ClearOrRandom = observer(function ClearOrRandom({ random }: Pick<Props, 'random'>) {
  const { lottery } = useStores(lotteryStores);
  // Draws the button anew for the first pick and after the last one, not for those between.
  const hasBets = useMemo(() => computed(() => lottery.betting.count > 0), [lottery]).get();
  const press = () => {
    if (lottery.betting.pending) return;
    if (hasBets) lottery.current?.picks.resetLayout();
    else random();
  };
  return <SmallButton outline unhurried text={hasBets ? '清空' : '机选'} style={styles.button} onPress={press} />;
});

const Stake = observer(function Stake({ onPress }: { onPress: () => void }) {
  const { price } = useStores(lotteryStores).lottery.betting;
  return (
    <View style={styles.line}>
      <Txt size={13} maxFontSizeMultiplier={1}>
        单注
      </Txt>
      <Press
        label={`单注金额${price}元`}
        feedback="tint"
        hitSlop={{ bottom: 0 }}
        style={styles.stake}
        onPress={onPress}
      >
        <Txt tone="primary" figures maxFontSizeMultiplier={1}>
          {price}
        </Txt>
      </Press>
      <Txt size={13} maxFontSizeMultiplier={1}>
        元
      </Txt>
    </View>
  );
});

const AddToSlip = observer(function AddToSlip() {
  const { lottery } = useStores(lotteryStores);
  const add = () => {
    lottery.betting.add();
    lottery.current?.picks.resetLayout();
  };
  // Picks that are being bet would be paid a second time.
  const { isReady, pending } = lottery.betting;
  return <SmallButton text="添加注单" disabled={!isReady || pending} style={styles.button} onPress={add} />;
});

const ToSlip = observer(function ToSlip({ onPress }: { onPress: () => void }) {
  const { list } = useStores(lotteryStores).lottery.betting;
  return (
    <Press feedback="tint" style={styles.way} onPress={onPress}>
      <Txt size={16} tone="primary">
        待投注
      </Txt>
      <Badge count={list.length} style={styles.badge} />
    </Press>
  );
});

const BetNow = observer(function BetNow({ onPress }: { onPress: () => Promise<void> }) {
  const { isReady, pending } = useStores(lotteryStores).lottery.betting;
  return (
    <Press
      label="一键下注"
      busy={pending}
      style={[styles.way, isReady ? styles.ready : styles.notReady]}
      onPress={() => (isReady ? onPress() : showToast('请选择注单内容'))}
    >
      {pending ? (
        <Spinner tone="white" />
      ) : (
        <Txt size={16} tone="white">
          一键下注
        </Txt>
      )}
    </Press>
  );
});

const styles = StyleSheet.create({
  bar: { height: 50, flexDirection: 'row', alignItems: 'center', gap: space.tiny, paddingHorizontal: space.small },
  // On narrow phones the buttons give way to the sums, which would lose a letter to a fraction of a point.
  button: { flexShrink: 100_000, width: 90, minWidth: 62, paddingHorizontal: 0 },
  money: { flexGrow: 1, flexShrink: 1, alignItems: 'center' },
  line: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: space.tiny },
  stake: {
    width: 80,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: surfaces.fieldLine,
    borderRadius: corners.small,
  },
  ways: { height: 50, flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: surfaces.line },
  way: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  badge: { marginLeft: 3, marginBottom: 20 },
  ready: { backgroundColor: tones.primary },
  notReady: { backgroundColor: surfaces.betDisabled },
});
