/*
 * Checks what a number box shows when the typed text and the number its owner keeps can differ.
 * Each change goes through the owner, which may keep the number read or an empty value, and the
 * box is then read back. The setter that the owner leaves outside lets the test change the number
 * without typing.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { readCount } from '@/lottery/play/chase/chasePlan';
import { NumberBox } from '@/lottery/play/shared/NumberBox';

const read = (text: string) => readCount(text) ?? 0;
let setKept: (value: number | '') => void;

function Owner() {
  const [kept, keep] = useState<number | ''>(2);
  setKept = keep;
  return (
    <NumberBox label="倍数" value={kept} read={read} onType={(text) => keep(read(text) < 100 ? read(text) : '')} />
  );
}

test('what shows in a number box is the typed text or the number that counts', () => {
  render(<Owner />);
  const box = screen.getByLabelText('倍数');
  const type = (text: string) => {
    fireEvent.changeText(box, text);
    return box.props.value;
  };
  fireEvent(box, 'focus');
  expect(['07', '1.5', '120', '8'].map(type)).toEqual(['07', '1.5', '', '8']);
  // A press beside the box changes the number.
  act(() => setKept(9));
  expect(box.props.value).toBe('9');
  // No count can be read from this text, so 0 is kept, and leaving the box shows it.
  type('x');
  fireEvent(box, 'blur');
  expect(box.props.value).toBe('0');
});
