/*
 * Follows one betting slip through a series of issues and checks when the player is asked whether
 * he still wants to bet. The question object watches the store from follow() until stop(), and
 * ask() resolves to whether the bet may go on. The confirm dialog is mocked, so its answers are
 * queued in advance and its calls are counted.
 */
import { runInAction } from 'mobx';
import { BettingStore } from '@/lottery/engine/bettingStore';
import type { BetOrder } from '@/lottery/engine/types';
import { IssueQuestion } from '@/lottery/play/slip/issueQuestion';
import { showConfirm } from '@/ui/dialogs/alerts';

jest.mock('@/ui/dialogs/alerts');

test('the question is about the issue that showed first over the slip, until the player agrees', async () => {
  const asked = jest.mocked(showConfirm);
  const betting = new BettingStore(() => undefined);
  const order = () => ({ lotteryId: 1, amount: 2 }) as BetOrder;
  // endTime is in seconds, so a negative secondsLeft gives an issue that has already closed.
  const open = (no: string, secondsLeft = 60) =>
    runInAction(() => {
      betting.meta = { id: 1, no, endTime: Date.now() / 1000 + secondsLeft };
    });
  const question = new IssueQuestion(betting);

  // What an earlier visit left behind has closed.
  open('0810', -5);
  betting.add([order()]);
  const stop = question.follow();
  open('0811');
  expect(await question.ask()).toBe(true);
  expect(asked).not.toHaveBeenCalled();

  open('0812');
  betting.add([order()]);
  asked.mockResolvedValueOnce(false);
  // A refusal settles nothing: the next ask() opens the dialog for 0812 again.
  expect(await question.ask()).toBe(false);
  expect(asked).toHaveBeenLastCalledWith({ title: '期次已变化，当前是0812期，是否继续投注？' });

  // The issue changes again while the question is open.
  asked.mockImplementationOnce(async () => {
    open('0813');
    return true;
  });
  asked.mockResolvedValueOnce(true);
  expect(await question.ask()).toBe(true);
  expect(asked).toHaveBeenLastCalledWith({ title: '期次已变化，当前是0813期，是否继续投注？' });
  // He has agreed to 0813, so the count stays at three: one refusal and two agreements.
  expect(await question.ask()).toBe(true);
  expect(asked).toHaveBeenCalledTimes(3);

  // Emptying the slip drops the issue it was tied to, so 0814 counts as the first one for the new
  // bet.
  betting.clear();
  open('0814');
  betting.add([order()]);
  expect(await question.ask()).toBe(true);
  expect(asked).toHaveBeenCalledTimes(3);

  // He presses while an issue that has closed still shows.
  betting.clear();
  open('0815', -5);
  betting.add([order()]);
  // The press ties the bet to the issue on show, although 0815 is closed, so the move to 0817 has
  // to be asked about.
  question.press();
  open('0817');
  // No answer is queued for this call, so the mocked dialog returns undefined, which counts as no.
  expect(await question.ask()).toBe(false);
  expect(asked).toHaveBeenLastCalledWith({ title: '期次已变化，当前是0817期，是否继续投注？' });
  stop();
  betting.dispose();
});
