import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { WITHDRAW_TYPE } from '@/app/lib/appConstants';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { showToast } from '@/ui/dialogs/toast';
import { TextField } from '@/ui/fields/TextField';
import { EmptyView } from '@/ui/screen/EmptyView';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { toBindingForm } from '../payout/fundPasswordFirst';
import { Notes } from '../shared/Notes';
import { withdrawalOrders } from '../shared/orderKinds';
import { KeypadPage, SumBox } from '../shared/SumEntry';
import { walletStores } from '../stores';
import { addressNotes } from './confirmAddress';
import { missingBinding } from './missingBinding';
import { submitWithdrawal } from './submitWithdrawal';
import { WithdrawAccountList } from './WithdrawAccountList';
import { addressTitle, needsBoundAddress } from './withdrawTypes';

/** Under the accounts of a type: its form, or the way to what has to be bound first. */
export const WithdrawForm = observer(function WithdrawForm() {
  const { withDraw } = useStores(walletStores);
  const type = withDraw.params.selectTypeIndex;
  const { addr, amount } = withDraw.form;
  const [isTyping, setTyping] = useState(false);

  const missing = missingBinding();
  if (missing) {
    return (
      <ScrollView>
        <WithdrawAccountList />
        <EmptyView picture="cards" text={missing.text}>
          <PrimaryButton text={missing.button} onPress={() => toBindingForm(() => navigate(missing.route))} />
        </EmptyView>
      </ScrollView>
    );
  }

  function takeAmount(text: string) {
    if (text.includes('.')) showToast('请输入整数');
    withDraw.updateFormData({ amount: text });
  }
  const submit = () => submitWithdrawal(() => setTyping(false));

  return (
    <KeypadPage
      open={isTyping}
      text={amount}
      onChange={takeAmount}
      onConfirm={submit}
      onClose={() => setTyping(false)}
      above={
        <>
          <WithdrawAccountList />
          <AddressBox />
        </>
      }
    >
      <View style={styles.apart}>
        <SumBox title="提现金额" amount={amount} onPress={() => setTyping(!isTyping && !withdrawalOrders.isOut)} />
      </View>
      {addressTitle(type) ? <Notes title="注意事项：" lines={addressNotes(type)} style={styles.notes} /> : null}
      <View style={styles.button}>
        <PrimaryButton
          text="下一步"
          disabled={amount === '' || (type === WITHDRAW_TYPE.USDT && addr === '')}
          loading={withdrawalOrders.isOut}
          onPress={submit}
        />
      </View>
    </KeypadPage>
  );
});

const AddressBox = observer(function AddressBox() {
  const { withDraw } = useStores(walletStores);
  const type = withDraw.params.selectTypeIndex;
  const title = addressTitle(type);
  if (!title) return null;
  return (
    <View style={[styles.apart, styles.address]}>
      <Txt size={15}>{title}</Txt>
      {needsBoundAddress(type) ? (
        // Whole, over as many lines as it takes: he must be able to check its end.
        <Txt size={15} tone="muted" selectable style={styles.bound}>
          {withDraw.form.addr}
        </Txt>
      ) : (
        <TextField
          placeholder={`输入${title}`}
          value={withDraw.form.addr}
          onChange={(text) => withDraw.updateFormData({ addr: text.trim() })}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  apart: { marginTop: space.small },
  address: { padding: space.regular, backgroundColor: surfaces.card },
  // At the full width of a narrow phone its last character alone would take the second line.
  bound: { maxWidth: 230, marginTop: space.small },
  notes: { marginBottom: 0 },
  button: { marginVertical: space.medium, marginHorizontal: space.regular },
});
