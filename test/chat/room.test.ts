/*
 * Plays a chat room against a sandbox hall with a scripted socket and checks what the message
 * store, the toasts and the commands sent come to. A test opens or enters a room through `world`,
 * lets members speak or the line break, and then waits for the list. The list reads newest first,
 * and an own text whose event hasn't come back ends in a question mark. Tests about waiting take
 * hold of the timers before they open the room and then run them by hand, so no real seconds pass.
 */
import { waitFor } from '@testing-library/react-native';
import { Vibration } from 'react-native';
import { auth } from '@/app/session/auth';
import { interactiveMsg as store } from '@/chat/interactiveMsgStore';
import { buildSettings } from '@/platform/buildSettings';
import type { Member } from '../../sandbox/chat/halls';
import { signIn } from '../support/signIn';
import { API, HOST, holdTimers, setUpHall, texts, toast } from './hall';

const world = setUpHall();
/**
 * Tests name a held timer by its delay, so this and GIVE_UP have to equal the delays the room
 * really arms.
 */
const RECONNECT = 8000;
const GIVE_UP = 10_000;
const UNREADABLE = '接收资料异常，请联络客服';

/**
 * Compares the whole list, so a surplus or a doubled message fails as surely as a missing one. It
 * retries because events arrive asynchronously.
 */
const shows = (...expected: string[]) => waitFor(() => expect(texts()).toEqual(expected));
/**
 * Both ends count: numbered(26, 46) gives 21 texts. They run oldest first, as they are said, so
 * expectations about the list reverse them.
 */
const numbered = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, n) => `m${from + n}`);
/**
 * `more` is spread last, so it can add an mId or a group and could also replace the sender.
 */
const event = (type: number, data: unknown, more = {}) => ({ type, data, userName: 'other01', ...more });

test('commands carry their members in order; a text takes the place of its own copy', async () => {
  const room = await world.enter();
  room.sendText('你好 @all');
  world.say('between');
  // Read without waiting: the copy is there at once, while 'between' hasn't arrived yet.
  // Afterwards 'between' stands above, because the finished text keeps the place of its copy.
  expect(texts()).toEqual(['你好 @all?']);
  await shows('between', '你好 @all');
  room.sendText('喂', ['host01']);
  await shows('喂', 'between', '你好 @all');
  room.sendImage('/uploads/1.png');
  await shows('image', '喂', 'between', '你好 @all');

  const text = 'act mId group userName nickname userPic subscribeName message';
  expect(world.socket.commands.map((command) => `${command.act}: ${Object.keys(command).join(' ')}`)).toEqual([
    '101: act siteName user mId hallId',
    '112: mId act userName subscribeName lastMid',
    `102: ${text} vipLevel`,
    `103: ${text} atUserList vipLevel`,
    '109: act mId group subscribeName url userName hallId',
  ]);
  expect(world.sent('102')[0]?.mId).toMatch(/^app-talvix01-\d{13}$/);
});

test('an administrator who writes @all speaks to everybody, whomever he has picked', async () => {
  await signIn(world.sandbox, HOST);
  (await world.enter()).sendText('@all 注意', ['talvix01']);
  await shows('@all 注意');
  // One command in all, and without the picked name. expect.anything() doesn't match undefined, so
  // a member that is present but undefined would pass too.
  expect(world.sent('111')).toEqual([expect.not.objectContaining({ atUserList: expect.anything() })]);
});

test('what has not gone out is not in the list, and what was refused stays a copy', async () => {
  const timers = holdTimers(RECONNECT);
  const room = world.open();
  // The array is filled from left to right, so the toast is read after the failed sending that
  // caused it.
  expect([room.sendText('early'), toast()]).toEqual([false, '发送消息失败']);
  await world.asked(1);
  world.socket.refuseNext('发言太快');
  room.sendText('refused');
  await waitFor(() => expect(toast()).toBe('发言太快'));

  world.socket.drop();
  await timers.armed(RECONNECT);
  // The reconnect timer is armed but held, so the room stays offline for both sendings.
  expect([room.sendText('offline'), toast()]).toEqual([false, '连接错误请稍后再试']);
  room.sendImage('/uploads/1.png');
  // The refused text reached the socket and keeps its unconfirmed copy. 'early', 'offline' and the
  // picture left no row.
  expect(texts()).toEqual(['refused?']);

  room.close();
  expect(timers.isArmed(RECONNECT)).toBe(false);
});

