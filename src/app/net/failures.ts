import type { TransportFailure } from './transport';

/** The body of every API reply; `errorcode` 200 is success. */
export interface ReplyEnvelope<T = unknown> {
  errorcode?: number;
  message?: string;
  data: T;
}

/** A refusal of the server. Whoever deals with it himself sets `propagate` to false before he waits for anything. */
export class ServerError extends Error {
  readonly errorcode: number | undefined;
  readonly data: unknown;
  propagate = true;

  constructor(envelope: ReplyEnvelope) {
    super(envelope.message ?? '');
    this.errorcode = envelope.errorcode;
    this.data = envelope.data;
  }
}

/** What the global handler is told: either an exchange that failed, or a reply that says no. */
export interface FailureReport {
  error?: TransportFailure | Error;
  reply?: ReplyEnvelope;
  quiet?: boolean;
  /** The request was to change nothing: what the player is told of his changes comes first. */
  reads?: boolean;
}

let handler: (report: FailureReport) => void = () => undefined;

/** The root installs the one handler when it has mounted; until then failures reach only their callers. */
export function onError(handle: (report: FailureReport) => void) {
  handler = handle;
}

export const reportFailure = (report: FailureReport) => handler(report);

/** Codes with an action of their own. */
export const LOGOUT_ERROR_CODES = [
  10010, 10011, 101028, 101004, 101005, 101006, 101007, 101008, 101009, 101010, 101011, 101012, 101013, 10012,
];
export const LOGIN_REQUIRED_CODES = [101021, 101060];
export const SILENT_ERROR_CODES = [103012, 100009, 110026, 4004, 100014, 101098];
export const REGION_BLOCKED = 100014;
export const TRIAL_OVER = 101053;
export const MAINTENANCE = 888;
export const PASSWORD_PAGE = 101082;
export const UPDATE_MISSION_REWARD_ERRORCODE = { OVERTIME: 700001 };
