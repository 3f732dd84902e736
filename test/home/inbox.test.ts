import { waitFor } from '@testing-library/react-native';
import { auth } from '@/app/session/auth';
import { authHolder } from '@/app/session/authHolder';
import { inbox } from '@/home/inbox/inboxStore';
import { siteMessage } from '@/home/inbox/siteMessage';
import type { Account } from '../../sandbox/accounts';
import { inboxOf, sendMessage } from '../../sandbox/home/inbox';
import type { Sandbox } from '../../sandbox/sandbox';
import { startServer } from '../support/server';
import { signIn } from '../support/signIn';

const LIST = 'api/Message/getMessageList';
const DELETE = 'api/Message/deleteMessageInfo';

let sandbox: Sandbox;
let player: Account;
beforeEach(async () => {
  sandbox = await startServer();
  player = sandbox.accounts.get('talvix01') as Account;
  await signIn(sandbox);
  await inbox.load();
});
afterEach(() => sandbox.close());

const ids = (messages: { messageId: number | string }[] = inbox.messages) => messages.map(({ messageId }) => messageId);
const idAt = (place: number) => ids()[place] as number;
const dots = () => inbox.messages.filter(({ isRead }) => isRead === 'no').length;
const sent = (path: string) => sandbox.control.requests({ path });

test('dots and count agree after reading twice and deleting, also when a slow refresh crosses them', async () => {
  const { user } = auth;
  const held = sandbox.control.hold({ path: LIST });
  const refreshed = inbox.refresh();
  await held.arrived;
  inbox.markAsRead(idAt(0));
  inbox.markAsRead(idAt(0));
  inbox.markAsRead(idAt(5));
  held.answer();
  await Promise.all([inbox.remove(idAt(1)), inbox.remove(idAt(1)), inbox.remove(idAt(6)), refreshed]);

  await waitFor(() => expect([dots(), user.messageNotReadNum, player.profile.messageNotReadNum]).toEqual([1, 1, 1]));
  expect(auth.user).toBe(user);
  expect([sent('api/Message/getMessageInfo').length, sent(DELETE).length]).toEqual([1, 2]);
});

test('paging misses no message and repeats none, whatever is deleted or comes meanwhile', async () => {
  await inbox.loadmore();
  await inbox.remove(idAt(3));
  sendMessage(player, '新', '', Date.now());
  await inbox.loadmore();
  expect(ids()).toEqual(ids(inboxOf(player).slice(1)));
  expect(inbox.list.isComplete).toBe(true);

  await inbox.refresh();
  await Promise.all([inbox.remove(idAt(4)), inbox.loadmore()]);
  while (!inbox.list.isComplete) await inbox.loadmore();
  expect(ids()).toEqual(ids(inboxOf(player)));
  await waitFor(() => expect(auth.user.messageNotReadNum).toBe(4));
});

test('a refused deletion keeps the message, one without an answer is looked up, and nothing stays for the next user', async () => {
  const id = idAt(0);
  sandbox.control.fault({ path: DELETE, errorcode: 5000 });
  await inbox.remove(id);
  expect([idAt(0), auth.user.messageNotReadNum]).toEqual([id, 3]);
  sandbox.control.fault({ path: DELETE, status: 502, booked: true });
  await inbox.remove(id);
  await waitFor(() => expect([inbox.find(id), auth.user.messageNotReadNum]).toEqual([undefined, 2]));
  authHolder.end();
  expect(inbox.messages).toEqual([]);
});

test('a message’s parts and times are read in every form that servers send', () => {
  const noon = Date.UTC(2026, 0, 2, 4);
  for (const createTime of ['2026-01-02 12:00:00', '2026-01-02T12:00:00', '2026-01-02T04:00:00Z', noon, `${noon}`]) {
    expect(siteMessage({ messageId: 1, createTime }).createdAt).toBe(noon);
  }
  expect(
    ['问!@#答!@#60!@#余', '问!@#答', undefined].map((content) => siteMessage({ messageId: 1, content })),
  ).toMatchObject([
    { isReply: true, userReport: '问', ownerResponse: '答', repliedAt: 60_000 },
    { isReply: true, repliedAt: undefined },
    { isReply: false, userReport: '', createdAt: undefined },
  ]);
});
