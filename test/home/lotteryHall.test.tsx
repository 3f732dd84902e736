import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { StoresProvider } from '@/app/lib/stores';
import { rootStores } from '@/app/root/stores';
import { LotteryHallList } from '@/home/lobby/LotteryHallList';
import { DialogHost } from '@/ui/dialogs/DialogHost';
import type { Sandbox } from '../../sandbox/sandbox';
import { stopClockAt } from '../support/clock';
import { startServer } from '../support/server';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startServer();
});
afterAll(() => sandbox.close());

const Stack = createNativeStackNavigator();
const hall = (showFilter: number) => (
  <StoresProvider value={rootStores}>
    <DialogHost>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Hall">{() => <LotteryHallList showFilter={showFilter} />}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </DialogHost>
  </StoresProvider>
);

test('a draw is asked for until it has come, and again when the issue closes; the hall can be narrowed', async () => {
  const path = 'api_digital/Lottery/getHall';
  const serverTime = Math.floor(Date.now() / 1000);
  stopClockAt(serverTime * 1000);
  const issue = { categoryId: 1, isHot: 1, currentIssueNo: '101', serverTime, endTime: serverTime + 3 };
  const [drawing, drawn] = ['', '7,8'].map((lastPrizeNumber) => ({ ...issue, id: 1, name: '甲', lastPrizeNumber }));
  const next = { ...drawn, currentIssueNo: '102', endTime: serverTime + 900 };
  const other = { ...next, id: 2, name: '乙', categoryId: 6, isHot: 0 };
  sandbox.control.fault({ path, data: [drawing, other] });
  const draw = sandbox.control.hold({ path, data: [drawn] });
  sandbox.control.fault({ path, data: [next] });

  render(hall(0));
  expect(await screen.findByText('正在开奖')).toBeTruthy();
  draw.answer();
  expect(await screen.findByText('8')).toBeTruthy();
  expect(screen.queryByText('乙')).toBeNull();
  stopClockAt(issue.endTime * 1000);
  expect(await screen.findByText('102期截止时间')).toBeTruthy();
  expect(sandbox.control.requests({ path }).map(({ body }) => body.id)).toEqual([undefined, 1, 1]);

  screen.rerender(hall(1));
  fireEvent.press(await screen.findByText('PC蛋蛋'));
  await waitFor(() => expect(screen.getByText('乙')).toBeTruthy());
});
