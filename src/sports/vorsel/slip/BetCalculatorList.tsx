import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { Press } from '@/ui/controls/Press';
import { Txt } from '@/ui/text/Txt';
import { corners, space } from '@/ui/tokens/look';
import { vorselStores } from '../stores';
import { BlinkingOdds } from '../widgets/BlinkingOdds';
import { brightOrange, midGrey, paleGrey } from '../widgets/colours';
import { SideMarketTag } from '../widgets/SideMarketTag';
import { makeDisplayInfoObj } from './displayInfo';

/** The picks of the slip at their present prices. */
export const BetCalculatorList = observer(function BetCalculatorList() {
  const { bet } = useStores(vorselStores).vorselSports;
  return bet.bettingInfoArray.map((entry) => {
    const info = makeDisplayInfoObj(entry, bet.paramObj?.eventType);
    return (
      <View key={entry.gameId} style={styles.block}>
        <View style={styles.line}>
          <Txt size={16} bold style={styles.name}>
            {info.playType}
          </Txt>
          <BlinkingOdds
            gameId={entry.gameId}
            inputValue={entry.odds}
            prefixText="@"
            size={16}
            textStyle={styles.odds}
          />
        </View>
        <View style={styles.line}>
          <Txt size={13} tone="done" lines={1} style={styles.name}>
            {info.matchName}
          </Txt>
          <Txt size={13} tone="done" figures>
            {info.stageType}
          </Txt>
        </View>
        <View style={styles.line}>
          <Txt size={13} tone="muted" style={styles.name}>
            {info.battleDescription}
          </Txt>
          <Txt size={13} bold style={styles.pick}>
            {info.selectedTeamName}
          </Txt>
        </View>
        <View style={[styles.line, styles.foot]}>
          <SideMarketTag gameType={(entry.schedule ?? entry.match).gameType} />
          <Press style={styles.remove} onPress={() => bet.popBettingInfo(entry)}>
            <Txt size={12} tone="muted">
              刪除
            </Txt>
          </Press>
        </View>
      </View>
    );
  });
});

const styles = StyleSheet.create({
  block: {
    gap: 2,
    marginTop: space.small,
    paddingTop: 8,
    paddingHorizontal: space.small,
    borderRadius: corners.field,
    backgroundColor: paleGrey,
  },
  line: { flexDirection: 'row', gap: space.small },
  name: { flex: 1 },
  odds: { color: brightOrange },
  pick: { maxWidth: '45%', textAlign: 'right' },
  foot: { alignItems: 'flex-start', marginRight: -space.small },
  remove: {
    width: 52,
    height: 24,
    marginLeft: 'auto',
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: corners.field,
    borderBottomRightRadius: corners.field,
    backgroundColor: midGrey,
  },
});
