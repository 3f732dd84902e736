/*
 * Holds the agent's invitation codes in one list and changes them on the server. Deleting and
 * editing send their request first and then patch the held rows, so the screen is right before the
 * reload arrives. Both pass through `change`, which loads the list again; a request made elsewhere
 * can be handed to it too.
 */
import { asList } from '@/app/lib/asList';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { wholeList } from '@/app/lib/pagedList';
import { sessionNumber, userBound } from '@/app/lib/userBound';
import { post } from '@/app/net/httpClient';
import { mayBeBooked } from '@/app/net/mayBeBooked';
import type { InvitationCodeEntry, RebateSetting } from '../records';

type CodeEdit = Pick<InvitationCodeEntry, 'id' | 'status'> & { rebate: RebateSetting[] };

/**
 * Builds a new entry. What the edit leaves out stays: if it names one of two categories, 7.5 to
 * 7.0, the other keeps its 8.0.
 */
const edited = (code: InvitationCodeEntry, { status = code.status, rebate }: CodeEdit): InvitationCodeEntry => ({
  ...code,
  status,
  rebateConfig: asList(code.rebateConfig).map((one) => ({
    ...one,
    rebate: rebate.find(({ categoryId }) => categoryId === one.categoryId)?.userRebate ?? one.rebate,
  })),
});

/** The agent's invitation codes. */
class CodeMgrStore {
  readonly list = wholeList(() => post<InvitationCodeEntry[]>('GETINVITATIONCODELIST'));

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

  editInvitationCode = (edit: CodeEdit) =>
    this.change(
      outcomeOf(async () => {
        await post('EDITREBATE', edit);
        // The next edit sends all that it doesn't change as the row has it.
        this.list.change((codes) => codes.map((code) => (code.id === edit.id ? edited(code, edit) : code)));
      }),
    );

  /** Loads the list again after a change, also after one whose answer was lost. */
  async change(sent: Promise<Outcome>): Promise<Outcome> {
    // Read before the wait, so an answer that comes after a change of user doesn't load the list
    // for the next one. The reload isn't awaited: the caller gets the result at once.
    const session = sessionNumber();
    const result = await sent;
    if (session === sessionNumber() && (result.ok || mayBeBooked(result.error))) void this.getInvitationCodeList();
    return result;
  }
}

export const codeMgr = new CodeMgrStore();
