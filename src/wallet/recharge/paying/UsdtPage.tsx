import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { fixed } from '@/app/lib/money';
import type { Figure } from '@/app/lib/records';
import { CopyButton } from '@/ui/controls/CopyButton';
import { DetailLines } from '@/ui/lists/DetailLines';
import { Icon } from '@/ui/pictures/Icon';
import { QrPicture } from '@/ui/pictures/QrPicture';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import { Notes } from '@/wallet/shared/Notes';
import type { RechargeMerchant } from '../merchant';
import { rechargeFormStyles as form } from '../rechargeFormStyles';

interface Props {
  merchant: RechargeMerchant;
  coins: Figure;
  yuan: Figure | undefined;
  address: string | undefined;
  qrCode: string | undefined;
  /** Those of this page, before the two that both have. */
  tips: string[];
  /** Between the address and the tips. */
  children: ReactNode;
}

/** How much USDT is to be sent where, and what it comes to. */
export function UsdtPage({ merchant, coins, yuan, address, qrCode, tips, children }: Props) {
  const allTips = [...tips, '请勿保留旧的转帐地址进行交易，否则金额将无法到帐。', '请勿转入非USDT资产，将无法找回。'];
  return (
    <Screen title={merchant.name}>
      {qrCode ? (
        <View style={[form.block, form.picture]}>
          <QrPicture uri={qrCode} size={150} />
        </View>
      ) : null}
      <UsdtBlock title="支付资讯">
        <DetailLines
          lines={[
            { label: '转帐数量 (USDT)', value: coins },
            { label: '兑换比例 (USDT/RMB)', value: fixed(merchant.exchangeRate) },
            { label: '到帐金额 (RMB)', value: yuan, tone: 'primary' },
            // Coins that are sent on another chain are lost.
            Boolean(merchant.cName) && { label: '主网', value: merchant.cName },
            { label: '转帐地址', value: <CopyButton text={address} label="转帐地址" done="已複製" /> },
          ]}
        />
        <View style={styles.address}>
          {address ? (
            <Txt size={16} bold center selectable style={styles.twoLines}>
              {address}
            </Txt>
          ) : (
            <Txt bold center tone="primary">
              转帐地址返回失败,请联系客服!
            </Txt>
          )}
        </View>
      </UsdtBlock>
      {children}
      <Notes title="温馨提示：" lines={allTips.map((tip) => `• ${tip}`)} />
    </Screen>
  );
}

export function UsdtBlock({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={[form.block, form.apart, styles.block]}>
      <View style={styles.title}>
        <Icon name="clipboard-list" size={16} color={tones.muted} />
        <Txt size={15} bold role="heading">
          {title}
        </Txt>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingVertical: space.regular },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.tiny, marginBottom: space.tiny },
  address: { marginTop: space.tiny, padding: space.small, borderRadius: corners.field, backgroundColor: surfaces.page },
  // At the full width its last character alone would take the second line, where nobody sees it.
  twoLines: { width: 230, alignSelf: 'center' },
});
