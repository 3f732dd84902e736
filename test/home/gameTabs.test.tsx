import { fireEvent, render, screen } from '@testing-library/react-native';
import { StoresProvider } from '@/app/lib/stores';
import { rootStores } from '@/app/root/stores';
import { GameTabs } from '@/home/homeTab/GameTabs';
import { home } from '@/home/homeTab/homeStore';
import type { Sandbox } from '../../sandbox/sandbox';
import { startServer } from '../support/server';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startServer();
});
afterAll(() => sandbox.close());

test('a first tab that isn’t the recommended one can be chosen', async () => {
  const lists = {
    digital: [{ id: 1, name: '一分时时彩', sort: 1, time: 1 }],
    sports: [{ id: 2, name: '足球', sort: 1, time: 1 }],
  };
  const tabs = [
    { name: '彩票', categoryId: 4 },
    { name: '体育', categoryId: 1 },
  ];
  sandbox.control.fault({ path: 'api_talvix/Lottery/getIndexTab', data: tabs });
  sandbox.control.fault({ path: 'api_talvix/Lottery/getRecommendLottery', data: lists });
  await home.init();
  render(
    <StoresProvider value={rootStores}>
      <GameTabs />
    </StoresProvider>,
  );
  screen.getByText('足球');
  fireEvent.press(screen.getByRole('tab', { name: '彩票' }));
  await screen.findByText('一分时时彩');
  expect(screen.queryByText('足球')).toBeNull();
});
