import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Poll } from '@/app/lib/poll';
import { useStores } from '@/app/lib/stores';
import { homeStores } from '@/home/stores';
import { CountDown } from '@/lottery/widgets/CountDown';
import { Press } from '@/ui/controls/Press';
import { RowArrow } from '@/ui/lists/Row';
import { GamePicture } from '@/ui/pictures/Disc';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import type { LotteryHallEntry } from '../records';
import { openLottery } from '../shared/openGame';

const ASK_EVERY = 15_000;

/** A lottery, what it has drawn last, and the time until its open issue closes. */
export function LotteryHallRow(entry: LotteryHallEntry) {
  const { id, name, icon, categoryId, currentIssueNo, lastPrizeNumber } = entry;
  const { lobby } = useStores(homeStores);
  const isFocused = useIsFocused();
  const [closedIssue, setClosedIssue] = useState('');

  const waitsForDraw = !lastPrizeNumber || closedIssue === currentIssueNo;
  useEffect(() => {
    if (!waitsForDraw || !isFocused) return;
    const asking = new Poll(() => lobby.refreshHallEntry(id).then(() => true), ASK_EVERY);
    return () => asking.stop();
  }, [lobby, id, waitsForDraw, isFocused]);

  return (
    <Press
      feedback="tint"
      style={styles.row}
      onPress={() => (categoryId ? openLottery({ id, categoryId }) : undefined)}
    >
      <GamePicture kind={categoryId} uri={icon} />
      <View style={styles.texts}>
        <Txt size={16} lines={1}>
          {name}
        </Txt>
        {lastPrizeNumber ? (
          <View style={styles.numbers}>
            {lastPrizeNumber.split(',').map((number, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the same number may be drawn twice
              <Txt key={place} tone="primary" bold figures>
                {number}
              </Txt>
            ))}
          </View>
        ) : (
          <Txt tone="primary">正在开奖</Txt>
        )}
        <View style={styles.issue}>
          <Txt size={12} tone="muted" figures>
            {currentIssueNo}期截止时间
          </Txt>
          <CountDown type="black" issue={entry} endTimeHandler={() => setClosedIssue(currentIssueNo)} />
        </View>
      </View>
      <RowArrow />
    </Press>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.small,
    padding: space.regular,
    backgroundColor: surfaces.card,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
  },
  texts: { flex: 1, gap: 4 },
  numbers: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  issue: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.tiny },
});
