import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { StoresProvider } from '@/app/lib/stores';
import { rootStores } from '@/app/root/stores';
import { HallAnnounceScreen } from '@/chat/admin/HallAnnounceScreen';
import type { HallMember } from '@/chat/admin/hallMembers';
import { interactiveMsg as store } from '@/chat/interactiveMsgStore';
import { signIn } from '../support/signIn';
import { API, HOST, setUpHall, toast } from './hall';

const world = setUpHall();
const refuse = (name: string) => world.sandbox.control.fault({ path: `${API}/${name}`, errorcode: 100009 });

beforeEach(async () => {
  await signIn(world.sandbox, HOST);
  await store.initLoad(1);
});

test('the editor begins with what the server has, keeps the edits of a refused save, and shortens a long entry', async () => {
  await store.getHallNoticeList(1);
  world.hall.settings.notices = ['长'.repeat(60), '二'];
  render(
    <StoresProvider value={rootStores}>
      <HallAnnounceScreen />
    </StoresProvider>,
  );
  // Replies change the screen whenever they like.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  await screen.findByText('60/50');
  for (const text of ['长'.repeat(59), '长'.repeat(60)]) fireEvent.changeText(screen.getByLabelText('公告1'), text);
  for (const text of ['两 个 ', '多'.repeat(51)]) fireEvent.changeText(screen.getByLabelText('公告2'), text);

  refuse('editNotice');
  fireEvent.press(screen.getByLabelText('完成'));
  await waitFor(() => expect(toast()).toBe('修改公告失敗'));
  expect(store.announceList[1]).toBe('二');
  await waitFor(() => {
    fireEvent.press(screen.getByLabelText('完成'));
    expect(toast()).toBe('修改公告成功');
  });
  const saved = ['长'.repeat(59), '两 个 '];
  expect([world.hall.settings.notices, store.announceList]).toEqual([saved, saved]);
  expect(await store.getHallNoticeList(1)).toEqual({ ok: true, data: saved });
});

test('the hall is muted only when the server has said yes', async () => {
  refuse('editMute');
  await store.editMute({ status: 1, hallId: 1 });
  expect(store.rights.allMute).toBe(0);
  await store.editMute({ status: 1, hallId: 1 });
  expect(store.rights.allMute).toBe(1);
});

test('matches follow from the members loaded; a right changes once, and only when accepted', async () => {
  const members = store.hallMembers;
  await members.getHallUsers(1);
  expect([members.itemCount, members.sections.length]).toEqual([46, 4]);
  members.search('MEMBER0');
  expect([members.itemCount, members.sections.map(({ key }) => key)]).toEqual([2, ['special']]);
  await members.list.loadMore();
  await members.list.loadMore();
  expect([members.itemCount, members.list.isComplete]).toEqual([9, true]);

  const first = () => members.sections[0]?.data[0] as HallMember;
  refuse('editUserRole');
  expect(await members.changeRight(first(), 'chat')).toMatchObject({ ok: false });
  expect(first().chat).toBe(1);
  await Promise.all([members.changeRight(first(), 'chat'), members.changeRight(first(), 'login')]);
  expect(first()).toMatchObject({ chat: 0, login: 1 });
  expect(world.hall.members.get(first().userName)).toMatchObject({ chat: 0, login: 1 });
});
