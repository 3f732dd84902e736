import { StackActions } from '@react-navigation/native';
// The entry that leaves the client mounted from one test to the next.
import { act, fireEvent, isHiddenFromAccessibility, render, screen } from '@testing-library/react-native/pure';
import { Profiler } from 'react';
import { currentRouteName, goBack, navigate, navigator, resetNavigationTo } from '@/app/navigation/navigation';
import type { ParamsOf, RouteName } from '@/app/navigation/routes';
import { auth } from '@/app/session/auth';
import { dialogStack } from '@/ui/dialogs/dialogStack';
import { toastHolder } from '@/ui/dialogs/toast';
import { FailedView } from '@/ui/screen/EmptyView';
import { LoadingView } from '@/ui/screen/Spinner';
import { DEMO_ACCOUNTS } from '../../../sandbox/demoAccounts';
import { startServer } from '../../support/server';
import { signIn } from '../../support/signIn';

export type Phone = Awaited<ReturnType<typeof startPhone>>;

/** How a route is reached where its bare name isn't enough. Each begins on the home tab, the demo player logged in. */
export type Openings = Partial<Record<RouteName, (phone: Phone) => Promise<unknown>>>;

/** Counted in rounds of 10 ms, not by the clock: compiling a screen can stop everything for many seconds. */
const PATIENCE = 300;
const DAY = 86_400_000;

// On a cold cache the screens are compiled inside the tests, which takes minutes on a loaded machine.
jest.setTimeout(600_000);
// React takes a stack trace for each element that it makes; Jest's 100 frames make that slow.
Error.stackTraceLimit = 10;

/** The whole client as Android runs it, on its splash, with a stand-in server of its own. */
export async function startPhone() {
  // The client's timers and replies change the screen whenever they like, as they do on a phone.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  const sandbox = await startServer({ lottery: { period: 3600 } });
  // The phone's clock is wrong by a whole day: there, too, the hour and the rounds of matches have just begun.
  sandbox.control.clock({ ahead: DAY });
  const troubles = new Set<string>();
  jest.spyOn(console, 'error').mockImplementation((...parts) => troubles.add(parts.map(String).join(' ')));
  const requests = watchRequests();
  const timers = watchTimers();
  let lastToast = 'none';
  let wasDrawn = true;

  /** Going through all that is mounted takes long: only when something was drawn. */
  function look() {
    lastToast = toastHolder.toast?.text ?? lastToast;
    if (wasDrawn) for (const text of looseTexts(screen.toJSON())) troubles.add(`text outside <Text>: "${text}"`);
    wasDrawn = false;
  }

  /** Until nothing is on its way any more. */
  async function settle() {
    for (let calm = 0, round = 0; calm < 2; round += requests.open ? 0 : 1) {
      const begun = requests.begun;
      await act(() => new Promise((done) => setTimeout(done, 10)));
      look();
      const isBusy = requests.open > 0 || requests.begun > begun || (calm === 1 && showsLoading());
      calm = isBusy ? 0 : calm + 1;
      if (round > PATIENCE) throw new Error('the screen never stops loading');
    }
  }

  /** What `find` finds, once it does; some presses act after a pause, or a toast. Undefined when it never does. */
  async function until<Found>(find: () => Found): Promise<Found> {
    for (let round = 0; ; round += 2) {
      const found = find();
      if (found || round >= PATIENCE) return found;
      await endToast();
      await settle();
    }
  }

  async function run(step: () => unknown) {
    await act(async () => void step());
    await settle();
  }

  /** The last control or text of this name that shows. */
  async function press(name: string | RegExp) {
    const target = await until(() => screen.queryAllByLabelText(name).at(-1) ?? screen.queryAllByText(name).at(-1));
    if (!target) throw new Error(`${currentRouteName()} shows nothing called ${name}; last toast: ${lastToast}`);
    await run(() => fireEvent.press(target));
  }

  // It asks for the session as soon as it is loaded, so the server must stand first.
  const { App } = await import('@/app/root/App');
  const onRender = () => {
    wasDrawn = true;
  };
  render(
    <Profiler id="client" onRender={onRender}>
      <App />
    </Profiler>,
  );
  await until(() => navigator.isReady());

  return {
    sandbox,
    settle,
    until,
    run,
    back: () => run(goBack),
    shows: (text: string | RegExp) => screen.queryAllByText(text).length > 0,
    toast: () => toastHolder.toast?.text,
    endToast,
    open: <Name extends RouteName>(name: Name, ...params: ParamsOf<Name>) => run(() => navigate(name, ...params)),
    press,
    /** On a loaded machine its countdown may be faster. */
    skipSplash: async () => (currentRouteName() === 'Splash' ? press(/^跳过/) : undefined),
    fill: (placeholder: string, text: string) =>
      run(() => fireEvent.changeText(screen.getByPlaceholderText(placeholder), text)),
    async signIn(account: { userName: string; password: string } = DEMO_ACCOUNTS[0]) {
      if (auth.user.userName === account.userName) return;
      await signIn(sandbox, account);
      await settle();
    },
    /** Closes toast, dialogs and cards. The home tab stays mounted where it can, which saves most of the time. */
    goHome: () =>
      run(() => {
        toastHolder.end();
        for (const dialog of dialogStack.dialogs) dialog.dismiss();
        const cards = navigator.getRootState()?.routes ?? [];
        if (cards[0]?.name !== 'Main') return resetNavigationTo('Main');
        if (cards.length > 1) navigator.dispatch(StackActions.popToTop());
        navigate('Home');
      }),
    /** What has gone wrong since it was last asked. */
    takeTroubles() {
      const failures = screen.UNSAFE_queryAllByType(FailedView).map(() => 'a failure view shows');
      const all = [...troubles, ...failures];
      troubles.clear();
      return all;
    },
    async close() {
      screen.unmount();
      await sandbox.close();
      for (const timer of timers) clearTimeout(timer);
    },
  };
}

const endToast = () => act(async () => toastHolder.end());

/** What lies under another card may wait until it shows again. */
const showsLoading = () => screen.UNSAFE_queryAllByType(LoadingView).some((view) => !isHiddenFromAccessibility(view));

function watchRequests() {
  const requests = { begun: 0, open: 0 };
  const send = globalThis.fetch;
  globalThis.fetch = (...request) => {
    requests.begun += 1;
    requests.open += 1;
    return send(...request).finally(() => {
      requests.open -= 1;
    });
  };
  return requests;
}

/**
 * A client is never told that it ends: its pauses would outlive the test.
 * A toast stays until the test waits for something else: on a loaded machine it would go before anybody had read it.
 */
function watchTimers() {
  const timers: ReturnType<typeof setTimeout>[] = [];
  globalThis.setTimeout = new Proxy(setTimeout, {
    apply(set, self, given) {
      if (given[0] === toastHolder.end) return undefined;
      timers.push(Reflect.apply(set, self, given));
      return timers.at(-1);
    },
  });
  return timers;
}

type Drawn = string | null | Drawn[] | { type: string; children: Drawn[] | null };

/** `{count && <View />}` with 0 is harmless in a browser, and a crash on a phone. */
function looseTexts(node: Drawn): string[] {
  if (typeof node === 'string') return [node];
  if (Array.isArray(node)) return node.flatMap(looseTexts);
  return !node || node.type === 'Text' ? [] : (node.children ?? []).flatMap(looseTexts);
}
