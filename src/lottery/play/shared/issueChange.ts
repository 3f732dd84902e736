import { showConfirm } from '@/ui/dialogs/alerts';
import { showToastLater } from '@/ui/dialogs/toast';

/** Another issue takes the bets now. */
export const tellNewIssue = (no: string) => showToastLater(`期次已变化，当前是${no.slice(-4)}期`);

/** Whether the bet is meant for the new issue, too. Without a number none is open yet. */
export const asksForNewIssue = (no?: string) =>
  showConfirm({ title: `期次已变化，${no ? `当前是${no}期，` : ''}是否继续投注？` });
