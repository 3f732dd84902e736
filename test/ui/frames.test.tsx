/*
 * Checks what foreign content may do inside the client: HtmlFrame shows HTML from the server,
 * WebPage shows an address, and openAddress hands an address to the phone. The web view is never
 * really run; the tests read the props it was given, call its load filter directly and fire its
 * events by hand. The helpers find it by the label 'frame', so each render must pass that label.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Linking, StyleSheet } from 'react-native';
import { HtmlFrame } from '@/ui/outside/HtmlFrame';
import { openAddress } from '@/ui/outside/openAddress';
import { WebPage } from '@/ui/outside/WebPage';

const frame = () => screen.getByLabelText('frame');
/** Only this style reaches the box that a web view draws around itself. */
const box = () => StyleSheet.flatten(frame().props.containerStyle);
const message = (data: string, url = 'about:blank') =>
  act(() => fireEvent(frame(), 'message', { nativeEvent: { data, url } }));

test('HTML from the server runs no script, leads nowhere and speaks only through its own page', () => {
  const onLink = jest.fn();
  render(<HtmlFrame html="<script>steal()</script>" label="frame" maxHeight={300} onLink={onLink} />);
  const { source, onShouldStartLoadWithRequest: mayLoad } = frame().props;
  // The nonce that admits the frame's own script is also the key its messages have to carry.
  const key = /script-src 'nonce-([^']+)'/.exec(source.html)?.[1];
  // Two pieces mean that the nonce occurs once, so the script in the server's HTML didn't get it.
  expect(source.html.split(`nonce="${key}"`)).toHaveLength(2);
  expect(source.baseUrl).toBeUndefined();
  expect(mayLoad({ url: 'https://elsewhere.example/', isTopFrame: true })).toBe(false);
  expect(mayLoad({ url: 'alipays://pay' })).toBe(false);

  message(JSON.stringify({ height: 900 }));
  message('no report');
  // Neither message carried the key, so the height of 900 was ignored and the box keeps its first
  // height of 1.
  expect(box()).toMatchObject({ flex: 0, height: 1 });
  message(JSON.stringify({ key, height: 120 }));
  expect(box()).toMatchObject({ flex: 0, height: 120 });
  message(JSON.stringify({ key, height: 900 }));
  // A report of 900 is cut to the maxHeight of 300.
  expect(box()).toMatchObject({ flex: 0, height: 300 });
  message(JSON.stringify({ key, link: 'https://a.example/' }));
  expect(onLink).toHaveBeenCalledWith('https://a.example/');
});

test('a page hears only its own origin and, when bound, stays where it is', () => {
  const onMessage = jest.fn();
  const address = 'https://static.example/page/index.html';
  const { rerender } = render(<WebPage address={address} label="frame" onMessage={onMessage} bound />);
  message('hello', `${address}#top`);
  // What stands before the @ is a user name, so the host is evil.example; comparing only the
  // beginning of the address would let it through.
  message('evil', 'https://static.example@evil.example/');
  expect(onMessage.mock.calls).toEqual([['hello']]);
  const { onShouldStartLoadWithRequest: mayLoad } = frame().props;
  expect(mayLoad({ url: address })).toBe(true);
  // The origin is the same, but a bound page may not move to another path.
  expect(mayLoad({ url: 'https://static.example/other' })).toBe(false);

  act(() => fireEvent(frame(), 'error'));
  expect(screen.getByText('重新加载')).toBeTruthy();
  rerender(<WebPage address="javascript:alert(1)" label="frame" />);
  expect(screen.queryByLabelText('frame')).toBeNull();
});

test('a page shows its new windows in its own place, and can be loaded again after its process was ended', () => {
  const injectJavaScript = jest.fn();
  // The test renderer has no native view, so the ref gets this mock and the injected script can be
  // seen.
  render(<WebPage address="https://game.example/" label="frame" />, { createNodeMock: () => ({ injectJavaScript }) });
  for (const targetUrl of ['about:blank', 'javascript:alert(1)', 'https://game.example/table?a="']) {
    fireEvent(frame(), 'openWindow', { nativeEvent: { targetUrl } });
  }
  // Only the https address is followed. Its quote arrives escaped, since a bare one would end the
  // string in the script early.
  expect(injectJavaScript.mock.calls).toEqual([['location.href = "https://game.example/table?a=\\"";']]);

  // The first event is Android's and the second is iOS's. The second round also needs the frame
  // that the first has loaded again.
  for (const ending of ['renderProcessGone', 'contentProcessDidTerminate']) {
    fireEvent(frame(), ending);
    expect(screen.queryByLabelText('frame')).toBeNull();
    fireEvent.press(screen.getByText('重新加载'));
  }
});

// Case, a leading space or a line break inside the scheme doesn't hide it, since URL parsers
// ignore these too.
test.each([
  ['javascript:alert(1)', false],
  [' java\nscript:alert(1)', false],
  ['DATA:text/html,x', false],
  ['file:///etc/hosts', false],
  ['blob:https://a.example/1', false],
  ['content://sms', false],
  ['', false],
  ['alipays://pay?x=1', true],
  ['https://a.example/', true],
])('openAddress of %j opens: %s', async (address, opens) => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  // As Android answers for every scheme that isn't declared.
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(false);
  // The alipays address opens although canOpenURL answers false, so that answer must not decide.
  expect((await openAddress(address)).ok).toBe(opens);
  expect(open).toHaveBeenCalledTimes(opens ? 1 : 0);
  // The next row counts its calls from zero.
  open.mockReset();
});
