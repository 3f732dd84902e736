/*
 * Lets the user pick a source and a target, enter an amount, send the transfer, or bring
 * everything back to the main account. The chosen platforms and the balances live in the change
 * store, while the amount is local to its form. Both kinds of order ask for confirmation first and
 * count as the same kind of order, so while one is out the other's button and the platform fields
 * are disabled. After an order the store renews balances and records itself, so nothing here
 * reloads them.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { balanceText } from '@/app/lib/money';
import { useStores } from '@/app/lib/stores';
import { usePending } from '@/app/lib/usePending';
import { watchTop } from '@/app/navigation/navigation';
import { tellRefusal } from '@/app/session/tellRefusal';
import { homeStores } from '@/home/stores';
import { OutlineButton, TextButton } from '@/ui/controls/buttons';
import { SwitchToggle } from '@/ui/controls/choices';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { showPicker } from '@/ui/dialogs/picker';
import { showToast } from '@/ui/dialogs/toast';
import { PickField, TextField } from '@/ui/fields/TextField';
import { DetailLines } from '@/ui/lists/DetailLines';
import { Spinner } from '@/ui/screen/Spinner';
import { Hint } from '@/ui/text/Hint';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, TOUCH_TARGET } from '@/ui/tokens/look';
import { type Side, transfers } from './changeStore';
import { confirmsReturn, confirmsTransfer } from './transferQuestions';

/** Money from one platform to another, what lies at each, and all of it home with one press. */
export function TransferTab() {
  const { bottom } = useSafeAreaInsets();
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ paddingBottom: bottom + space.small }}>
      <View style={styles.block}>
        <PlatformField side="from" label="平台转出" title="选择转出平台" />
        <PlatformField side="to" label="平台转入" title="选择转入平台" />
        <AutoSwitch />
      </View>
      <Amount />
      <Balances />
    </ScrollView>
  );
}

/**
 * Shows one side of the transfer. The field is locked while an order is out, because a finished
 * transfer clears both sides and would wipe a choice made meanwhile.
 */
const PlatformField = observer(function PlatformField(props: { side: Side; label: string; title: string }) {
  const { side, label, title } = props;
  const { change } = useStores(homeStores);
  const chosen = side === 'from' ? change.fromPlatform : change.toPlatform;

  async function choose() {
    // Taken before the waiting starts, so that a slow reply can't open a picker over a screen the
    // user has since gone to.
    const isOnTop = watchTop();
    // The platforms are fetched here only if none are held, for instance after an earlier load
    // failed. If the list is still empty afterwards, no picker opens.
    if (change.inputObjs.length === 0) tellRefusal(await change.getPlatformData());
    const list = change.inputObjs.map(({ id, label }) => ({ key: id, title: label }));
    if (list.length === 0 || !isOnTop()) return;
    const id = await showPicker({ title, list, defaultValue: chosen?.id });
    // Undefined means that nothing was picked, and the earlier choice stays.
    if (id !== undefined) change.setPlatform(side, id);
  }

  return (
    <PickField label={label} value={chosen?.label} placeholder={title} disabled={transfers.isOut} onPress={choose} />
  );
});

/**
 * The switch keeps no state of its own. It shows the store's value, which turns over at once and
 * is set back there if the server refuses.
 */
const AutoSwitch = observer(function AutoSwitch() {
  const { change } = useStores(homeStores);
  return (
    <View style={styles.setting}>
      <Txt size={15}>自动转额</Txt>
      <SwitchToggle
        label="自动转额"
        on={change.autoSwitchAmount.value}
        onChange={async () => tellRefusal(await change.updateAutoSwitchAmount())}
      />
    </View>
  );
});

/**
 * Gives the message for a bad amount, or undefined for a good one. "12.5" and "12.0" are told to
 * be whole numbers; "0", "-5", ".5" and "1,000" are simply not valid. "12", "007" and "12." pass.
 */
function mistakeIn(amount: string): string | undefined {
  if (/^\d+\.\d+$/.test(amount)) return '请输入整数金额！';
  return /^0*[1-9]\d*\.?$/.test(amount) ? undefined : '请输入正确金额！';
}

