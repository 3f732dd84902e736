import { StyleSheet, View } from 'react-native';
import { Card } from '@/ui/screen/Card';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { PayoutPicture } from '@/wallet/payout/PayoutPicture';

export interface ShownAccount {
  image?: string;
  name?: string;
  /** A second line below the name. */
  kind?: string;
  /** As the server sent it. */
  number?: string;
}

/** A masked card number still fits one line; an address is written smaller and shown whole. */
const LONG_NUMBER = 19;

export function AccountCard({ image, name, kind, number = '', holder }: ShownAccount & { holder: string }) {
  const isLong = number.length > LONG_NUMBER;
  return (
    <Card>
      <View style={styles.head}>
        <PayoutPicture uri={image} size={40} />
        <View style={styles.names}>
          <Txt size={16} bold>
            {name}
          </Txt>
          {kind ? (
            <Txt size={12} tone="muted">
              {kind}
            </Txt>
          ) : null}
        </View>
        <View style={styles.holder}>
          <Txt size={12} tone="muted" lines={1}>
            持卡人：{holder}
          </Txt>
        </View>
      </View>
      <Txt size={isLong ? 13 : 20} figures center selectable style={[styles.number, !isLong && styles.spaced]}>
        {number}
      </Txt>
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: space.small },
  names: { flex: 1, minHeight: 40, justifyContent: 'center' },
  holder: {
    maxWidth: '45%',
    height: 24,
    justifyContent: 'center',
    marginRight: -space.regular,
    paddingHorizontal: space.small,
    borderTopLeftRadius: 12,
    borderBottomLeftRadius: 12,
    backgroundColor: surfaces.page,
  },
  number: { marginTop: space.medium },
  spaced: { letterSpacing: 1.5 },
});
