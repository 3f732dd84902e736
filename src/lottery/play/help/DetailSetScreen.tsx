import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStores } from '@/app/lib/stores';
import { useParams } from '@/app/navigation/params';
import { lotteryStores } from '@/lottery/stores';
import { RecycledList } from '@/ui/lists/RecycledList';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { HelpPagesScreen } from './HelpPagesScreen';
import type { BetLimit } from './helpStores';

const LOTTERY = { heads: ['项目', '单项(号)限额', '单注限额'], figures: ['itemBetMax', 'stakeBetMax'] } as const;
const SPORT = {
  heads: ['项目', '单场最高', '单注最高'],
  figures: ['singleMatchLimitMax', 'singleBetLimitMax'],
} as const;

/** The most that may be staked, by play or by kind of sports bet. */
export const DetailSetScreen = observer(function DetailSetScreen() {
  const { sport } = useParams('DetailSet');
  const { detailSet } = useStores(lotteryStores);
  const { bottom } = useSafeAreaInsets();
  const { heads, figures } = sport ? SPORT : LOTTERY;
  return (
    <HelpPagesScreen pages={sport ? detailSet.sport : detailSet.lottery} bar={<Line cells={heads} isHead />}>
      {(limits: BetLimit[]) => (
        <RecycledList
          data={limits}
          renderItem={({ item }) => <Line cells={[item.name, ...figures.map((figure) => item[figure])]} />}
          contentContainerStyle={{ paddingBottom: bottom }}
        />
      )}
    </HelpPagesScreen>
  );
});

const Line = ({ cells, isHead }: { cells: readonly (string | number | undefined)[]; isHead?: boolean }) => (
  <View style={[styles.line, isHead && styles.head]}>
    {cells.map((cell, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place
      <Txt key={place} size={13} figures style={columns[place]}>
        {cell}
      </Txt>
    ))}
  </View>
);

const styles = StyleSheet.create({
  line: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: space.small,
    backgroundColor: surfaces.card,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
  },
  head: { backgroundColor: '#e7f0fa' },
  name: { flex: 1.5 },
  middle: { flex: 1, textAlign: 'center' },
  end: { flex: 1, textAlign: 'right' },
});

const columns = [styles.name, styles.middle, styles.end];
