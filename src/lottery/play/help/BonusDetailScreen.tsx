import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStores } from '@/app/lib/stores';
import { lotteryStores } from '@/lottery/stores';
import { RecycledList } from '@/ui/lists/RecycledList';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { HelpPagesScreen } from './HelpPagesScreen';
import type { BonusGroup } from './helpStores';

/** What every play of a lottery pays this user, and his rebate. */
export const BonusDetailScreen = observer(function BonusDetailScreen() {
  const { bottom } = useSafeAreaInsets();
  return (
    <HelpPagesScreen pages={useStores(lotteryStores).bonusDetail}>
      {(groups: BonusGroup[]) => (
        <RecycledList
          data={groups.flatMap((group) => [group, ...(group.playInfo ?? [])])}
          getItemType={(item) => ('typeName' in item ? 'group' : 'play')}
          renderItem={({ item }) =>
            'typeName' in item ? (
              <View style={[styles.line, styles.group]}>
                <Txt tone="primary" style={styles.name}>
                  {item.typeName}
                </Txt>
                <Txt tone="primary" figures>
                  返点{item.typeRebate}%
                </Txt>
              </View>
            ) : (
              <View style={styles.line}>
                <Txt style={styles.name}>{item.playName}</Txt>
                <Txt figures style={styles.odds}>
                  {item.playOdds}
                </Txt>
              </View>
            )
          }
          contentContainerStyle={{ paddingBottom: bottom }}
        />
      )}
    </HelpPagesScreen>
  );
});

const styles = StyleSheet.create({
  line: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.small,
    paddingVertical: space.tiny,
    paddingHorizontal: space.regular,
    backgroundColor: surfaces.card,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
  },
  group: { minHeight: 30, backgroundColor: surfaces.page },
  name: { flex: 1 },
  odds: { maxWidth: '60%', textAlign: 'right' },
});
