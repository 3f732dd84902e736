import { StyleSheet, View } from 'react-native';
import { usePending } from '@/app/lib/usePending';
import { mayBeBooked } from '@/app/net/mayBeBooked';
import { auth } from '@/app/session/auth';
import { contactService } from '@/app/session/contactService';
import { tellFailure } from '@/app/session/tellFailure';
import { TextButton } from '@/ui/controls/buttons';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { showConfirm } from '@/ui/dialogs/alerts';
import { space } from '@/ui/tokens/look';
import { withDraw } from '../withdraw/withDrawStore';
import { OrderRow } from './OrderRow';
import { RecordScreen } from './RecordScreen';
import { numberLine, showRecordDetail } from './recordDetail';
import type { WithdrawRecord } from './records';

const UNDER_REVIEW = [1, 2];
/** Paid out; the player has yet to say that it has arrived. */
const AWAITS_RECEIPT = 6;

export const WithDrawRecordListScreen = () => (
  <RecordScreen title="提现记录" store={withDraw} renderRow={(record) => <WithdrawRow record={record} />} />
);

function WithdrawRow({ record }: { record: WithdrawRecord }) {
  const { no, typeName, amount = 0, statusName } = record;
  const status = Number(record.statusId);

  const showDetail = () =>
    showRecordDetail({
      sum: `- ${amount}`,
      state: statusName,
      lines: [
        numberLine(no),
        { label: '交易方式', value: typeName },
        { label: '手续费', value: record.handlingCharge },
        { label: '账户余额', value: record.balance },
        { label: '备注', value: record.remark },
      ],
      actions: status === AWAITS_RECEIPT ? (close) => <Receipt no={no} onDone={close} /> : undefined,
    });

  return (
    <OrderRow
      name={typeName}
      sum={`${amount} 元`}
      time={record.time}
      state={statusName}
      isOpen={UNDER_REVIEW.includes(status)}
      onPress={() => void showDetail()}
    />
  );
}

function Receipt({ no, onDone }: { no: WithdrawRecord['no']; onDone: () => void }) {
  const [send, isSending] = usePending(async () => {
    const result = await withDraw.updatePayment(no);
    // Without an answer only the list can say whether it has been taken.
    if (!result.ok && !mayBeBooked(result.error)) return tellFailure(result.error);
    if (auth.isLogin) {
      // Rows that can't be loaded anew must not ask for it again.
      withDraw.recordList.clear();
      void withDraw.recordList.refresh();
    }
    onDone();
  });

  async function confirm() {
    if (await showConfirm({ title: '请务必确认收款帐户已收到该款项！', text4ok: '确认' })) await send();
  }

  return (
    <View style={styles.receipt}>
      <PrimaryButton text="已收到" loading={isSending} onPress={confirm} />
      <TextButton text="联系客服" tone="progress" onPress={contactService} />
    </View>
  );
}

const styles = StyleSheet.create({
  receipt: { alignItems: 'center', gap: space.regular, marginVertical: space.small },
});