test('a message under the id of another one wipes nothing, live or from the past', async () => {
  const room = await world.enter();
  const { hall } = world;
  // Two senders with the same member record and different names, so that the name is what tells
  // them apart.
  const [host, member] = ['host01', 'member05'].map(
    (userName) => ({ ...hall.members.get('owner01'), userName }) as Member,
  );
  room.sendText('mine');
  await shows('mine');
  const [{ mId } = { mId: '' }] = store.messages;
  // 'w' is used by two senders, and the id of 'mine' by somebody else. All four texts must stand,
  // so an id alone doesn't decide that two messages are the same.
  hall.tell(1, { message: 'warning' }, { from: host, more: { mId: 'w' } });
  hall.tell(1, { message: 'forged' }, { from: member, more: { mId: 'w' } });
  hall.tell(1, { message: 'forged too' }, { from: member, more: { mId } });
  const all = ['forged too', 'forged', 'warning', 'mine'];
  await shows(...all);

  // Entering again builds the list from a batch instead of live events, which puts the same ids
  // through the other path.
  room.close();
  await world.enter();
  await shows(...all);
});

test('a past without a message is passed over, up to a point', async () => {
  const timers = holdTimers(RECONNECT);
  const noise = (entries: number) => {
    for (let n = 0; n < entries; n += 1) world.hall.tell(10, { action: { name: 'chat', status: '1' } });
  };
  world.say(...numbered(1, 25));
  noise(200);
  world.say(...numbered(26, 46));
  // An empty id asks for the newest batch, twenty entries here: m27 to m46. That leaves m26 as the
  // youngest message.
  for (const { mId } of world.hall.batchFor('talvix01', '')) world.hall.delete(mId);
  const room = world.open();
  // Twenty deletions lie above m26, and ten batches without a message below.
  await shows('m26');
  room.loadOlder();
  await waitFor(() => expect(room.history.state).toBe('paused'));
  expect(texts()).toEqual(['m26']);
  // A paused walk goes on when asked again. The 21 rows are m26 and one batch of twenty, m6 to
  // m25.
  room.loadOlder();
  await waitFor(() => expect(texts()).toHaveLength(21));

  // What was said while the line was down isn't lost, and the way to the old ones stays open.
  world.socket.drop();
  await timers.armed(RECONNECT);
  world.say('missed');
  // 25 entries are more than a batch of twenty, so the newest batch after the reconnect holds no
  // message and 'missed' lies behind it.
  noise(25);
  await timers.run(RECONNECT);
  // The 21 rows from before the break are gone: nothing shows that the new batch joins on to them.
  // Paging from 'missed' finds m26 again.
  await shows('missed');
  room.loadOlder();
  await shows('missed', 'm26');
});

test('a line that breaks on the way through a past without a message leaves the old ones within reach', async () => {
  const timers = holdTimers(RECONNECT);
  world.say('old');
  // 220 entries are eleven batches of twenty, one more than a walk takes before it pauses.
  for (let n = 0; n < 220; n += 1) world.hall.tell(10, { action: { name: 'chat', status: '1' } });
  world.say('new');
  const room = await world.enter();
  const further = async (state: 'paused' | 'idle') => {
    room.loadOlder();
    await waitFor(() => expect(room.history.state).toBe(state));
  };
  await further('paused');
  world.socket.drop();
  await timers.run(RECONNECT);
  // One batch was asked for on entering, ten on the walk that paused, and one by the new
  // connection.
  await world.asked(12);
  await waitFor(() => expect(room.history.state).toBe('idle'));
  // The walk starts over at 'new' and pauses after the same ten batches. Had it gone on from where
  // it stood, it would have reached 'old' at once.
  await further('paused');
  await further('idle');
  await shows('new', 'old');
});

test('a late batch that was asked for again hides nothing behind it', async () => {
  const timers = holdTimers(GIVE_UP);
  world.say('old');
  // Twenty entries fill the newest batch, so 'old' shows only if the room goes on to the one
  // behind it.
  for (let n = 0; n < 20; n += 1) world.hall.tell(10, { action: { name: 'chat', status: '1' } });
  const late = world.socket.holdNextBatch();
  const room = world.open();
  await world.asked(1);
  await timers.run(GIVE_UP);
  const again = world.socket.holdNextBatch();
  // The first request was given up, so this asks for the same entries again, and both answers are
  // then let go one after the other.
  room.loadOlder();
  await world.asked(2);
  late();
  again();
  await shows('old');
});

