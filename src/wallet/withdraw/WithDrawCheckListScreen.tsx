import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { isOn } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { SignedIn } from '@/app/session/SignedIn';
import { PagedListView } from '@/ui/lists/PagedListView';
import { Icon } from '@/ui/pictures/Icon';
import { Card, Divider } from '@/ui/screen/Card';
import { Screen } from '@/ui/screen/Screen';
import { type TextSize, Txt } from '@/ui/text/Txt';
import { space, type Tone, tones } from '@/ui/tokens/look';
import type { WithdrawAuditEntry } from '../records/records';
import { walletStores } from '../stores';

/** For each deposit, how much must be bet before it may be withdrawn. */
export const WithDrawCheckListScreen = () => (
  <SignedIn title="稽核详情">
    <CheckList />
  </SignedIn>
);

function CheckList() {
  const { withDraw } = useStores(walletStores);
  useEffect(() => {
    void withDraw.getWithdrawCheckList();
    return withDraw.resetWithdrawCheckList;
  }, [withDraw]);
  return (
    <Screen title="稽核详情" scroll={false}>
      <PagedListView
        list={withDraw.checkList}
        rowKey={(_, place) => place}
        renderRow={(entry) => <Audit {...entry} />}
      />
    </Screen>
  );
}

function Audit(entry: WithdrawAuditEntry) {
  const { rechargeAmount = 0, discountAmount = 0, needBetAmount = 0, realBetAmount = 0 } = entry;
  const isFree = isOn(entry.status);
  const tone = isFree ? 'done' : 'muted';
  return (
    <Card style={styles.card}>
      <View style={styles.state}>
        <Icon name={isFree ? 'circle-check' : 'circle-x'} size={16} color={tones[tone]} />
        <Txt tone={tone}>{isFree ? '可提款' : '不可提款'}</Txt>
      </View>
      <Pair left={`存款: ${rechargeAmount}元`} right={`优惠: ${discountAmount}元`} />
      <Pair left={`提款需达投注量:${needBetAmount}元`} right={`已达投注量:${realBetAmount}元`} />
      <Divider />
      <Pair size={12} tone="muted" left={`起始: ${entry.startTime ?? ''}`} right={`结束: ${entry.endTime ?? ''}`} />
    </Card>
  );
}

/** Side by side, or one below the other where they don't fit. */
function Pair({ left, right, size = 13, tone }: { left: string; right: string; size?: TextSize; tone?: Tone }) {
  return (
    <View style={styles.pair}>
      {[left, right].map((text) => (
        <Txt key={text} size={size} tone={tone} figures>
          {text}
        </Txt>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, marginTop: space.small, paddingVertical: 12 },
  state: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: space.tiny },
  pair: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: space.tiny },
});
