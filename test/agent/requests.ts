import { blacklist } from '@/app/lib/coreUtils';
import { REQUEST_KEYS, type RequestKey } from '@/app/net/requestKeys';
import type { Fault } from '../../sandbox/control';
import type { Sandbox } from '../../sandbox/sandbox';

/** The server's controls by request key. */
export const requestsOf = (sandbox: () => Sandbox) => ({
  /** Without what every request carries. */
  bodies: (key: RequestKey) =>
    sandbox()
      .control.requests({ path: REQUEST_KEYS[key] })
      .map(({ body }) => blacklist(body, 'nonce', 'timestamp') as typeof body),
  fault: (key: RequestKey, what: Omit<Fault, 'path'>) => sandbox().control.fault({ path: REQUEST_KEYS[key], ...what }),
  hold: (key: RequestKey) => sandbox().control.hold({ path: REQUEST_KEYS[key] }),
});
