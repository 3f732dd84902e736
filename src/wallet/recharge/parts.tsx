import { StyleSheet, View } from 'react-native';
import { navigate } from '@/app/navigation/navigation';
import { ContactButton } from '@/app/session/ContactButton';
import { Icon } from '@/ui/pictures/Icon';
import { HeaderIcon } from '@/ui/screen/HeaderBar';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';
import { rechargeFormStyles } from './rechargeFormStyles';

/** With the instructions at its right end, behind the records or customer service. */
export function RechargeHeader({ title, withRecords }: { title?: string; withRecords?: boolean }) {
  const icons = () => (
    <>
      {withRecords ? (
        <HeaderIcon packed icon="receipt-text" label="充值记录" onPress={() => navigate('RechargeRecordList')} />
      ) : (
        <ContactButton />
      )}
      <HeaderIcon packed icon="circle-question-mark" label="充值说明" onPress={() => navigate('RechargeInstruction')} />
    </>
  );
  return <PageHeader headerTitle={title} headerRight={icons} />;
}

export function RechargeTipsBar({ message }: { message: string }) {
  return (
    <View style={styles.tips}>
      <Icon name="info" size={18} color={tones.notice} />
      <Txt size={13} tone="notice" style={styles.tip}>
        {message}
      </Txt>
    </View>
  );
}

export function Heading({ children }: { children: string }) {
  return (
    <Txt tone="muted" role="heading" style={rechargeFormStyles.heading}>
      {children}
    </Txt>
  );
}

const styles = StyleSheet.create({
  tips: {
    flexDirection: 'row',
    gap: 7,
    paddingVertical: 9,
    paddingHorizontal: space.regular,
    backgroundColor: surfaces.noticeStrip,
  },
  tip: { flex: 1 },
});