test('after a lost connection every message stands once and in its place', async () => {
  const timers = holdTimers(RECONNECT);
  world.say(...numbered(1, 25));
  const room = await world.enter();
  room.loadOlder();
  await shows(...numbered(1, 25).reverse());

  // His text reaches the hall, but its event doesn't reach him.
  for (const listener of world.hall.listeners) listener.hear = () => undefined;
  room.sendText('mine');
  // Waits until the text has left, since a drop before that would test an unsent message instead.
  await waitFor(() => expect(world.sent('102')).toHaveLength(1));
  world.socket.drop();
  await timers.armed(RECONNECT);
  world.say('missed');
  // The last in the store is the oldest, m1. It is deleted while the line is down, which is why
  // the list below begins at m2.
  world.hall.delete(store.messages.at(-1)?.mId);

  const release = world.socket.holdNextBatch();
  await timers.run(RECONNECT);
  await world.asked(3);
  // Arrives before the held batch, so the batch has to be sorted in beneath a message that is
  // already shown.
  world.say('live');
  await waitFor(() => expect(texts()[0]).toBe('live'));
  release();
  await shows('live', 'missed', 'mine', ...numbered(2, 25).reverse());
  // 'live', 'missed' and 'mine' with the 24 from m2 to m25 make 27, and a repeated id would lower
  // the number.
  expect(new Set(store.messages.map(({ _id }) => _id)).size).toBe(27);
});

test('where a gap may lie below the newest batch, the old messages go and are paged to again', async () => {
  const timers = holdTimers(RECONNECT);
  world.say(...numbered(1, 3));
  const room = await world.enter();

  // The second connection brings one message and no batch: what the third one reaches of it proves nothing.
  world.socket.drop();
  await timers.armed(RECONNECT);
  world.say(...numbered(4, 29));
  world.socket.holdNextBatch();
  await timers.run(RECONNECT);
  await world.asked(2);
  world.say('m30');
  await shows('m30', 'm3', 'm2', 'm1');
  world.socket.drop();
  await timers.run(RECONNECT);
  // The batch is m11 to m30. It meets the known m30, yet m4 to m10 are still unknown, so keeping
  // m1 to m3 would hide the gap.
  await shows(...numbered(11, 30).reverse());

  room.loadOlder();
  await shows(...numbered(1, 30).reverse());
});

test('a batch is asked for once, again when it never came, and never beyond the limit', async () => {
  const timers = holdTimers(GIVE_UP);
  world.say(...numbered(1, 70));
  const room = await world.enter({ messageLimit: 50 });
  world.socket.holdNextBatch();
  room.loadOlder();
  room.loadOlder();
  // The first request came with entering, so the two calls above count as one.
  await world.asked(2);
  await timers.run(GIVE_UP);

  // The 20 rows from entering grow to 40, m31 to m70. Of the next batch ten fit under the limit of
  // 50, which ends at m21.
  for (const oldest of [31, 21]) {
    room.loadOlder();
    await shows(...numbered(oldest, 70).reverse());
  }
  room.loadOlder();
  expect(room.history.state).toBe('idle');
  // At the limit a new message pushes out the oldest: m71 comes in and m21 goes.
  world.say('m71');
  await shows(...numbered(22, 71).reverse());
});

test('history only builds messages, and an entry that cannot be read is left out alone', async () => {
  const vibrate = jest.spyOn(Vibration, 'vibrate').mockClear();
  world.socket.holdNextBatch();
  world.open({ loginNotice: 1 });
  await world.asked(1);
  await waitFor(() => expect(store.welcomeList).toEqual(['欢迎 t***1 加入房间']));
  // Newest first, as a batch comes, so the removal of 'gone' is read before the message it
  // removes. The rights, the mention and the bot's welcome are old news that must not act again.
  const historyMessage = [
    event(15, { mId: 'gone' }),
    event(10, { action: { name: 'login', status: '0' } }),
    event(10, { action: { name: 'chat', status: '0' } }),
    event(2, { message: 'other01 加入房间' }, { group: 'bot' }),
    event(3, { message: 'mention' }, { mId: 'a' }),
    event(1, null),
    null,
    event(1, { message: 'deleted' }, { mId: 'gone' }),
    event(1, { message: 'oldest' }, { mId: 'b' }),
  ];
  world.socket.sendAll({ type: 12, historyMessage });
  await shows('mention', 'oldest');
  expect(store).toMatchObject({ atUList: [], welcomeList: ['欢迎 t***1 加入房间'], rights: { login: 1, chat: 1 } });
  expect([...store.bots]).toEqual(['other01']);
  expect(vibrate).not.toHaveBeenCalled();

  // Nobody has asked for this one.
  world.socket.sendAll({ type: 12, historyMessage: [event(1, { message: 'unasked' }, { mId: 'c' })] });
  // Sent after the unasked batch, so once 'live' shows, that batch has been handled and 'unasked'
  // was left out.
  world.socket.sendAll(event(11, { message: 'live' }, { mId: 'd' }));
  await shows('live', 'mention', 'oldest');
  expect(store.atUList).toMatchObject([{ from: 'o***1' }]);
  expect(vibrate).toHaveBeenCalledWith(50);
});

