import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { storage } from '@/app/net/storage';
import { type Advertisement, fetchAdvertisement } from '@/home/popups/advertisement';
import { PopupNoticeHost } from '@/home/popups/PopupNoticeHost';
import { PopupRound } from '@/home/popups/popupRound';
import { InSight } from '@/platform/motion';
import { closeDialog, dialogStack, openDialog } from '@/ui/dialogs/dialogStack';
import { popupQueue } from '@/ui/popups/popupQueue';
import { startServer } from '../support/server';

beforeEach(async () => {
  await AsyncStorage.clear();
  storage.forgetMemory();
});
afterEach(() => jest.useRealTimers());

const text = (id: number | string) => ({ id, format: 'text' });
const advertisement = (boards = [11, 12, 13], showCheck = 0): Advertisement => ({
  popup: [text(1), text(2), text('3'), { id: 4 }],
  noticeBoard: { showCheck, boards: boards.map(text) },
  appLock: [],
});

/** A new start of the client, so many days from now. */
async function greeting(daysLater = 0, offer = advertisement()) {
  await new Promise((written) => setTimeout(written));
  storage.forgetMemory();
  const now = jest.getRealSystemTime() + daysLater * 86_400_000;
  jest.useFakeTimers({ now, advanceTimers: true, doNotFake: ['nextTick', 'setTimeout'] });
  const round = new PopupRound(offer);
  await round.prepare();
  return round;
}
const windowIds = ({ windows }: PopupRound) => windows.map(({ id }) => id);

test('what was acknowledged stays away for good, a closed board for the day, and the rest comes back', async () => {
  const first = await greeting();
  expect(windowIds(first)).toEqual([1, 2, '3']);
  for (const window of first.windows) await (window.id === 2 ? first.closeWindow(window) : first.acknowledge(window));
  first.closeBoard();
  expect(first.hasMore).toBe(false);

  expect((await greeting()).pages).toEqual([]);
  const unlocked = await greeting(0, advertisement([11], 1));
  expect(unlocked.pages).toHaveLength(1);
  unlocked.boardShows();
  expect((await greeting()).pages).toHaveLength(3);
  expect(windowIds(await greeting(400))).toEqual([2, '3']);
});

test('the board counts the unread pages beside the one on screen, and leads to them', async () => {
  const board = await greeting();
  const shown = (round: PopupRound) => [round.currentPage, round.unreadCount];
  board.boardShows();
  board.turn(-1);
  expect(shown(board)).toEqual([0, 2]);
  board.showUnread();
  board.turn(1);
  board.turn(1);
  expect(shown(board)).toEqual([2, 0]);

  const later = await greeting(0, advertisement([11, 12, 14, 13]));
  expect(shown(later)).toEqual([0, 1]);
  later.showUnread();
  expect(shown(later)).toEqual([2, 0]);
});

test('popups wait for the splash, the queue, a login’s popup and the home tab, and leave the queue with it', async () => {
  const offer = advertisement();
  const home = (isInSight: boolean) => (
    <InSight value={isInSight}>
      <PopupNoticeHost advertisement={offer} />
    </InSight>
  );
  const shows = () => Boolean(dialogStack.inSlot('homePopup'));
  const notice = popupQueue.createModalId();
  render(home(true));
  await waitFor(() => expect(popupQueue.modalQueue).toHaveLength(2));

  const steps: [step: () => unknown, shows: boolean][] = [
    [() => popupQueue.setShowTime(true), false],
    [() => popupQueue.shiftModal(notice), true],
    [() => popupQueue.setShowTime(false), false],
    [() => popupQueue.setShowTime(true), true],
    [() => openDialog({ slot: 'popup', otherwise: 0, render: () => null }), false],
    [() => closeDialog('popup'), true],
    [() => screen.rerender(home(false)), false],
    [() => screen.rerender(home(true)), true],
    [() => screen.unmount(), false],
  ];
  const seen = [];
  for (const [step] of steps) {
    await act(async () => void step());
    seen.push(shows());
  }
  expect(seen).toEqual(steps.map(([, expected]) => expected));
  expect(popupQueue.modalQueue).toEqual([]);
});

test('a reply that lacks one of its lists shows nothing', async () => {
  const sandbox = await startServer({ popups: true });
  for (const data of [null, { popup: [text(1)], appLock: [] }, { ...advertisement(), popup: 'x' }]) {
    sandbox.control.fault({ path: 'api/Advertising/advertisement', data });
    expect(await fetchAdvertisement()).toBeUndefined();
  }
  expect((await fetchAdvertisement())?.popup).toHaveLength(2);
  await sandbox.close();
});
