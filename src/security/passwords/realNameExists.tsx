import { StyleSheet } from 'react-native';
import type { ContactList } from '@/app/lib/records';
import { consult } from '@/ui/dialogs/contactService';
import { CardButtons, DialogCard } from '@/ui/dialogs/DialogCard';
import { openDialog } from '@/ui/dialogs/dialogStack';
import { Txt } from '@/ui/text/Txt';
import { corners, space } from '@/ui/tokens/look';

/** Another account has this legal name: customer service has to sort it out. */
export function showRealNameExists(service: ContactList | undefined): Promise<void> {
  const [address] = typeof service === 'object' ? Object.values(service ?? {}) : [service];

  return openDialog<void>({
    slot: 'modal',
    label: '真实姓名已存在',
    otherwise: undefined,
    onTapOutside: 'close',
    render: (close) => (
      <DialogCard
        width={300}
        style={styles.card}
        contentStyle={styles.content}
        footer={
          <CardButtons
            height={40}
            buttons={[
              { text: '暂不联系', style: styles.later, onPress: () => close() },
              { text: '联系客服', style: styles.contact, onPress: () => consult(address, close) },
            ]}
          />
        }
      >
        <Txt size={15} center>
          真实姓名已存在,请联系在线客服
        </Txt>
      </DialogCard>
    ),
  });
}

const styles = StyleSheet.create({
  card: { borderRadius: corners.tag },
  content: { minHeight: 120, padding: space.medium, justifyContent: 'center' },
  later: { color: '#52a8ff' },
  contact: { color: '#d42a30' },
});
