import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { showSignInPopup } from '@/account/login/signInPopup';
import { showBecomeVip } from '@/account/member/becomeVip';
import { RegistSuccessOverlay } from '@/account/register/RegistSuccessOverlay';
import { endSignIn, navigate } from '@/app/navigation/navigation';
import { DialogHost } from '@/ui/dialogs/DialogHost';

jest.mock('@/app/navigation/navigation', () => ({ navigate: jest.fn(), endSignIn: jest.fn(), beginJump: jest.fn() }));
jest.mock('@/app/navigation/backControl');
jest.mock('@/app/net/httpClient', () => ({ ...jest.requireActual('@/app/net/httpClient'), post: jest.fn() }));
const post = jest.mocked(jest.requireMock('@/app/net/httpClient').post);

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('how to become a VIP: waits for both figures, can be asked again, and nothing is missing below zero', async () => {
  render(<DialogHost />);
  post.mockRejectedValue(new Error('Network Error'));
  act(() => void showBecomeVip());
  expect(screen.getByLabelText('加载中')).toBeTruthy();
  const again = await screen.findByText('加载失败，请重试');

  post.mockImplementation(async (key: string) =>
    key === 'VIP_INFO'
      ? { info: { uvcId: 0, betAmount: '1200.5', week: 0, month: 0 } }
      : [
          { uvcId: 2, gradeName: 'VIP2', trafficAmount: '5000' },
          { uvcId: 1, gradeName: 'VIP1', trafficAmount: 1000 },
        ],
  );
  fireEvent.press(again);
  expect(await screen.findByText(/累计投注为1200.50元，只要再有效投注0.00元/)).toBeTruthy();
  press('去玩游戏');
  await waitFor(() => expect(navigate).toHaveBeenCalledWith('Lobby'));
});

test('a popup that can’t be closed goes by itself when its picture doesn’t come', async () => {
  render(<DialogHost />);
  const closed = jest.fn();
  act(() => void showSignInPopup({ format: 'image', image: 'https://example.com/a.png', enforce: true }).then(closed));
  expect(screen.queryByText('关闭')).toBeNull();
  fireEvent(screen.UNSAFE_getByProps({ source: 'https://example.com/a.png' }), 'error', { error: 'gone' });
  await waitFor(() => expect(closed).toHaveBeenCalled());
});

test.each([
  ['去设置', ['SetPasscode', { source: 'register' }]],
  ['暂不设置', undefined],
])('after a registration, "%s" closes the forms', async (answer, next) => {
  jest.mocked(navigate).mockClear();
  render(
    <DialogHost>
      <RegistSuccessOverlay />
    </DialogHost>,
  );
  press(answer);
  await waitFor(() => expect(endSignIn).toHaveBeenCalled());
  expect(jest.mocked(navigate).mock.calls).toEqual(next ? [next] : []);
});
