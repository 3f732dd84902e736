/*
 * Tests saving bets as favourite plays, editing them and putting them back on the slip, against a
 * sandbox server. Each test picks options in the flat lottery, adds them to the slip and stars the
 * orders; the store of saved plays then sends edits to the server and keeps its own list in step.
 * Requests can be made to fail, lose their answer or wait. The server lives for the whole run, so
 * plays saved by one test are still there in the next unless they are removed.
 */
import { waitFor } from '@testing-library/react-native';
import { forgetReplies } from '@/app/net/httpClient';
import { lottery } from '@/lottery/engine/openLottery';
import { toastHolder } from '@/ui/dialogs/toast';
import type { Sandbox } from '../../sandbox/sandbox';
import { startServer } from '../support/server';
import { signIn } from '../support/signIn';

const EDIT = 'api_digital/Keep/editKeepPlayList';
const markSix = { id: 71, categoryId: 8 };

let sandbox: Sandbox;
let close: () => void;

/**
 * The bodies of the edits sent since the last control.reset(), in order. Type 1 saves a play, 2
 * changes it and 3 removes it.
 */
const changes = () => sandbox.control.requests({ path: EDIT }).map(({ body }) => body);
const saved = () => lottery.flat.savedPlays;
const editor = () => lottery.flat.savedPlaysEditor;

/** Puts a bet on these options on the slip. */
function pick(type: string, group: string, labels: string[]) {
  const { flat, betting } = lottery;
  const found = flat.types.find(({ label }) => label === type);
  if (found) flat.changeLayout(found);
  // The group is looked up by label in the layouts at this moment, so the type has to be changed
  // first.
  flat.changeGroup(flat.layouts.findIndex(({ label }) => label === group));
  // Some groups nest their options in rows. Rows are opened up, and an option without inner
  // options stands for itself.
  const options = flat.picks.layout?.method.flatMap((option) => option.method ?? [option]) ?? [];
  flat.picks.select(options.filter(({ label }) => labels.includes(label)));
  betting.add();
}

beforeAll(async () => {
  sandbox = await startServer({ lottery: { period: 3600 } });
  await signIn(sandbox);
});
beforeEach(async () => {
  sandbox.control.reset();
  close = lottery.open('flat');
  await lottery.flat.load(markSix);
  // The play ids can still be missing when load() resolves, so a test starts only once there is at
  // least one.
  await waitFor(() => expect(Object.keys(saved().playIdMapping).length).toBeGreaterThan(0));
});
afterEach(() => close());
afterAll(() => {
  toastHolder.end();
  return sandbox.close();
});

test('the star saves an order or removes it again, wherever the order stands by then', async () => {
  pick('特码', '特码', ['07']);
  const [order] = lottery.betting.list;
  if (!order) throw new Error('no order');
  // Neither press is awaited before the next one. Together they must send a single edit, as the
  // check on changes() shows.
  const presses = [saved().onPressStar(order), saved().onPressStar(order)];
  pick('连码', '二全中', ['01', '02']);
  await Promise.all(presses);
  expect(changes()).toMatchObject([{ type: 1, data: [{ playId: order.playId, amount: 2 }] }]);
  // The newest bet stands first on the slip, so the starred order has moved to second place.
  expect(lottery.betting.list.map((each) => saved().isSaved(each))).toEqual([false, true]);
  expect(toastHolder.toast?.text).toBe('收藏成功');

  // A new visit sees the change, and so does the next one.
  await saved().getCollections(markSix.id);
  expect(saved().collections).toMatchObject([{ fullPlayName: '特码特码07' }]);
  await saved().onPressStar(order);
  await saved().getCollections(markSix.id);
  expect(saved().collections).toEqual([]);
  expect(order.collectionId).toBeUndefined();
});

