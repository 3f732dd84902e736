import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { randomAmount } from '@/app/lib/coreUtils';
import { usePending } from '@/app/lib/usePending';
import { useBackControl } from '@/app/navigation/backControl';
import { navigate } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { isIOS } from '@/platform/platformName';
import { OutlineButton } from '@/ui/controls/buttons';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { DetailLines } from '@/ui/lists/DetailLines';
import { schemaToName } from '@/ui/outside/openApp';
import { QrPicture } from '@/ui/pictures/QrPicture';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { Notes } from '@/wallet/shared/Notes';
import { Heading } from '../parts';
import { PlacedOrder } from '../placedOrder';
import { rechargeFormStyles as form } from '../rechargeFormStyles';
import { recharge } from '../rechargeStore';
import { askBeforeLeaving } from './filing';
import { payingPage } from './payingPage';
import { paymentScheme, saveAndOpen } from './paymentApp';

const copied = '复制成功!';

function savedText(scheme: string): string {
  const app = schemaToName(scheme);
  if (isIOS) return `图片保存成功，${scheme ? `正尝试唤醒${app}` : '请根据下方提示继续操作'}`;
  return scheme ? `请打开${app}扫一扫，选择相册识别付款` : '图片保存成功，请按照下方提示完成操作';
}

/** The player adds an account of the platform as a friend, and transfers an amount that tells him from others. */
const FriendRecharge = observer(function FriendRecharge({ order }: { order: PlacedOrder }) {
  const { merchant, account } = order;
  const { name = '' } = merchant;
  const params = useParams('FriendRecharge');
  const { key } = useRoute();
  const isSetByAccount = Number(account.amount) > 0;
  const base = (isSetByAccount && account.amount) || order.amount;
  const [transfer] = useState(() => {
    const places = Number(account.decimal);
    return new PlacedOrder(merchant, places > 0 ? randomAmount(Number(base), places) : base, { account });
  });
  // He may have paid that amount already, and another visit draws another one.
  const { leave } = useBackControl(() => askBeforeLeaving(transfer, leave));

  const scheme = paymentScheme(account.scheme);
  const [save, inProcess] = usePending(() => saveAndOpen({ uri: account.qrCodeUrl, scheme, saved: savedText(scheme) }));

  function openForm() {
    recharge.setPlacedOrder(transfer);
    navigate('SubmitPayInfo', { openerKey: key });
  }

  const backToCentre = () => askBeforeLeaving(transfer, () => recharge.goBackRecharge(params));
  return (
    <Screen header={<PageHeader headerTitle={`${name}充值`} onPressBack={backToCentre} />}>
      <Heading>支付金额：</Heading>
      <DetailLines
        ruled
        style={form.block}
        lines={[
          name !== '' && { label: name, value: '' },
          { label: '账号：', value: account.account, copy: true, copied },
          { label: isSetByAccount ? '充值金额：' : '您输入的充值金额：', value: `${base}元` },
          {
            label: '为您生成充值金额：',
            value: `${transfer.amount}元`,
            tone: 'primary',
            copy: String(transfer.amount),
            copied,
          },
        ]}
      />
      <Heading>支付二维码：</Heading>
      <View style={[form.block, form.picture]}>
        <QrPicture uri={account.qrCodeUrl} missing="二维码图片返回失败,请联系客服!" />
      </View>
      <View style={form.buttons}>
        <PrimaryButton
          text="立即扫码加好友"
          loading={inProcess}
          style={form.button}
          textStyle={form.pairedText}
          onPress={() => save()}
        />
        <OutlineButton text="已支付,立即提单" disabled={transfer.isFiled} style={form.button} onPress={openForm} />
      </View>
      <Notes
        title="扫码步骤："
        lines={[
          '1. 点“立即扫码加好友”将自动为您截屏并保存到相册。',
          `2. 请在${name}中打开“扫一扫”。`,
          '3. 在扫一扫中点击右上角，选择“从相册选取二维码”选取截屏的图片。',
          '4. 输入您欲充值点金额并进行转账。',
          '5. 支付完成以后请到（已支付，我要提单）填写验证信息',
          '6. 如果充值未及时到账请联系在线客服',
        ]}
      />
    </Screen>
  );
});

export const FriendRechargeScreen = payingPage(FriendRecharge);
