import { FRESH } from '@/platform/freshRequest';

/** What came back from a server, whatever it says. */
export interface Reply {
  status: number;
  /** Names in lower case. */
  headers: Record<string, string>;
  /** A parsed JSON value, or the text as it came. */
  data: unknown;
  /** The final address after redirects. */
  address: string;
}

/** An exchange that failed. The global error handler reads the same texts. */
export class TransportFailure extends Error {
  constructor(
    message: string,
    readonly response?: Reply,
  ) {
    super(message);
  }
}

/** How long an exchange may take, and what the client calls itself. */
export const connect = { timeout: 10_000, terminal: 'app', version: '1.0.0' };

interface Exchange {
  method: 'GET' | 'POST';
  address: string;
  headers?: Record<string, string>;
  body?: string;
  /** Past all caches on the way. */
  isFresh?: boolean;
}

/** One exchange with a server; a status outside 200 to 299 is a failure. */
export async function exchange(request: Exchange): Promise<Reply> {
  const abort = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  // Aborting isn't enough: on iOS a reply that breaks off after its headers never ends.
  const timeout = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      reject(new TransportFailure(`timeout of ${connect.timeout}ms exceeded`));
      abort.abort();
    }, connect.timeout);
  });
  const reply = await Promise.race([fetchReply(request, abort.signal), timeout]).finally(() => clearTimeout(timer));
  if (reply.status < 200 || reply.status > 299) {
    throw new TransportFailure(`Request failed with status code ${reply.status}`, reply);
  }
  return reply;
}

async function fetchReply({ address, headers, isFresh, ...request }: Exchange, signal: AbortSignal): Promise<Reply> {
  const fresh = isFresh ? FRESH : {};
  try {
    const response = await fetch(address, { ...request, ...fresh, headers: { ...headers, ...fresh.headers }, signal });
    const names: Record<string, string> = {};
    response.headers.forEach((value, name) => {
      names[name.toLowerCase()] = value;
    });
    return {
      status: response.status,
      headers: names,
      data: parsed(await response.text()),
      address: response.url || address,
    };
  } catch {
    throw new TransportFailure('Network Error');
  }
}

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** Joins with exactly one "/"; a full address stays as it is. */
export const joinAddress = (base: string, path: string) =>
  /^https?:\/\//.test(path) ? path : `${base.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}`;
