import type { IncomingHttpHeaders } from 'node:http';
import type { Captchas } from './account/captcha';
import type { Sessions } from './sessions';

/** What goes wrong with the next requests for a path. Without any of the kinds below, they are answered normally. */
export interface Fault {
  /** "api/User/signIn", a file's path, or "*" for every API request. */
  path: string;
  /** How many requests it befalls; one unless said. */
  times?: number;
  /** Does what was asked, and answers so many milliseconds later. */
  delay?: number;
  /** Does what was asked, and answers once this has ended. See `hold`. */
  pause?: () => Promise<void>;
  /** Does what was asked before it fails, as when only the answer gets lost. */
  booked?: boolean;
  /** Answers with this HTTP status … */
  status?: number;
  /** … and with this error code, or with this one alone. */
  errorcode?: number;
  message?: string;
  /** Answers with this in place of the real data, with an error code or without. */
  data?: unknown;
  /** Cuts the connection without an answer. */
  drop?: boolean;
  /** Sends the reply as scrambled text. */
  scrambled?: boolean;
}

/** A request as it arrived; a sign-up body has been unscrambled. */
interface SeenRequest {
  method: string;
  path: string;
  body: Record<string, unknown>;
  headers: IncomingHttpHeaders;
  at: number;
}

/** What tests do to the server. The `COMMANDS` can be called over HTTP too: POST /control/<method>, argument as JSON. */
export class Control {
  private faults: Fault[] = [];
  private skew = 0;
  private seen: SeenRequest[] = [];

  constructor(
    private sessions: Sessions,
    private captchas: Captchas,
  ) {}

  now = () => Date.now() + this.skew;

  fault(fault: Fault) {
    this.faults.push({ times: 1, ...fault, path: fault.path.replace(/^\//, '') });
  }

  /** The next request for a path is done at once, but its answer waits for `answer`, however slow the test is. */
  hold(fault: Fault) {
    let answer = () => {};
    const answered = new Promise<void>((resolve) => {
      answer = resolve;
    });
    const arrived = new Promise<void>((resolve) => {
      const pause = () => {
        resolve();
        return answered;
      };
      this.fault({ ...fault, pause });
    });
    return { arrived, answer };
  }

  /** Sets the server's clock so many milliseconds ahead of the real one. */
  clock({ ahead }: { ahead: number }) {
    this.skew = ahead;
  }

  saw(request: SeenRequest): SeenRequest {
    this.seen.push(request);
    return request;
  }

  /** The requests for a path, or all, oldest first. */
  requests({ path }: { path?: string } = {}): SeenRequest[] {
    return this.seen.filter((request) => path === undefined || request.path === path.replace(/^\//, ''));
  }

  /** Forgets faults, clock and the requests seen. Accounts stay. */
  reset() {
    this.faults = [];
    this.skew = 0;
    this.seen = [];
  }

  /** The server no longer knows the sessions of this player, or of anybody. */
  endSessions({ userName }: { userName?: string } = {}) {
    this.sessions.endAll(userName);
  }

  /** The text of the newest captcha. */
  captcha(): string {
    return this.captchas.latest;
  }

  /** The fault that befalls this request, used up by it. */
  take(path: string, isApi: boolean): Fault | undefined {
    const fault = this.faults.find((one) => one.path === path || (one.path === '*' && isApi));
    if (fault) {
      fault.times = (fault.times ?? 1) - 1;
      if (fault.times <= 0) this.faults.splice(this.faults.indexOf(fault), 1);
    }
    return fault;
  }
}

const COMMANDS = ['fault', 'clock', 'requests', 'reset', 'endSessions', 'captcha'] as const;

/** One command sent over HTTP; undefined when there is none of that name. */
export function command(control: Control, name: string, argument: unknown): { answer: unknown } | undefined {
  const known = COMMANDS.find((one) => one === name);
  if (!known) return undefined;
  const run = control[known].bind(control) as (argument: unknown) => unknown;
  return { answer: run(argument) ?? null };
}
