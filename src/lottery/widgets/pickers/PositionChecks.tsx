import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { POSITIONS, positionLabel } from '@/lottery/engine/positions';
import { lotteryStores } from '@/lottery/stores';
import { CheckBox } from '@/ui/controls/choices';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';

/** Which digits of the draw a bet of an any-position play goes for. */
export const PositionChecks = observer(function PositionChecks() {
  const { picks, summary } = useStores(lotteryStores).lottery.deep;
  const { position, setPosition } = picks;
  return (
    <View style={styles.row}>
      <Txt>位置:</Txt>
      {POSITIONS.map((word) => (
        <CheckBox
          key={word}
          text={positionLabel(word, summary.gameEnName)}
          checked={position.includes(word)}
          onChange={(isOn) => setPosition(isOn ? [...position, word] : position.filter((one) => one !== word))}
        />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    marginBottom: 8,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    rowGap: space.regular,
    paddingVertical: space.small,
    paddingHorizontal: space.regular,
    backgroundColor: surfaces.card,
  },
});
