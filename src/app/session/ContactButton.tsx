import { HeaderIcon } from '@/ui/screen/HeaderBar';
import { contactService } from './contactService';

/** Customer service at the right end of a header: `headerRight={() => <ContactButton />}`. */
export function ContactButton() {
  return <HeaderIcon icon="headset" label="联系客服" onPress={contactService} />;
}
