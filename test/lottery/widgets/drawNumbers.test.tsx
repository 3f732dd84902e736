/*
 * Renders the same draw history item on both sides of the lunar new year and checks which animal
 * stands for a number. The clock is stopped at the moment of each draw, so the draw time and the
 * current time agree. The screen is rendered once and then updated, as it would be if it stayed
 * open over midnight.
 */
import { act, render, screen } from '@testing-library/react-native';
import { markSixNumbers } from '@/lottery/engine/markSix';
import { howToRenderHistoryItem } from '@/lottery/widgets/drawNumbers';
import type { Sandbox } from '../../../sandbox/sandbox';
import { stopClockAt } from '../../support/clock';
import { startServer } from '../../support/server';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startServer();
});
afterAll(async () => {
  jest.restoreAllMocks();
  await sandbox.close();
});

function drawnAt(time: string, ...numbers: string[]) {
  // The offset fixes the time to UTC+8, whatever zone the machine runs in.
  const instant = Date.parse(`${time}+08:00`);
  stopClockAt(instant);
  const draw = { issueNo: time, prizeNumber: numbers.join(), prizeTime: instant / 1000, lotteryId: 71 };
  return howToRenderHistoryItem(8, false, draw)(numbers);
}

test('over the lunar new year’s midnight the animals of an open screen change with the draws', async () => {
  render(drawnAt('2026-02-16T23:55:00', '01'));
  await act(markSixNumbers.getMarksixConfig);
  expect(screen.getByText('蛇')).toBeTruthy();
  // Before midnight 01 is the snake. In the new year 01 is the horse, and so is 13, twelve numbers
  // further on.
  screen.rerender(drawnAt('2026-02-17T00:05:00', '01', '13'));
  expect(await screen.findAllByText('马', {}, { timeout: 5000 })).toHaveLength(2);
});