test('a play is saved although the reply is empty', async () => {
  pick('特码', '特码', ['09']);
  const [order] = lottery.betting.list;
  if (!order) throw new Error('no order');
  // The edit is carried out, but its reply carries no data. The play must still count as saved,
  // and the next press must be able to remove it.
  sandbox.control.fault({ path: EDIT, booked: true, data: null });
  await saved().onPressStar(order);
  expect([toastHolder.toast?.text, saved().isSaved(order)]).toEqual(['收藏成功', true]);
  await saved().onPressStar(order);
  expect(saved().collections).toEqual([]);
});

test('where the answer to a star was lost, the list decides what has become of it', async () => {
  const said = () => toastHolder.toast?.text;
  pick('特码', '特码', ['10']);
  const [order] = lottery.betting.list;
  if (!order) throw new Error('no order');
  const isSaved = async () => {
    await saved().onPressStar(order);
    return [said(), saved().isSaved(order), saved().collections.length];
  };
  // With drop alone the edit is not carried out and the answer is lost; with booked as well it is
  // carried out. The client sees the same loss both times, so only the reloaded list can tell them
  // apart.
  sandbox.control.fault({ path: EDIT, drop: true });
  expect(await isSaved()).toEqual(['收藏失败', false, 0]);
  sandbox.control.fault({ path: EDIT, drop: true, booked: true });
  expect(await isSaved()).toEqual(['收藏成功', true, 1]);
  sandbox.control.fault({ path: EDIT, drop: true });
  expect(await isSaved()).toEqual(['移除收藏失败', true, 1]);
  sandbox.control.fault({ path: EDIT, drop: true, booked: true });
  expect(await isSaved()).toEqual(['已移除收藏', false, 0]);

  sandbox.control.fault({ path: EDIT, drop: true, booked: true });
  // Here the list fails too, so nothing can decide the outcome. The message says so, and the play
  // stays as it was before the press: not saved.
  sandbox.control.fault({ path: 'api_digital/Keep/getKeepPlayList', errorcode: 100009 });
  expect(await isSaved()).toEqual(['网络异常，结果未知，请先查看收藏方案', false, 0]);
  // The last edit was booked, so the reloaded list holds the play. It is removed here because the
  // next test takes its plays from the head of the list.
  await saved().getCollections(markSix.id);
  await saved().save(3, saved().collections);
});

test('changes are saved together; what failed is still there for the next attempt', async () => {
  pick('特码', '特码', ['01', '02']);
  pick('连码', '二全中', ['03', '04']);
  for (const order of lottery.betting.list) await saved().onPressStar(order);
  const [pair, first, second] = saved().collections;
  if (!pair || !first || !second) throw new Error('not saved');

  editor().onToggleIsEditingCollections();
  // A stake of 0 does not take hold: this play still has its 2 at the end.
  editor().editPlay({ ...first, amount: 0 });
  editor().updateEditingLayout(pair);
  const { picks } = editor();
  // Opening a saved play for editing fills the picks with its own numbers and limits them to as
  // many as it has, here two.
  expect(picks).toMatchObject({ limit: 2, counted: { combines: [[{ label: '03' }, { label: '04' }]] } });
  // Places 10 and 11 are the numbers 11 and 12. They take the place of 03 and 04, which gives the
  // content '11,12' below.
  picks.select(picks.layout?.method.slice(10, 12) ?? []);
  editor().saveEditCollection();
  saved().onCheckPlay(second, true);
  editor().onDeletePlays();
  expect(editor().sections.map(({ title }) => title)).toEqual(['连码', '特码']);

  sandbox.control.reset();
  // This fault has no settings and lets the changed numbers through. The second one makes the
  // removal fail.
  sandbox.control.fault({ path: EDIT });
  sandbox.control.fault({ path: EDIT, errorcode: 500 });
  await editor().onSaveCollectionChanges();
  expect(toastHolder.toast?.text).toBe('储存失败');
  expect(editor()).toMatchObject({ isEditingCollections: true, hasChanges: true });
  await editor().onSaveCollectionChanges();
  expect(toastHolder.toast?.text).toBe('储存成功');
  // The change was saved at the first attempt, so only the failed removal is sent again: 2 and 3,
  // then 3.
  expect(changes().map(({ type }) => type)).toEqual([2, 3, 3]);
  expect(editor().isEditingCollections).toBe(false);

  const kept = [
    { id: pair.id, content: '11,12', amount: 2 },
    { id: first.id, amount: 2 },
  ];
  expect(saved().collections).toMatchObject(kept);
  // The list from the server must match the one the client kept up by itself.
  await saved().getCollections(markSix.id);
  expect(saved().collections).toMatchObject(kept);
});

