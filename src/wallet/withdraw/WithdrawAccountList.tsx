import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { WITHDRAW_TYPE } from '@/app/lib/appConstants';
import { isOn } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { Divider } from '@/ui/screen/Card';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';
import { PayoutPicture } from '../payout/PayoutPicture';
import type { PayoutAccount } from '../payout/payoutAccount';
import { walletStores } from '../stores';

const { BANK_CARD, ALIPAY, USDT, OMBRIX } = WITHDRAW_TYPE;

function titleOf({ name = '', account = '', userWalletAddress = '' }: PayoutAccount, type: number) {
  return { [ALIPAY]: `帳號： ${account}`, [OMBRIX]: `地址:${userWalletAddress}` }[type] ?? name;
}

/** The cards, accounts or chains of the chosen type. */
export const WithdrawAccountList = observer(function WithdrawAccountList() {
  const { auth, withDraw, digitalWallet } = useStores(walletStores);
  const { selectTypeIndex: type, selectListItem } = withDraw.params;
  if (type === USDT && (digitalWallet.hideUsdtList || !isOn(auth.user.isBindBank))) return null;
  if (withDraw.accounts.length === 0) return null;

  return (
    <View role="radiogroup" style={styles.list}>
      {withDraw.accounts.map((account, place) => (
        <View key={String(account.id)}>
          {place > 0 ? <Divider inset={space.regular} /> : null}
          <WithdrawAccountRow
            account={account}
            type={type}
            isChosen={account === selectListItem}
            onPress={() => withDraw.updateParams({ selectListItemIndex: account.id })}
          />
        </View>
      ))}
    </View>
  );
});

interface RowProps {
  account: PayoutAccount;
  type: number;
  isChosen: boolean;
  onPress: () => void;
}

function WithdrawAccountRow({ account, type, isChosen, onPress }: RowProps) {
  return (
    <Press role="radio" aria-checked={isChosen} feedback="tint" style={styles.row} onPress={onPress}>
      <Icon name={isChosen ? 'circle-check' : 'circle'} size={20} color={isChosen ? tones.primary : surfaces.arrow} />
      <PayoutPicture uri={account.image} size={40} />
      <View style={styles.texts}>
        <Txt size={15}>{titleOf(account, type)}</Txt>
        {type === BANK_CARD ? (
          <Txt size={12} tone="muted" figures>
            尾号 {account.account} 储蓄卡
          </Txt>
        ) : null}
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  list: { marginTop: space.small, backgroundColor: surfaces.card },
  row: { minHeight: 65, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: space.regular },
  texts: { flex: 1, gap: 3, paddingVertical: space.small },
});
