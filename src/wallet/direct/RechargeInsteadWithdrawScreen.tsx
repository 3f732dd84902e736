import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { decimal } from '@/app/lib/money';
import { useStores } from '@/app/lib/stores';
import { useLoad } from '@/app/lib/useLoad';
import { navigate, watchTop } from '@/app/navigation/navigation';
import { SignedIn } from '@/app/session/SignedIn';
import { tellRefusal } from '@/app/session/tellRefusal';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { showToast } from '@/ui/dialogs/toast';
import { Screen } from '@/ui/screen/Screen';
import { Mark, Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';
import { askPassword } from '../shared/askPassword';
import { directRecharges } from '../shared/orderKinds';
import { BalanceLine, KeypadPage, SumBox } from '../shared/SumEntry';
import { walletStores } from '../stores';
import type { DirectRechargeConfig } from './directRecharge';

function bonusOn(amount: string, { directDiscountPercentage, directDiscountMaxAmount: most }: DirectRechargeConfig) {
  const bonus = decimal(amount).times(decimal(directDiscountPercentage)).div(100);
  return (most !== undefined && bonus.gte(decimal(most)) ? decimal(most) : bonus).toFixed();
}

/** Turns withdrawable money into a deposit with a bonus. */
export const RechargeInsteadWithdrawScreen = () => (
  <SignedIn title="免提直充">
    <DirectRecharge />
  </SignedIn>
);

const DirectRecharge = observer(function DirectRecharge() {
  const { auth, recharge } = useStores(walletStores);
  const config = recharge.rechargeInsteadWithdrawConfig;
  const { allowWithdrawAmount = 0 } = config;
  const { state, retry: reload } = useLoad(recharge.getRechargeInsteadWithdrawConfig);
  // Both limits count, and that of the user record may be an old one.
  useEffect(() => void auth.refreshBalance(), [auth]);
  const [amount, setAmount] = useState('');
  const [isTyping, setTyping] = useState(false);
  const sum = decimal(amount);
  const isTooMuch = sum.gt(decimal(allowWithdrawAmount));

  async function send(fundsPassword: string, isOnTop: () => boolean) {
    const result = await recharge.withdrawToRecharge({ amount, fundsPassword });
    if (result.status === 'busy') return;
    // The form stays in view, also while there is no line.
    if (result.status === 'unknown') return void recharge.getRechargeInsteadWithdrawConfig();
    setAmount('');
    if (result.status === 'failed') return tellRefusal(result);
    void reload();
    showToast('操作成功');
    if (isOnTop()) navigate('AccountDetails');
  }

  /** A bet may have been paid since: the next press goes by the limits of now. */
  function refuse(text: string) {
    showToast(text);
    void recharge.getRechargeInsteadWithdrawConfig();
    void auth.refreshBalance('ORDER');
  }

  function goToPassword() {
    if (directRecharges.isOut) return;
    if (sum.eq(0)) return showToast('请输入正确的金额');
    if (sum.gt(decimal(auth.user.allowWithdrawAmount))) return refuse('输入金额不能大于可提现金额');
    setTyping(false);
    const isOnTop = watchTop();
    return askPassword({ amount, submit: (code) => send(code, isOnTop) });
  }

  function next() {
    if (sum.eq(0)) return showToast('请输入充值金额');
    return isTooMuch ? refuse(`可提取金额为${allowWithdrawAmount}`) : goToPassword();
  }

  return (
    <Screen title="免提直充" scroll={false} state={state} onRetry={reload}>
      <KeypadPage
        open={isTyping}
        text={amount}
        onChange={setAmount}
        onConfirm={() => (isTooMuch ? refuse(`您可提取金额为${allowWithdrawAmount}`) : goToPassword())}
        onClose={() => setTyping(false)}
        above={
          <BalanceLine balance={config.accountBalance || auth.user.accountBalance} withdrawable={allowWithdrawAmount} />
        }
      >
        <SumBox
          title="輸入充值金額"
          amount={amount}
          onPress={() => setTyping(!isTyping && !directRecharges.isOut)}
          hint={
            <Txt size={13} figures>
              直充后金额：{amount || 0} + {bonusOn(amount, config)}
              <Mark tone="muted"> (优惠金额)</Mark>
            </Txt>
          }
        />
        <View style={styles.next}>
          <PrimaryButton text="下一步" disabled={amount === ''} loading={directRecharges.isOut} onPress={next} />
        </View>
      </KeypadPage>
    </Screen>
  );
});

const styles = StyleSheet.create({ next: { marginVertical: space.medium, marginHorizontal: space.regular } });
