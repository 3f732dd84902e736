import { observer } from 'mobx-react-lite';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { RECHARGE } from '@/app/lib/appConstants';
import { usePending } from '@/app/lib/usePending';
import { REALNAME } from '@/app/lib/validators';
import { watchTop } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { tellFailure } from '@/app/session/tellFailure';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { showDatePicker } from '@/ui/dialogs/datePicker';
import { showToast } from '@/ui/dialogs/toast';
import { PickField, TextField } from '@/ui/fields/TextField';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { space } from '@/ui/tokens/look';
import { deposits } from '@/wallet/shared/orderKinds';
import { AmountField, checkReportedAmount } from '../AmountField';
import { RECHARGE_TYPE } from '../depositOrders';
import { showAccountDisabled } from '../notices';
import { Heading, RechargeTipsBar } from '../parts';
import type { PlacedOrder } from '../placedOrder';
import { rechargeFormStyles as form } from '../rechargeFormStyles';
import { recharge, TRANSFER_TIME } from '../rechargeStore';
import { askBeforeLeaving, byServerClock, endFiling } from './filing';
import { LostCouponLine } from './LostCouponLine';
import { PlatformAccountCard } from './PlatformAccountCard';
import { payingPage } from './payingPage';

/** Shows the account to transfer to, and takes the report of the transfer. */
export const TransferFormScreen = payingPage(function TransferForm({ order }) {
  const params = useParams('TransferForm');
  // The form lives as long as this page: who has to log in again after he has paid finds it as he left it.
  useLayoutEffect(() => {
    recharge.resetCompanyModeAttrs();
    recharge.setCompanyModeAttrs({ amount: String(order.amount) });
    return recharge.resetCompanyModeAttrs;
  }, [order]);

  const leave = () => recharge.goBackRecharge(params);

  return (
    <Screen header={<PageHeader headerTitle="填写信息" onPressBack={() => askBeforeLeaving(order, leave)} />}>
      <RechargeTipsBar message="存到以下账户后，请填写存款信息。实际转账金额，请务必与填写金额一致，才能快速到账。" />
      <Heading>平台收款账户</Heading>
      <PlatformAccountCard bank={order.merchant} />
      <Heading>填写存款信息</Heading>
      <TransferDepositForm order={order} onAccountDisabled={leave} />
    </Screen>
  );
});

interface FormProps {
  order: PlacedOrder;
  onAccountDisabled: () => void;
}

const TransferDepositForm = observer(function TransferDepositForm({ order, onAccountDisabled }: FormProps) {
  const { userName, amount, rechargeDate } = recharge.companyModeAttrs;
  const { setCompanyModeAttrs: change } = recharge;

  const [send, isSending] = usePending(async () => {
    const name = REALNAME.validateRealName(userName);
    if (!name.isValid) return showToast(name.errorMessage);
    if (!checkReportedAmount(amount)) return;
    const isOnTop = watchTop();
    const check = await recharge.updateCheckBankAccount(order.merchant.id);
    if (!isOnTop()) return;
    if (!check.ok) return tellFailure(check.error);
    if (check.data.validate !== RECHARGE.CHECK_BANK_ACCOUNT_STATUS.SUCCESS) {
      return void showAccountDisabled().then(() => isOnTop() && onAccountDisabled());
    }

    const result = await recharge.fileBankTransfer({
      userName,
      amount,
      rechargeDate: byServerClock(rechargeDate),
      remark: '',
      rechargeAccountId: order.merchant.id,
      couponId: order.couponIdFor(amount),
      rechargeType: RECHARGE_TYPE.BANK_TRANSFER,
    });
    if (result.status === 'failed') showToast(`抱歉，充值失败! ${result.error.message}`);
    if (result.status !== 'sent') return;
    // The form may be that of a later visit by now.
    if (isOnTop()) recharge.resetCompanyModeAttrs();
    endFiling(order, 'COMPANYPARAGRAPH', isOnTop);
  });
  const inProcess = isSending || order.isFiled;

  async function pickDate() {
    const picked = await showDatePicker({ title: '存款日期', value: rechargeDate, format: TRANSFER_TIME });
    if (picked) change({ rechargeDate: picked });
  }

  return (
    <>
      <View style={form.block}>
        <TextField
          label="姓名"
          placeholder="请输入存款人姓名"
          maxLength={REALNAME.REAL_NAME_MAX_LENGTH}
          returnKeyLabel="确定"
          editable={!inProcess}
          value={userName}
          onChange={(text) => change({ userName: text })}
        />
        <AmountField
          label="金额"
          placeholder="请输入存款金额"
          editable={!inProcess}
          value={amount}
          onChange={(text) => change({ amount: text })}
        />
        <PickField
          label="存款日期"
          placeholder="请选择日期"
          disabled={inProcess}
          value={rechargeDate}
          onPress={pickDate}
        />
      </View>
      <LostCouponLine order={order} amount={amount} />
      <View style={[form.buttons, styles.foot]}>
        <PrimaryButton
          text="确认存款"
          disabled={!(userName && amount && rechargeDate)}
          loading={inProcess || deposits.isOut}
          onPress={() => send()}
        />
      </View>
    </>
  );
});

const styles = StyleSheet.create({ foot: { marginBottom: space.medium } });
