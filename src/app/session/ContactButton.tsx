import { showContactService } from '@/ui/dialogs/contactService';
import { HeaderIcon } from '@/ui/screen/HeaderBar';
import { auth } from './auth';

/** Customer service at the right end of a header: `headerRight={() => <ContactButton />}`. */
export function ContactButton() {
  return <HeaderIcon icon="headset" label="联系客服" onPress={() => showContactService(auth.siteConfig)} />;
}