test('a stake that is changed while another one is being saved is still to be saved', async () => {
  pick('特码', '特码', ['11', '12']);
  for (const order of lottery.betting.list) await saved().onPressStar(order);
  // Plays of the test before are still saved, so the two new ones are taken from the end of the
  // list.
  const [second, first] = [...saved().collections].reverse();
  if (!first || !second) throw new Error('not saved');
  editor().onToggleIsEditingCollections();
  editor().editPlay({ ...first, amount: 3 });
  const saving = editor().onSaveCollectionChanges();
  // This stake changes after the save has begun, so that save must neither include it nor end the
  // editing.
  editor().editPlay({ ...second, amount: 4 });
  await saving;
  expect(editor()).toMatchObject({ isEditingCollections: true, hasChanges: true });
  await editor().onSaveCollectionChanges();
  expect(editor().isEditingCollections).toBe(false);
  expect(saved().collections.slice(-2)).toMatchObject([{ amount: 3 }, { amount: 4 }]);
});

test('checked plays go to the slip as if they had been picked anew, and are booked', async () => {
  const { betting } = lottery;
  // Without labels this only opens the group and adds no bet. Its options are nested in rows, and
  // the loop below takes the second option of the first and the fourth row.
  pick('正码过关', '正码过关', []);
  const rows = lottery.flat.picks.layout?.method ?? [];
  for (const place of [0, 3]) {
    const choice = rows[place]?.method?.[1];
    if (choice) lottery.flat.picks.toggleSelected(choice);
  }
  betting.add();
  pick('合肖', '合肖', ['鼠', '马']);
  pick('连肖连尾', '二连尾', ['1尾', '5尾']);
  const picked = betting.list.slice();
  for (const order of picked) await saved().onPressStar(order);
  betting.clear();

  const plays = saved().collections.slice(-3);
  // The plays are checked from last to first, yet the slip must come out in the order it had
  // before.
  for (const play of [...plays].reverse()) saved().onCheckPlay(play, true);
  // Three plays at the default stake of 2 make 6.0.
  expect(saved().totalAmount).toBe('6.0');
  saved().addToBetting();
  expect(betting.list).toEqual(picked);
  expect(await betting.submit()).toBe('sent');
});

test('a list that comes late keeps a play that was starred meanwhile', async () => {
  const LIST = 'api_digital/Keep/getKeepPlayList';
  await saved().getCollections(markSix.id);
  // A kept reply could answer the next call without a request, and then there would be nothing to
  // hold.
  await forgetReplies('GETCOLLECTIONS');
  sandbox.control.reset();
  const held = sandbox.control.hold({ path: LIST });
  const late = saved().getCollections(markSix.id);
  // The list request has reached the server before the star is pressed, but its answer is released
  // only after the star is saved.
  await held.arrived;
  pick('特码', '特码', ['44']);
  const [order] = lottery.betting.list;
  if (!order) throw new Error('no order');
  await saved().onPressStar(order);
  held.answer();
  await late;
  expect(saved().isSaved(order)).toBe(true);
});

// toMatchObject tells '2' from 2, so these rows pin the type as well: strings for the first group,
// numbers for the other two.
test.each([
  ['特码', '特码', ['07'], { totalPrice: '2', amount: '2' }],
  ['合肖', '合肖', ['鼠', '牛'], { methodName: 'hexiao', totalPrice: 2, amount: 2 }],
  ['正码过关', '正码过关', ['单'], { methodName: 'zhengmaguoguan', totalPrice: 2, amount: 2 }],
])('the sums of %s are written as the server expects them', (type, group, labels, order) => {
  pick(type, group, labels);
  expect(lottery.betting.list).toMatchObject([order]);
});