// A row holds the name for the title, the frame sent and the toast expected, where undefined means
// that nothing is said.
test.each([
  ['no JSON', '{', UNREADABLE],
  ['no record', '[]', UNREADABLE],
  ['a text without data', event(1, null), UNREADABLE],
  ['a text without a sender', { type: 1, data: { message: 'x' } }, '信息有误，信息代碼 [1]'],
  ['a text whose data is text', event(1, 'x'), undefined],
  ['a picture without an address', event(8, { url: 5 }), undefined],
  ['an unknown type', event(9, {}), undefined],
])('the room goes on after %s', async (_what, frame, said) => {
  await world.enter();
  world.socket.sendAll(frame);
  world.say('after');
  await shows('after');
  // 'after' came behind the bad frame, so by now any toast about that frame has been shown.
  expect(toast()).toBe(said);
});

test('a removal ends the connection for good', async () => {
  const timers = holdTimers(RECONNECT);
  await world.enter();
  // Losing the right to chat leaves the connection up; the login status that follows is what ends
  // it.
  world.socket.sendAll(event(10, { action: { name: 'chat', status: '0' } }));
  world.socket.sendAll(event(10, { action: { name: 'login', status: 'no' } }));
  await waitFor(() => expect(world.socket.connections).toBe(0));
  expect(store.rights).toMatchObject({ chat: 0, share: 1 });
  expect(world.onRemoved).toHaveBeenCalledTimes(1);
  expect(timers.isArmed(RECONNECT)).toBe(false);
});

test('a muting or a removal while the line was down is learned when it returns', async () => {
  const timers = holdTimers(RECONNECT);
  const room = await world.enter();
  world.socket.drop();
  // Changed while nobody is connected, so the room can't hear of it as an event and has to learn
  // it on joining.
  world.hall.allMute = 1;
  await timers.run(RECONNECT);
  await waitFor(() => expect(store.rights.allMute).toBe(1));

  world.socket.drop();
  world.hall.members.delete('talvix01');
  await timers.run(RECONNECT);
  await waitFor(() => expect(room).toMatchObject({ isJoined: false, joinRefusal: '您不在该大厅' }));
});

test('the connection ends with the session, and the next user joins under his own name and role', async () => {
  world.say('old');
  await world.enter();
  auth.sessionLost();
  expect(texts()).toEqual([]);
  await waitFor(() => expect(world.socket.connections).toBe(0));

  // Set before signing in, so that the new user's request for his role meets it. The room isn't
  // opened again by hand: signing in is enough to make it join.
  world.sandbox.control.fault({ path: `${API}/hallRole`, errorcode: 108014 });
  await signIn(world.sandbox, HOST);
  await shows('old');
  // Without a role he isn't let in, and asks for it again.
  expect(world.sent('101').map(({ user }) => user)).toEqual(
    ['talvix01', 'host01', 'host01'].map((userName) => ({ userName })),
  );
  expect(store.isAdmin).toBe(true);
});

test('a socket that cannot be made is tried again', async () => {
  const timers = holdTimers(RECONNECT);
  const { chatServer } = buildSettings;
  buildSettings.chatServer = 'no address';
  world.open();
  await timers.armed(RECONNECT);
  // Put back before the timer runs. The retry must read the setting afresh, as an address kept
  // from the first try would fail again.
  buildSettings.chatServer = chatServer;
  await timers.run(RECONNECT);
  await world.asked(1);
});

test('nothing of one hall shows in the next, though it comes late', async () => {
  const room = await world.enter({ loginNotice: 1 });
  // Fills the store first, since lists that were empty all along would prove nothing at the end.
  await Promise.all([store.getHallNoticeList(1), store.getHallUserCount(1)]);
  store.setAtMsgList({ id: '1', from: 'x' });
  world.sandbox.control.fault({ path: `${API}/noticeList`, delay: 50 });
  // Left pending on purpose: its answer comes 50 ms later, when the first room is closed and the
  // next hall is open.
  const late = store.getHallNoticeList(1, true);
  room.close();

  world.open({ id: 2 });
  await late;
  const { announceList, atUList, welcomeList, memberNum } = store;
  expect([announceList, atUList, welcomeList, memberNum]).toEqual([[], [], [], {}]);
});
