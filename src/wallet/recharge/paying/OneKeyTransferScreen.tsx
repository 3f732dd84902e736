import { View } from 'react-native';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { showToast } from '@/ui/dialogs/toast';
import { QrPicture, saveQrPicture } from '@/ui/pictures/QrPicture';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { Notes } from '@/wallet/shared/Notes';
import { rechargeFormStyles as form } from '../rechargeFormStyles';
import { payingPage } from './payingPage';

/** The QR code of an order for exactly one amount, which the server may have changed a little. */
export const OneKeyTransferScreen = payingPage(function OneKeyTransfer({ order }) {
  const { amount = order.amount, codeImgUrl } = order.reply;

  async function save() {
    if (await saveQrPicture(codeImgUrl)) showToast('图片保存成功，请按照下方提示完成操作');
  }

  return (
    <Screen title="支付宝一键转账">
      <View style={[form.block, form.apart, form.picture]}>
        <Txt size={28} bold figures>
          ¥{amount}元
        </Txt>
        <Txt tone="muted" center>
          为了您及时到账,请务必付款{amount}元
        </Txt>
        <QrPicture uri={codeImgUrl} size={codeImgUrl ? 240 : 150} onLongPress={save} />
        {codeImgUrl ? (
          <Txt size={13} tone="muted">
            长按保存到相册使用支付宝扫码
          </Txt>
        ) : null}
      </View>
      <View style={form.buttons}>
        <PrimaryButton text="保存至相册" disabled={!codeImgUrl} onPress={save} />
      </View>
      <Notes
        title="温馨提示"
        lines={['1.长按/截图成功保存二维码至手机相册', '2.打开支付宝"扫一扫"中点选【相册】中已保存的支付二维码']}
        warnings={['*付款即时到账,未到账可联系我们', '*请勿修改充值金额,否则不会自动到账!']}
      />
    </Screen>
  );
});
