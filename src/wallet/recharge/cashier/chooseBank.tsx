import { StyleSheet, View } from 'react-native';
import { showActionSheet } from '@/ui/dialogs/actionSheet';
import { Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';
import { PayoutPicture } from '@/wallet/payout/PayoutPicture';
import type { MerchantBank } from '../merchant';

/** Undefined when the sheet is closed without a choice. */
export const chooseBank = (banks: MerchantBank[]) =>
  showActionSheet({
    title: '请选择银行',
    actions: banks,
    renderItem: ({ bankName, bankMobileImage }) => (
      <View style={styles.bank}>
        <PayoutPicture uri={bankMobileImage} size={25} />
        <Txt size={15} lines={1} style={styles.name}>
          {bankName}
        </Txt>
      </View>
    ),
  });

const styles = StyleSheet.create({
  bank: { flexDirection: 'row', alignItems: 'center', gap: space.small },
  name: { flex: 1 },
});
