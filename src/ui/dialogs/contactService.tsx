import { StyleSheet, View } from 'react-native';
import type { ContactList } from '@/app/lib/records';
import { copyAndTell } from '@/ui/controls/CopyButton';
import { Press } from '@/ui/controls/Press';
import { openAddress } from '@/ui/outside/openAddress';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';
import { CardTitle, DialogCard } from './DialogCard';
import { openDialog } from './dialogStack';
import { showToast } from './toast';

/** As the site configuration has them. */
interface ServiceContacts {
  service?: ContactList;
  qqNumber?: ContactList;
  wechatNumber?: string | number | null;
}

/** The site's customer service: links to open, numbers to copy. Settles when it has closed. */
export function showContactService(contacts: ServiceContacts): Promise<void> {
  return openDialog<void>({
    slot: 'modal',
    label: '联系客服',
    otherwise: undefined,
    onTapOutside: 'close',
    render: (answer) => <ContactService {...contacts} onClose={() => answer()} />,
  });
}

/** Opens the address of a customer service. When there is no way to, the user is told, and `onRefused` runs. */
export async function consult(address: string | number | undefined, onRefused?: () => unknown): Promise<void> {
  const opening = await openAddress(String(address ?? ''));
  if (opening.ok || !opening.cannotOpen) return;
  showToast('暂时无法咨询');
  onRefused?.();
}

/** [title, address or number] of each; a single one goes by the general title. */
function entriesOf(list: ContactList | undefined, title: string): [string, string][] {
  if (list === null || list === undefined || list === '') return [];
  if (typeof list !== 'object') return [[title, String(list)]];
  return Object.entries(list).map(([name, value]) => [name, String(value ?? '')]);
}

function ContactService({ service, qqNumber, wechatNumber, onClose }: ServiceContacts & { onClose: () => unknown }) {
  return (
    <DialogCard
      width={300}
      style={styles.card}
      contentStyle={styles.rows}
      header={<CardTitle plain text="联系客服" onClose={onClose} style={styles.header} textStyle={styles.title} />}
    >
      {entriesOf(service, '线上客服').map(([title, address]) => (
        <Contact key={title} icon="headset" title={title} action="咨询" onPress={() => consult(address, onClose)} />
      ))}
      {entriesOf(qqNumber, 'QQ').map(([title, number]) => (
        <CopiedContact key={title} icon="message-circle" title={title} number={number} onCopied={onClose} />
      ))}
      {entriesOf(wechatNumber, '微信客服').map(([title, number]) => (
        <CopiedContact key={title} icon="messages-square" title={title} number={number} onCopied={onClose} />
      ))}
    </DialogCard>
  );
}

interface CopiedContactProps extends Pick<ContactProps, 'icon' | 'title'> {
  number: string;
  onCopied: () => unknown;
}

function CopiedContact({ onCopied, ...contact }: CopiedContactProps) {
  async function copy() {
    if (await copyAndTell(contact.number)) onCopied();
  }
  return <Contact {...contact} action="复制" onPress={copy} />;
}

interface ContactProps {
  icon: IconName;
  title: string;
  number?: string;
  action: '咨询' | '复制';
  onPress: () => unknown;
}

function Contact({ icon, title, number, action, onPress }: ContactProps) {
  return (
    <Press label={`${title} ${number ?? ''} ${action}`} style={styles.contact} onPress={onPress}>
      <View style={styles.icon}>
        <Icon name={icon} size={18} color={tones.primary} />
      </View>
      <View style={styles.names}>
        <Txt size={13} bold lines={1}>
          {title}
        </Txt>
        {number ? (
          <Txt size={13} tone="faint" lines={1} figures style={styles.number}>
            {number}
          </Txt>
        ) : null}
      </View>
      <View style={styles.action}>
        <Icon name={action === '咨询' ? 'message-circle' : 'copy'} size={17} color={orange} />
        <Txt size={13} style={styles.actionText}>
          {action}
        </Txt>
      </View>
    </Press>
  );
}

const orange = '#ed7841';

const styles = StyleSheet.create({
  card: { borderRadius: 8 },
  header: { height: 60 },
  title: { color: tones.muted },
  rows: { alignItems: 'center', gap: space.regular, paddingBottom: space.medium },
  contact: {
    width: 255,
    height: 60,
    flexDirection: 'row',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: 'rgba(0, 0, 0, .1)',
    borderRadius: 8,
  },
  icon: {
    width: 30,
    height: 30,
    marginLeft: space.regular,
    marginRight: space.small,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: surfaces.iconTint,
  },
  names: { flex: 1, justifyContent: 'center', paddingRight: space.tiny },
  number: { marginTop: 2 },
  action: {
    width: 85,
    flexDirection: 'row',
    gap: space.tiny,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: surfaces.noticeStrip,
  },
  actionText: { color: orange },
});
