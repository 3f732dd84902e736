import { View } from 'react-native';
import { usePending } from '@/app/lib/usePending';
import { navigate } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { isIOS } from '@/platform/platformName';
import { OutlineButton } from '@/ui/controls/buttons';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { showToast } from '@/ui/dialogs/toast';
import { DetailLines } from '@/ui/lists/DetailLines';
import { schemaToName } from '@/ui/outside/openApp';
import { QrPicture } from '@/ui/pictures/QrPicture';
import { Divider } from '@/ui/screen/Card';
import { Screen } from '@/ui/screen/Screen';
import { Notes } from '@/wallet/shared/Notes';
import { Heading } from '../parts';
import { rechargeFormStyles as form } from '../rechargeFormStyles';
import { payingPage } from './payingPage';
import { paymentScheme, saveAndOpen } from './paymentApp';

/** An online order that is paid by its QR code. */
export const RechargeViaQrcodeScreen = payingPage(function RechargeViaQrcode({ order }) {
  const { merchantListKey } = useParams('RechargeViaQrcode');
  const { name = '' } = order.merchant;
  const { orderNo, amount = order.amount, codeImgUrl } = order.reply;
  const scheme = paymentScheme(order.merchant.scheme);

  const [pay, inProcess] = usePending(async () => {
    if (!codeImgUrl) return showToast('该支付方式未提供二维码', { duration: 1500 });
    await saveAndOpen({
      uri: codeImgUrl,
      scheme,
      saved: `二维码保存成功，${scheme ? `正尝试唤醒${schemaToName(scheme)}` : '请根据下方提示继续操作'}`,
      failure: '保存图片出错，您还可以截图保存二维码',
    });
  });

  return (
    <Screen title={`${name}充值`}>
      <Heading>{`${name}支付扫码信息:`}</Heading>
      <View style={form.block}>
        <DetailLines
          ruled
          lines={[
            { label: '订单号：', value: orderNo, copy: true, copied: '复制成功!' },
            { label: '充值金额：', value: `${amount}元`, tone: 'primary' },
          ]}
        />
        <Divider />
        <View style={form.picture}>
          <QrPicture uri={codeImgUrl} />
        </View>
      </View>
      <View style={form.buttons}>
        <PrimaryButton
          text="立即充值"
          loading={inProcess}
          style={form.button}
          textStyle={form.pairedText}
          onPress={() => pay()}
        />
        <OutlineButton
          text="我已经支付"
          style={form.button}
          onPress={() => navigate('RechargeResult', { key: merchantListKey })}
        />
      </View>
      <Notes
        title="扫码步骤："
        lines={[
          `1.${codeImgUrl || isIOS ? '点“立即充值”将自动为您' : ''}截屏并保存到相册，同时打开${name}`,
          `2.请在${name}中打开“扫一扫”点击右上角的相册。`,
          '3.选取截屏的二维码进行充值(如无法充值,请使用另一台手机扫码,或把二维码传到电脑,再使用手机扫码充值)。',
          '4.如充值点金额未及时到账,请联系在线客服。',
        ]}
      />
    </Screen>
  );
});