const Amount = observer(function Amount() {
  const { change } = useStores(homeStores);
  const { fromPlatform: from, toPlatform: to } = change;
  const [amount, setAmount] = useState('');
  const [send, isSending] = usePending(change.switchAmount);
  // Only tells whether there is something to send between two different platforms. Whether the
  // amount is a proper number is checked in transfer(), after the question.
  const isReady = amount !== '' && from && to && from.id !== to.id && !transfers.isOut;

  async function transfer() {
    const isOnTop = watchTop();
    // The confirmation may stay open for long, so the screen must still be on top before any money
    // moves.
    if (!from || !to || !(await confirmsTransfer(from.name, to.name, amount)) || !isOnTop()) return;
    const mistake = mistakeIn(amount);
    if (mistake) showToast(mistake);
    else {
      // Only the amount is passed on: switchAmount reads both platforms from the store, so they
      // may be reset only after it has returned.
      const result = await send(amount);
      // Another order was still out and this one wasn't sent, so the amount and the platforms stay
      // for another try.
      if (result.status === 'busy') return;
      if (result.status === 'sent') showToast('转换成功');
      tellRefusal(result);
      // Both sides are cleared after a refusal as well as after a success. A mistyped amount never
      // gets here: it empties the field but keeps the platforms.
      change.resetPlatform();
    }
    setAmount('');
  }

  return (
    <View style={[styles.block, styles.padded]}>
      <Txt tone="muted">转换额度</Txt>
      <TextField
        label="¥"
        labelWidth={20}
        aria-label="转换额度"
        placeholder="0"
        inputMode="numeric"
        autoCorrect={false}
        autoCapitalize="none"
        spellCheck={false}
        editable={!isSending}
        value={amount}
        onChange={(text) => setAmount(text.trim())}
        textStyle={styles.amount}
      />
      <PrimaryButton text="确定转换" loading={isSending} disabled={!isReady} style={styles.button} onPress={transfer} />
      <Hint text="请输入整数金额" style={styles.hint} />
    </View>
  );
});

/**
 * Balances already held stay visible, though dimmed, while new ones load or after loading has
 * failed. The loading line therefore appears only when there are no rows to show, but the retry
 * button appears after every failure.
 */
const Balances = observer(function Balances() {
  const { change, auth } = useStores(homeStores);
  const { platformData, balanceState } = change;
  const { appName = '' } = auth.siteConfig;
  // Tells this button's own order from one sent by the form above: its own shows as loading, the
  // other only disables it.
  const [send, isSending] = usePending(change.switchAmountToMain);

  async function bringHome() {
    const isOnTop = watchTop();
    if (!(await confirmsReturn(appName)) || !isOnTop()) return;
    const result = await send();
    if (result.status === 'sent') showToast('操作成功');
    tellRefusal(result);
  }

  return (
    <View style={[styles.block, styles.balances]}>
      {balanceState === 'failed' ? (
        <TextButton text="余额加载失败，点击重试" style={styles.state} onPress={() => change.load()} />
      ) : balanceState === 'loading' && platformData.length === 0 ? (
        <View style={styles.state}>
          <Spinner row size={14} word="加载中..." />
        </View>
      ) : null}
      <DetailLines
        ruled
        style={balanceState !== 'success' && styles.outdated}
        lines={platformData.map(({ platformName = '', balance }) => ({
          label: `${platformName} (元)`,
          value: balanceText(balance, 3),
          tone: 'primary',
        }))}
      />
      <OutlineButton
        text="一键归户总额"
        loading={isSending}
        disabled={transfers.isOut && !isSending}
        style={styles.button}
        onPress={bringHome}
      />
      <Hint text={`账户整数余额将回归至${appName}平台`} style={styles.hint} />
    </View>
  );
});

/**
 * The retry button and the loading line share one height, so the balances below don't jump when
 * one replaces the other.
 */
const styles = StyleSheet.create({
  block: { marginTop: space.small, paddingHorizontal: space.regular, backgroundColor: surfaces.card },
  padded: { paddingVertical: space.regular },
  balances: { paddingBottom: space.regular },
  setting: { height: 50, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  amount: { fontSize: 24 },
  button: { marginTop: space.regular },
  state: { height: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
  outdated: { opacity: 0.4 },
  hint: { marginTop: space.small },
});
