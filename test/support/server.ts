import { WebSocket } from 'ws';
import { forgetClock } from '@/app/net/clock';
import { forgetFastest } from '@/app/net/domains';
import { setSession } from '@/app/net/session';
import { storage } from '@/app/net/storage';
import { connect } from '@/app/net/transport';
import { buildSettings } from '@/platform/buildSettings';
import { type Sandbox, type SandboxOptions, startSandbox } from '../../sandbox/sandbox';

// A phone's own socket is native.
Object.assign(globalThis, { WebSocket });

/** Starts a stand-in server of the test's own and points the client at it. `close` it after the tests. */
export async function startServer(options?: SandboxOptions): Promise<Sandbox> {
  const sandbox = await startSandbox(options);
  const origin = new URL(sandbox.address).origin;
  Object.assign(buildSettings, {
    apiServer: sandbox.address,
    chatServer: origin.replace('http', 'ws'),
    webResources: sandbox.gameAddress,
    domainRepositories: [1, 2, 3, 4].map((n) => `${origin}/config-${n}/public/D_Rh`),
    dynamicAddressTable: `${origin}/config-1/dynamic-uri-config.json`,
    versionCheckConfig: `${origin}/config-1/version-check-notice-config.json`,
  });
  // Compiling a screen can stop everything for longer than a phone would wait.
  connect.timeout = 100_000;
  return sandbox;
}

/** As a new start of the client: what was stored is still there, what was in memory isn't. */
export function restartClient() {
  storage.forgetMemory();
  forgetClock();
  forgetFastest();
  setSession(undefined);
}
