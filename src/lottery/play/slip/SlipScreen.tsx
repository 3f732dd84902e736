/*
 * Shows the gathered orders under the issue they are bet on, with buttons to add random ones, to
 * chase, to clear and to bet. The betting store holds the orders and the pending state. An issue
 * question lives as long as the screen: it watches which issue shows over the slip, and the store
 * is given it to ask with when a bet is made.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { endJump, navigate } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { lotteryStores } from '@/lottery/stores';
import { OutlineButton } from '@/ui/controls/buttons';
import { showConfirm } from '@/ui/dialogs/alerts';
import { showToast } from '@/ui/dialogs/toast';
import { RecycledList } from '@/ui/lists/RecycledList';
import { Screen } from '@/ui/screen/Screen';
import { space } from '@/ui/tokens/look';
import { BettingIssueBar } from '../shared/BettingIssueBar';
import { BettingFooter } from './BettingFooter';
import { IssueQuestion } from './issueQuestion';
import { EmptySlip, SlipEnd, SlipOrder } from './SlipOrder';

/** "投注单": the orders that the player has gathered for one lottery, to be looked through and bet together. */
export const SlipScreen = observer(function SlipScreen() {
  // Used only while the slip is empty; otherwise the first order names the lottery.
  const { id: openLottery } = useParams('Betting');
  const { key } = useRoute();
  const navigation = useNavigation();
  const { betting } = useStores(lotteryStores).lottery;
  // Whoever changes to another lottery keeps the orders of the one before until he adds new ones.
  const id = Number(betting.list[0]?.lotteryId ?? openLottery);
  // Made once and kept, since it remembers the issue that was seen; a new one on each render would
  // forget it.
  const [question] = useState(() => new IssueQuestion(betting));
  // What follow returns stops the watching, so it serves as the effect's cleanup.
  useEffect(() => question.follow(), [question]);

  async function submit() {
    // Has to run before the submit: if no issue has shown yet, this marks that, and one that turns
    // up during the bet is asked about.
    question.press();
    // Any other outcome ends here, without a toast, and the issue remembered for the slip stays.
    if ((await betting.submit(question.ask)) !== 'sent') return;
    question.startAnew();
    showToast('下注成功');
    // Somebody who has gone on meanwhile stays where he is.
    if (navigation.isFocused()) endJump();
  }

  async function reset() {
    // An empty slip is left alone without a question.
    if (betting.list.length && (await showConfirm({ title: '确定要清空投注列表吗？' }))) betting.clear();
  }

  function chase() {
    if (betting.pending) return;
    // Passes the lottery of the orders, which may differ from the one in the route, and this
    // screen's route key, by which the next screen can tell the slip's card.
    if (betting.list.length) navigate('BetSettings', { lotteryId: id, navigateKey: key });
    else showToast('请先添加注单');
  }

  // The list gets a copy of the orders: copying reads every entry while rendering, so the observer
  // notices added and removed ones, and the list sees a new array.
  return (
    <Screen title="投注单" scroll={false} footer={<BettingFooter lotteryId={id} reset={reset} submit={submit} />}>
      <BettingIssueBar lotteryId={id} />
      <View style={styles.actions}>
        <OutlineButton quiet size={14} text="机选一注" style={styles.action} onPress={() => betting.genrateNums(1)} />
        <OutlineButton quiet size={14} text="机选五注" style={styles.action} onPress={() => betting.genrateNums(5)} />
        <OutlineButton size={14} text="智能追号" style={styles.action} onPress={chase} />
      </View>
      <RecycledList
        data={betting.list.slice()}
        renderItem={({ item, index }) => <SlipOrder order={item} isFirst={index === 0} />}
        ListEmptyComponent={EmptySlip}
        ListFooterComponent={SlipEnd}
        contentContainerStyle={styles.orders}
      />
    </Screen>
  );
});

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', gap: space.small, padding: space.regular, paddingVertical: 12 },
  action: { flex: 1, height: 36, paddingHorizontal: space.tiny },
  orders: { paddingBottom: space.regular },
});
