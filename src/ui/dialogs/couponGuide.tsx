import { StyleSheet, View } from 'react-native';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { tones } from '@/ui/tokens/look';
import { openDialog } from './dialogStack';

/**
 * Darkens everything but the row of the registration package and points at it. `onClosed` runs after "我知道了". Nothing
 * opens it today.
 */
export async function CouponGuideLine(onClosed: () => void): Promise<void> {
  const isUnderstood = await openDialog<boolean>({
    slot: 'popup',
    label: '注册礼包',
    dim: 0,
    otherwise: false,
    render: (answer) => <CouponGuide onUnderstood={() => answer(true)} />,
  });
  if (isUnderstood) onClosed();
}

function CouponGuide({ onUnderstood }: { onUnderstood: () => unknown }) {
  const isNarrow = useViewport().width <= 330;
  return (
    <View style={StyleSheet.absoluteFill}>
      <View style={styles.above} />
      <View style={styles.below}>
        <View style={[styles.arrow, { marginTop: isNarrow ? 10 : 13 }]}>
          <Icon name="chevron-up" size={isNarrow ? 40 : 30} color={tones.white} />
        </View>
        <Txt size={isNarrow ? 18 : 24} tone="white" center style={{ marginTop: isNarrow ? 13 : 30 }}>
          您的注册礼包在这里
        </Txt>
        <Press style={[styles.button, isNarrow ? styles.narrow : styles.wide]} label="我知道了" onPress={onUnderstood}>
          <Txt size={isNarrow ? 13 : 18} tone="white" lines={1}>
            我知道了
          </Txt>
        </Press>
      </View>
    </View>
  );
}

const dark = 'rgba(51, 51, 51, .7)';

const styles = StyleSheet.create({
  above: { height: 380, backgroundColor: dark },
  below: { flex: 1, marginTop: 45, alignItems: 'center', backgroundColor: dark },
  arrow: { alignItems: 'center' },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: tones.white,
    borderRadius: 20,
  },
  narrow: { width: 84, height: 24, marginTop: 12 },
  wide: { width: 140, height: 40, marginTop: 25 },
});
