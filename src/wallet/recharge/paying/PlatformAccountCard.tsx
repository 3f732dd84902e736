import { StyleSheet, View } from 'react-native';
import { SmallButton } from '@/ui/controls/buttons';
import { CopyButton } from '@/ui/controls/CopyButton';
import { showToast } from '@/ui/dialogs/toast';
import { DetailLines } from '@/ui/lists/DetailLines';
import { QrPicture, saveQrPicture } from '@/ui/pictures/QrPicture';
import { Divider } from '@/ui/screen/Card';
import { Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';
import { PayoutPicture } from '@/wallet/payout/PayoutPicture';
import type { RechargeMerchant } from '../merchant';
import { rechargeFormStyles as form } from '../rechargeFormStyles';

const copied = '复制成功!';

const inFours = (number: string) => number.replace(/\s/g, '').replace(/(\d{4})(?=\d)/g, '$1 ');

/** The platform's bank account, with everything ready to be copied into a banking app. */
export function PlatformAccountCard({ bank }: { bank: RechargeMerchant }) {
  const { bankName, image, qrCodeUrl, userName, bankAddress } = bank;
  const account = String(bank.account ?? '');
  const showType = Number(bank.showType);

  async function save() {
    if (await saveQrPicture(qrCodeUrl, '二维码图片保存失败，但可以截图保存')) showToast('已保存');
  }

  return (
    <View style={form.block}>
      <View style={styles.bank}>
        <PayoutPicture uri={image} size={25} />
        <Txt size={16} style={styles.name}>
          {bankName}
        </Txt>
        <CopyButton text={bankName} label="银行" done={copied} />
      </View>
      <Divider />
      {showType === 1 || showType === 2 ? (
        <>
          <View style={form.picture}>
            <Txt tone="muted">請掃描下方二維碼進行轉帳</Txt>
            <QrPicture uri={qrCodeUrl} size={150} />
            <SmallButton outline text="保存" style={styles.save} onPress={save} />
          </View>
          <Divider />
        </>
      ) : null}
      <DetailLines
        ruled
        lines={[
          (showType === 0 || showType === 2) && { label: '卡号：', value: inFours(account), copy: account, copied },
          { label: '户名：', value: userName, copy: true, copied },
          Boolean(bankAddress) && { label: '支行：', value: bankAddress, copy: true, copied },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bank: { minHeight: 50, flexDirection: 'row', alignItems: 'center', gap: space.small },
  name: { flex: 1 },
  save: { position: 'absolute', top: space.regular, right: 0, minWidth: 44, width: 44, paddingHorizontal: 0 },
});
