import { StyleSheet, View } from 'react-native';
import { usePending } from '@/app/lib/usePending';
import { Press } from '@/ui/controls/Press';
import { RowArrow } from '@/ui/lists/Row';
import { Divider } from '@/ui/screen/Card';
import { Spinner } from '@/ui/screen/Spinner';
import { Tag } from '@/ui/text/Tag';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { PayoutPicture } from '@/wallet/payout/PayoutPicture';
import { ACTION_TYPE, convertUSDTAmountRange, fixedAmountsOf, isUSDT, type RechargeMerchant } from '../merchant';

interface Props {
  merchant: RechargeMerchant[];
  onSelected: (merchant: RechargeMerchant) => Promise<unknown>;
}

export function MerchantRows({ merchant: merchants, onSelected }: Props) {
  return (
    <View style={styles.rows}>
      {merchants.map((merchant, place) => (
        <View key={`${merchant.actionType}:${merchant.id}`}>
          {place > 0 ? <Divider inset={57} /> : null}
          <MerchantRow merchant={merchant} onPress={() => onSelected(merchant)} />
        </View>
      ))}
    </View>
  );
}

function MerchantRow({ merchant, onPress }: { merchant: RechargeMerchant; onPress: () => Promise<unknown> }) {
  const [press, isWaiting] = usePending(onPress);
  const name = merchant.name || merchant.bankName || '';
  const holder = merchant.actionType === ACTION_TYPE.BANK_ACCOUNT ? merchant.userName : undefined;
  return (
    <Press feedback="tint" style={styles.row} onPress={() => press()}>
      <PayoutPicture uri={merchant.image} size={30} />
      <View style={styles.texts}>
        <Txt size={16} lines={2}>
          {holder ? `${name} - ${holder}` : name}
        </Txt>
        {[merchant.description, rangeText(merchant)].map((line) =>
          line ? (
            <Txt key={line} size={12} tone="muted">
              {line}
            </Txt>
          ) : null,
        )}
        {fixedAmountsOf(merchant).length > 0 ? <Tag text="仅支持固定金额" /> : null}
      </View>
      {isWaiting ? <Spinner size={16} /> : <RowArrow />}
    </Press>
  );
}

/** Nothing where the maximum is missing or the number 0; as text, 0 stands for a range without an end. */
export function rangeText(merchant: RechargeMerchant): string {
  if (!merchant.maxAmount) return '';
  const inCoins = isUSDT(merchant);
  const { minAmount = 0, maxAmount } = inCoins ? convertUSDTAmountRange(merchant) : merchant;
  const end = Number(maxAmount) === 0 ? '起' : ` - ${maxAmount}${inCoins ? ' USDT' : '元'}`;
  return `金额范围：${inCoins ? '' : '￥'}${minAmount}${end}`;
}

const styles = StyleSheet.create({
  rows: { marginTop: space.small, backgroundColor: surfaces.card },
  row: { minHeight: 65, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: space.regular },
  texts: { flex: 1, gap: 3, paddingVertical: 12 },
});
