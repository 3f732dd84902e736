import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { wholeList } from '@/app/lib/pagedList';
import { sessionNumber, userBound } from '@/app/lib/userBound';
import { post } from '@/app/net/httpClient';
import { mayBeBooked } from '@/app/net/mayBeBooked';
import type { InvitationCodeEntry, RebateSetting } from '../records';

type CodeEdit = Pick<InvitationCodeEntry, 'id' | 'status'> & { rebate: RebateSetting[] };

/** The agent's invitation codes. */
class CodeMgrStore {
  readonly list = wholeList(() =>
    post<InvitationCodeEntry[]>('GETINVITATIONCODELIST', undefined, { numbers: ['status', 'userType'] }),
  );

  constructor() {
    userBound(this.list.clear);
  }

  getInvitationCodeList = (): Promise<Outcome> => this.list.refresh();

  deleteInvitationCode = (id: InvitationCodeEntry['id']) =>
    this.change(
      outcomeOf(async () => {
        await post('DELETEINVITATIONCODE', { id });
        this.list.change((codes) => codes.filter((code) => code.id !== id));
      }),
    );

  editInvitationCode = (edit: CodeEdit) => this.change(outcomeOf(() => post<void>('EDITREBATE', edit)));

  /** Loads the list again after a change, also after one whose answer was lost. */
  async change(sent: Promise<Outcome>): Promise<Outcome> {
    const session = sessionNumber();
    const result = await sent;
    if (session === sessionNumber() && (result.ok || mayBeBooked(result.error))) void this.getInvitationCodeList();
    return result;
  }
}

export const codeMgr = new CodeMgrStore();
