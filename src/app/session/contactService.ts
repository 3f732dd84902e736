import { watchTop } from '@/app/navigation/navigation';
import { showContactService } from '@/ui/dialogs/contactService';
import { showToast } from '@/ui/dialogs/toast';
import { auth } from './auth';

/** Shows the ways to this site's customer service. */
export async function contactService(): Promise<void> {
  const stillShows = watchTop();
  const isKnown = await auth.siteKnown();
  if (!stillShows()) return;
  if (isKnown) await showContactService(auth.siteConfig);
  else showToast('加载失败，请重试');
}
