import { observer } from 'mobx-react-lite';
import { useEffect, useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { Poll } from '@/app/lib/poll';
import { msLeft } from '@/app/lib/serverTime';
import { useStores } from '@/app/lib/stores';
import { lotteryStores } from '@/lottery/stores';
import { CountDown } from '@/lottery/widgets/CountDown';
import { Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';

const POLL_INTERVAL = 5000;

/** Until when the lottery's issue takes bets. `reply` is the chart's: each new one renews the issue too. */
export const IssueFoot = observer(function IssueFoot({ lotteryId, reply }: { lotteryId: number; reply: unknown }) {
  const { betting } = useStores(lotteryStores).lottery;
  const issue = betting.meta.id === lotteryId ? betting.meta : undefined;
  const [, onEnd] = useReducer((ends: number) => ends + 1, 0);
  const isOver = issue !== undefined && !msLeft(issue);

  useEffect(() => {
    if (reply !== undefined) void betting.load(lotteryId);
  }, [betting, lotteryId, reply]);

  useEffect(() => {
    if (!isOver) return;
    const poll = new Poll(async () => (await betting.polling()) || !msLeft(betting.meta), POLL_INTERVAL);
    return () => poll.stop();
  }, [betting, isOver]);

  return (
    <View style={styles.foot}>
      {issue ? (
        <>
          <View style={styles.dot} />
          <Txt figures>{`距${issue.no}期截止:`}</Txt>
          <CountDown issue={issue} type="text" endTimeHandler={onEnd} />
        </>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  foot: { height: 50, flexDirection: 'row', alignItems: 'center', gap: space.tiny, paddingHorizontal: space.regular },
  dot: { width: 5, height: 5, borderRadius: 2.5, backgroundColor: tones.main },
});
