import { render, waitFor } from '@testing-library/react-native';
import { MemberGuideOverlay, type RowAnchor } from '@/account/member/MemberGuideOverlay';
import { showConfirm } from '@/ui/dialogs/alerts';
import { closeDialog, dialogStack } from '@/ui/dialogs/dialogStack';

jest.mock('@/account/stores', () => ({}));
jest.mock('@/app/lib/stores', () => {
  const stores = { member: { closeGuideline() {} } };
  return { useStores: () => stores };
});

const row = (measure: (tell: (...frame: number[]) => void) => void) =>
  ({ current: { measure } }) as unknown as RowAnchor;

test('a question that comes while the guide measures its rows stays on top, and the guide follows it', async () => {
  const measured = (tell: (...frame: number[]) => void) => tell(0, 0, 390, 50, 0, 100);
  const couponRow = jest.fn(measured).mockImplementationOnce((tell) => {
    void showConfirm({ title: '请火速设置信任装置' });
    measured(tell);
  });
  render(<MemberGuideOverlay scroll={{ current: null }} checkInRow={row(measured)} couponRow={row(couponRow)} />);

  await waitFor(() => expect(couponRow).toHaveBeenCalledTimes(2), { timeout: 10_000 });
  expect(dialogStack.top?.label).toBe('请火速设置信任装置');
  closeDialog('card');
  await waitFor(() => expect(dialogStack.top?.label).toBe('新手指引'), { timeout: 10_000 });
}, 30_000);
