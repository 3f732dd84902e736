import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { closeCard, goBack } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { isWeb } from '@/platform/platformName';
import { OutlineButton } from '@/ui/controls/buttons';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { showToast } from '@/ui/dialogs/toast';
import { openAddress } from '@/ui/outside/openAddress';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';
import { walletStores } from '@/wallet/stores';
import { rechargeFormStyles as form } from '../rechargeFormStyles';

/** The order is placed; it is paid outside the client. */
export function RechargeResultScreen() {
  const { key, amount } = useParams('RechargeResult');
  const [address] = useState(useStores(walletStores).recharge.placedOrder?.reply.rechargeUrl);
  const finish = () => (key ? closeCard(key) : goBack());

  async function pay() {
    if (!(await openAddress(address)).ok) showToast('网站打开失败,请重试!');
  }

  return (
    <Screen header={<PageHeader headerTitle="充值状态" onPressBack={finish} />}>
      <View style={[form.block, form.apart, styles.steps]}>
        <Step done icon="circle-check" title="充提申请已提交" note={amount ? `充值金额:${amount}元` : undefined} />
        <Step
          icon="clock"
          title="充值到账"
          note="充值成功后,您的余额将在1分钟内更新,请稍候查看,若届时仍未更新,请联系在线客服。"
        />
      </View>
      {/* A browser opens a tab only within a tap, and doesn't say whether it has: the order's own may never have come. */}
      {isWeb && address ? (
        <>
          <Txt tone="muted" center style={styles.hint}>
            如未打开支付页面，请点击“去支付”
          </Txt>
          <View style={form.buttons}>
            <OutlineButton text="完成" style={form.button} onPress={finish} />
            <PrimaryButton text="去支付" style={form.button} textStyle={form.pairedText} onPress={pay} />
          </View>
        </>
      ) : (
        <View style={form.buttons}>
          <PrimaryButton text="完成" style={form.button} textStyle={form.pairedText} onPress={finish} />
        </View>
      )}
    </Screen>
  );
}

function Step({ icon, title, note, done }: { icon: IconName; title: string; note?: string; done?: boolean }) {
  return (
    <View style={styles.step}>
      <View style={styles.marks}>
        <Icon name={icon} size={26} color={done ? tones.done : tones.quiet} />
        {done ? <View style={styles.thread} /> : null}
      </View>
      <View style={[styles.texts, done && styles.aboveNext]}>
        <Txt size={16} bold>
          {title}
        </Txt>
        {note ? <Txt tone="muted">{note}</Txt> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  steps: { paddingVertical: space.large },
  step: { flexDirection: 'row', gap: 12 },
  marks: { alignItems: 'center' },
  thread: { flex: 1, width: 1, marginVertical: space.tiny, backgroundColor: surfaces.fieldLine },
  texts: { flex: 1, gap: space.tiny, paddingTop: 2 },
  aboveNext: { paddingBottom: space.large },
  hint: { marginTop: space.medium, marginHorizontal: space.regular },
});
