import { waitFor } from '@testing-library/react-native';
import { forgetClock } from '@/app/net/clock';
import { auth } from '@/app/session/auth';
import { interactiveMsg as store } from '@/chat/interactiveMsgStore';
import type { HallConfig } from '@/chat/records';
import { Room } from '@/chat/room/room';
import { dialogStack } from '@/ui/dialogs/dialogStack';
import { toastHolder } from '@/ui/dialogs/toast';
import type { Hall } from '../../sandbox/chat/halls';
import type { Sandbox } from '../../sandbox/sandbox';
import { startServer } from '../support/server';
import { signIn } from '../support/signIn';

const HOUR = 3_600_000;
const realTimers = { setTimeout, clearTimeout };

export const HOST = { userName: 'host01', password: 'Host2024' };
export const API = 'api_talvix/interactiveHall';

export const toast = () => toastHolder.toast?.text;
/** Newest first; a copy that waits for its event ends in "?". */
export const texts = () =>
  store.messages.map((message) => ('text' in message ? message.text : message.type) + (message.isPreview ? '?' : ''));

/** A server of its own for each test, with a silent bot and the demo player logged in. */
export function setUpHall() {
  const rooms: Room[] = [];
  const world = {
    sandbox: undefined as unknown as Sandbox,
    onRemoved: jest.fn(),
    get socket() {
      return world.sandbox.features.chat.socket;
    },
    get hall() {
      return world.sandbox.features.chat.halls[0] as Hall;
    },
    /** Puts the server's clock into the middle of an issue, so many issues from now. */
    moveOn(issues: number) {
      world.sandbox.control.clock({ ahead: (issues + 0.5) * HOUR - (Date.now() % HOUR) });
      forgetClock();
    },
    say(...lines: string[]) {
      for (const line of lines) world.sandbox.features.chat.bot.say(world.hall, line);
    },
    sent: (act: string) => world.socket.commands.filter((command) => command.act === act),
    /** Until the server has been asked for its history so often. */
    asked: (times: number) => waitFor(() => expect(world.sent('112')).toHaveLength(times)),
    open(config: Partial<HallConfig> = {}) {
      const room = new Room({ id: 1, ...config }, world.onRemoved);
      rooms.push(room);
      room.open();
      return room;
    },
    async enter(config?: Partial<HallConfig>) {
      const before = world.sent('112').length;
      const room = world.open(config);
      await world.asked(before + 1);
      await waitFor(() => expect(room.history.state).toBe('idle'));
      return room;
    },
  };

  beforeEach(async () => {
    world.sandbox = await startServer({ lottery: { period: 3600 } });
    world.sandbox.features.chat.bot.isSilent = true;
    world.onRemoved.mockClear();
    world.moveOn(1);
    await signIn(world.sandbox);
    await auth.getSiteConfig();
  });
  afterEach(async () => {
    for (const room of rooms.splice(0)) room.close();
    for (const dialog of dialogStack.dialogs) dialog.dismiss();
    toastHolder.end();
    Object.assign(globalThis, realTimers);
    await world.sandbox.close();
  });
  return world;
}

/** Holds back the client's timers of this length. The answer runs the next of them, once there is one. */
export function holdTimers(...lengths: number[]) {
  const held = new Set<{ run: () => void; ms: number }>();
  Object.assign(globalThis, {
    setTimeout(run: () => void, ms: number) {
      if (!lengths.includes(ms)) return realTimers.setTimeout(run, ms);
      const timer = { run, ms };
      held.add(timer);
      return timer;
    },
    clearTimeout: (timer: never) => held.delete(timer) || realTimers.clearTimeout(timer),
  });
  const next = (ms: number) => [...held].find((timer) => timer.ms === ms);
  const armed = (ms: number) => waitFor(() => expect(next(ms)).toBeDefined());
  return {
    armed,
    isArmed: (ms: number) => next(ms) !== undefined,
    async run(ms: number) {
      await armed(ms);
      const timer = next(ms);
      if (timer && held.delete(timer)) timer.run();
    },
  };
}
