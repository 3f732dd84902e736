import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { balanceText, fixed, withPlainPoint } from '@/app/lib/money';
import type { TimedIssue } from '@/app/lib/serverTime';
import { useStores } from '@/app/lib/stores';
import { lotteryBets } from '@/lottery/engine/lotteryBets';
import { breakable, FoldedNumbers } from '@/lottery/widgets/betNumbers';
import { CountDown } from '@/lottery/widgets/CountDown';
import { OutlineButton } from '@/ui/controls/buttons';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { CardTitle, DialogCard } from '@/ui/dialogs/DialogCard';
import { Entry } from '@/ui/fields/Entry';
import { Divider } from '@/ui/screen/Card';
import { Mark, Txt } from '@/ui/text/Txt';
import { corners, space, surfaces } from '@/ui/tokens/look';
import type { LotteryOrder } from '../records';
import type { FollowBet } from './followOrderStore';
import { Line, LotteryPicture, NameAndIssue, OrderLines } from './orderLines';

interface Props {
  /** With the issue that will be bet on. */
  order: LotteryOrder & { issueNo: string };
  currentIssue: TimedIssue;
  close: (bet?: FollowBet) => void;
}

/** Digits, then a point and one more at most. It ends at anything else: a pasted "1,5" must not become 15. */
const asStake = (typed: string) => /^\d*\.?\d?/.exec(withPlainPoint(typed))?.[0] ?? '';

/** Answers with the bet that follows a shared lottery order, or with none. */
export const FollowBetModal = observer(function FollowBetModal({ order, currentIssue, close }: Props) {
  const { auth } = useStores();
  useEffect(() => void auth.refreshBalance('ORDER'), [auth]);
  const shared = fixed(order.betAmount, 1);
  const [amount, setAmount] = useState(shared);
  const betAmount = Number(amount);

  return (
    <DialogCard
      width={320}
      header={<CardTitle text="跟投注单" />}
      contentStyle={styles.content}
      footer={
        <View style={styles.buttons}>
          <OutlineButton quiet text="取消" style={styles.button} onPress={() => close()} />
          <PrimaryButton
            text="确定"
            style={styles.button}
            textStyle={styles.buttonText}
            disabled={!(betAmount > 0)}
            loading={lotteryBets.isOut}
            onPress={() => close({ orderNo: order.orderNo, betAmount, issueNo: order.issueNo })}
          />
        </View>
      }
    >
      <OrderLines picture={<LotteryPicture uri={order.lotteryIcon} />}>
        <NameAndIssue order={order} />
        <View style={styles.play}>
          <Line>{order.playName}</Line>
          <View style={styles.line}>
            <Line>即将开奖: </Line>
            <CountDown issue={currentIssue} type="text" resultCount />
          </View>
        </View>
      </OrderLines>
      <Divider />
      <View>
        <FoldedNumbers numbers={order.betContent} first={200}>
          {(shown) => (
            <Txt tone="muted">
              投注号码{' '}
              <Mark tone="main" bold>
                {breakable(shown)}
              </Mark>
            </Txt>
          )}
        </FoldedNumbers>
      </View>
      <View style={[styles.line, styles.stake]}>
        <Txt tone="muted">单注</Txt>
        <Entry
          aria-label="金额"
          inputMode="decimal"
          // Android cuts off what is filled in beyond it.
          maxLength={Math.max(6, shared.length)}
          value={amount}
          onChangeText={(text) => setAmount(asStake(text))}
          style={styles.amount}
        />
        <Txt tone="muted">元</Txt>
      </View>
      <Txt size={13} tone="muted" figures>
        可用余额 <Mark tone="main">{balanceText(auth.user.accountBalance)}</Mark>元
      </Txt>
    </DialogCard>
  );
});

const styles = StyleSheet.create({
  content: { gap: 12, padding: space.regular },
  play: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', columnGap: 5 },
  line: { flexDirection: 'row', alignItems: 'center' },
  stake: { gap: space.small },
  amount: {
    width: 110,
    height: 44,
    textAlign: 'center',
    borderWidth: 1,
    borderColor: surfaces.fieldLine,
    borderRadius: corners.small,
  },
  buttons: { flexDirection: 'row', gap: space.small, padding: space.regular, paddingTop: 0 },
  button: { flex: 1, width: 'auto', paddingHorizontal: 0 },
  buttonText: { fontSize: 16 },
});
