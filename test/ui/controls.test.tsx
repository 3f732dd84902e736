/*
 * Presses the controls by their accessible names and checks which presses get through and what
 * they report. Buttons are held against a promise that the test finishes by hand, while the keypad
 * and the tabs are controlled, so Pad and Tabs keep their value in state. Waits between presses
 * matter, because a control may still be busy with the one before.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { viewport } from '@/platform/viewport';
import { OutlineButton, SmallButton } from '@/ui/controls/buttons';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { SwipeTabs } from '@/ui/controls/SwipeTabs';
import { TabStrip } from '@/ui/controls/TabStrip';
import { Keypad } from '@/ui/fields/Keypad';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Txt } from '@/ui/text/Txt';

const nextFrame = () => act(() => new Promise((resolve) => setTimeout(resolve, 40)));
const button = (name: string) => screen.getByRole('button', { name });

test('a button takes one press at a time, and none while it is loading or disabled', async () => {
  let finish = () => {};
  // Each call stays pending until finish is called, and finish belongs to the latest call.
  const send = jest.fn(() => new Promise<void>((resolve) => (finish = resolve)));
  render(<PrimaryButton text="确认" onPress={send} />);
  fireEvent.press(button('确认'));
  fireEvent.press(button('确认'));
  await nextFrame();
  // A frame has passed but the promise is still out, so the button has to wait for the promise and
  // not just for the frame.
  fireEvent.press(button('确认'));
  expect(send).toHaveBeenCalledTimes(1);
  finish();
  await nextFrame();
  fireEvent.press(button('确认'));
  expect(send).toHaveBeenCalledTimes(2);
  finish();
  await nextFrame();

  screen.rerender(<PrimaryButton text="确认" loading onPress={send} />);
  fireEvent.press(button('确认'));
  // Loading takes the label away, yet the button is still found by its accessible name.
  expect(screen.queryByText('确认')).toBeNull();
  screen.rerender(<PrimaryButton text="确认" disabled onPress={send} style={{ backgroundColor: 'blue' }} />);
  fireEvent.press(button('确认'));
  expect(send).toHaveBeenCalledTimes(2);
  // The disabled colour wins over the blue passed in style.
  expect(button('确认')).toHaveStyle({ backgroundColor: 'rgba(204, 0, 0, .35)' });
});

test.each([PrimaryButton, OutlineButton, SmallButton])(
  '%p takes no press while an order is out elsewhere',
  (Button) => {
    const clear = jest.fn();
    render(<Button text="清空" busy onPress={clear} />);
    fireEvent.press(button('清空'));
    expect(clear).not.toHaveBeenCalled();
  },
);

test('the back arrow runs its first action before the one that takes the place of going back', () => {
  const done: string[] = [];
  render(
    <PageHeader headerTitle="充值" headerLeftAction={() => done.push('first')} onPressBack={() => done.push('back')} />,
  );
  fireEvent.press(button('返回'));
  expect(done).toEqual(['first', 'back']);
});

function Pad({ start, ...limits }: { start: string; maxDigits?: number; places?: number }) {
  const [text, setText] = useState(start);
  return (
    <>
      <Txt testID="text">{text}</Txt>
      <Keypad open text={text} onChange={setText} onConfirm={jest.fn()} onClose={jest.fn()} {...limits} />
    </>
  );
}

// In the first row a point with no digit before it, a second point and a third decimal are
// dropped. In the second, 1234 is full, loses its 4 and takes the 5. In the third, one place
// refuses the 4, then 12.3 shrinks to 12., 12 and 1 before it takes a 4.
test.each([
  ['', ['小数点', '1', '小数点', '小数点', '2', '3', '4'], {}, '1.23'],
  ['12', ['3', '4', '退格', '5'], { maxDigits: 4 }, '1235'],
  ['12.3', ['4', '退格', '退格', '退格', '4'], { places: 1 }, '14'],
])('the keypad makes %j and %j with %j into %j', async (start, keys, limits, result) => {
  render(<Pad start={start} {...limits} />);
  for (const key of keys) {
    fireEvent.press(button(key));
    // The new text must come back as a prop before the next key builds on it.
    await nextFrame();
  }
  expect(screen.getByTestId('text')).toHaveTextContent(result || '');
});

const tabs = ['one', 'two', 'three'].map((key) => ({ key, title: key }));

test.each([
  [false, []],
  [true, [['one']]],
])('a tap on the chosen tab is reported only when that is asked for (%j)', (reportsChosen, calls) => {
  const onChange = jest.fn();
  render(<TabStrip tabs={tabs} value="one" reportsChosen={reportsChosen} onChange={onChange} />);
  fireEvent.press(screen.getByRole('tab', { name: 'one' }));
  expect(onChange.mock.calls).toEqual(calls);
});

function Tabs() {
  const [tab, setTab] = useState('one');
  return <SwipeTabs tabs={tabs} value={tab} onChange={setTab} page={(key) => <Txt testID="page">{key}</Txt>} />;
}

test('a page of swipe tabs is made when it is first seen, by a tap or a swipe, and stays', () => {
  render(<Tabs />);
  // Pages that were seen stay mounted but hidden, so hidden elements have to be included.
  const pages = () =>
    screen.queryAllByTestId('page', { includeHiddenElements: true }).map((page) => page.props.children);
  expect(pages()).toEqual(['one']);
  fireEvent.press(screen.getByRole('tab', { name: 'three' }));
  expect(pages()).toEqual(['one', 'three']);
  // The pager is the second ScrollView in the tree; another one rendered before it would shift
  // this index.
  const pager = screen.UNSAFE_getAllByType(ScrollView)[1];
  const scroll = (x: number, width: number) =>
    fireEvent.scroll(pager as never, { nativeEvent: { contentOffset: { x }, layoutMeasurement: { width } } });
  // An offset of 1.1 widths is nearest to page 1, which is 'two'.
  scroll(viewport().width * 1.1, viewport().width);
  expect(pages()).toEqual(['one', 'two', 'three']);
  // A window that has grown pushes the pages aside, which is no swipe.
  scroll(0, viewport().width * 3);
  // The measured width was three times that of the viewport, so offset 0 wasn't read as a swipe to
  // 'one'.
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('two');
});
