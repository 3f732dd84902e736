import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { usePending } from '@/app/lib/usePending';
import { closeCard, goBack, watchTop } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { showDatePicker } from '@/ui/dialogs/datePicker';
import { showToast } from '@/ui/dialogs/toast';
import { PickField, TextField } from '@/ui/fields/TextField';
import { DetailLines } from '@/ui/lists/DetailLines';
import { Divider } from '@/ui/screen/Card';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { Notes } from '@/wallet/shared/Notes';
import { deposits } from '@/wallet/shared/orderKinds';
import { AmountField, checkReportedAmount } from '../AmountField';
import { FilingRefused } from '../depositOrders';
import type { PlacedOrder } from '../placedOrder';
import { rechargeFormStyles as form } from '../rechargeFormStyles';
import { recharge, TRANSFER_TIME } from '../rechargeStore';
import { askBeforeLeaving, byServerClock, endFiling } from './filing';
import { LostCouponLine } from './LostCouponLine';
import { payingPage } from './payingPage';

const MINUTE = 'YYYY-MM-DD HH:mm';
const LABEL_WIDTH = 104;

/** Files a friend pay with what the platform needs to find it. */
const SubmitPayInfo = observer(function SubmitPayInfo({ order }: { order: PlacedOrder }) {
  const { name = '' } = order.merchant;
  const { account } = order;
  const { openerKey } = useParams('SubmitPayInfo');
  const [date, setDate] = useState(() => dayjs().format(TRANSFER_TIME));
  const [amount, setAmount] = useState(order.amount);
  const [transferRemark, setTransferRemark] = useState('');
  const [proof, setProof] = useState('');

  const [send, isSending] = usePending(async () => {
    if (!checkReportedAmount(amount)) return;
    const isOnTop = watchTop();
    const result = await recharge.fileFriendPay({
      amount,
      rechargeDate: byServerClock(date),
      remark: proof,
      rechargeAccountId: account.id,
      userName: transferRemark,
      shortName: account.shortName,
      couponId: order.couponIdFor(amount),
    });
    if (result.status === 'sent') endFiling(order, 'GOFRIENDRECHARGE', isOnTop);
    if (result.status !== 'failed') return;
    showToast(`${result.error instanceof FilingRefused ? '' : '提单失败！错误：'}${result.error.message}`);
  });
  const inProcess = isSending || order.isFiled;
  const field = { labelWidth: LABEL_WIDTH, editable: !inProcess };

  const pickDate = async () =>
    setDate((await showDatePicker({ title: '存入时间', value: date, format: MINUTE })) ?? date);
  const backToCashier = () => askBeforeLeaving(order, () => (openerKey ? closeCard(openerKey) : goBack()));

  return (
    <Screen header={<PageHeader headerTitle={`${name}充值`} onPressBack={backToCashier} />}>
      <View style={[form.block, form.apart]}>
        <DetailLines ruled lines={[{ label: `${name}账号`, value: account.account }]} />
        <Divider />
        <PickField
          label="存入时间"
          labelWidth={LABEL_WIDTH}
          placeholder="请输入存入时间"
          disabled={inProcess}
          value={date.slice(0, MINUTE.length)}
          onPress={pickDate}
        />
      </View>
      <View style={[form.block, form.apart]}>
        <AmountField
          {...field}
          label="充值金额"
          placeholder="请输入充值金额"
          value={String(amount)}
          onChange={setAmount}
        />
        <TextField
          {...field}
          label="转账备注"
          placeholder={`请输入${account.title ?? ''}`}
          value={transferRemark}
          onChange={setTransferRemark}
        />
        <TextField
          {...field}
          label="充值验证信息"
          placeholder={`请输入${account.remark ?? ''}`}
          value={proof}
          onChange={setProof}
        />
      </View>
      <LostCouponLine order={order} amount={amount} />
      <View style={form.buttons}>
        <PrimaryButton
          text="立即提单"
          disabled={proof === '' || amount === ''}
          loading={inProcess || deposits.isOut}
          onPress={() => send()}
        />
      </View>
      <Notes
        title="温馨提示:"
        lines={[
          '通过支付宝转账/支付时，请提交订单（已支付，立即提单），再进行转账/支付即可到账！如不到账请联系在线客服！',
        ]}
      />
    </Screen>
  );
});

export const SubmitPayInfoScreen = payingPage(SubmitPayInfo);
