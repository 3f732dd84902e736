import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { lotteryStores } from '@/lottery/stores';
import { useViewport } from '@/platform/viewport';
import { Mark, Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';

export const INFO_HEIGHT = 37.5;

/** What the picks cost and can win. It lies over the foot of the pickers while there are any. */
export const Info = observer(function Info() {
  const { count, cost, highestPrize } = useStores(lotteryStores).lottery.betting;
  const { width } = useViewport();
  if (!count) return null;
  // Long sums take a smaller size, then a second line.
  const size = `${count}${cost}${highestPrize}`.length * 8 + 220 < width ? 14 : 12;
  const figure = (text: number | string) => (
    <Mark tone="primary" bold>
      {` ${text} `}
    </Mark>
  );
  return (
    <View style={styles.bar}>
      <Txt size={size} tone="muted" figures maxFontSizeMultiplier={1}>
        共{figure(count)}注{'  '}共{figure(cost)}元
      </Txt>
      <Txt size={size} tone="muted" figures maxFontSizeMultiplier={1}>
        单注最高奖金{figure(highestPrize)}元
      </Txt>
    </View>
  );
});

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    minHeight: INFO_HEIGHT,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.regular,
    backgroundColor: '#eee',
  },
});
