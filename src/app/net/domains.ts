import { buildSettings } from '@/platform/buildSettings';
import { pollingGet, raceToSuccess } from './probe';
import type { Reply } from './transport';

interface DomainConfig {
  names?: { data?: { value: string }[] }[];
}

let fastest: string | undefined;
/** The first built-in domain: in use while no check has heard from any. */
let standIn: string | undefined;
let running: Promise<boolean> | undefined;

/** Test servers are used as they are; on all others the fastest domain is looked for. */
export const isProductionServer = () => !/talvix|beta/.test(buildSettings.apiServer);

export const fastestAddress = () => fastest ?? standIn;
export const baseAddress = () => fastestAddress() ?? buildSettings.apiServer;

/** Two letters that name the serving domain in error texts. */
export const serverMark = () => fastestAddress()?.split('.')[1]?.slice(0, 2) || '初始异常';

const apiPrefix = () => buildSettings.apiServer.split('.')[0];

const builtInCandidates = () => buildSettings.fallbackDomains.flatMap((domain) => [domain, `${domain}:8443`]);

/** The polled check; its answer keeps the poll going. */
export async function getFastestDomain(): Promise<true> {
  await check();
  return true;
}

/** Requests wait for the first check. While a domain only stands in, they start another one beside them. */
export async function asyncGetFastestDomain(): Promise<string> {
  if (fastest) return fastest;
  const isFound = check();
  if (!standIn && !(await isFound)) throw new Error('DOMAIN CHECK FAILED');
  return baseAddress();
}

/** Shared while it is running. */
function check(): Promise<boolean> {
  running ??= race().finally(() => {
    running = undefined;
  });
  return running;
}

async function race(): Promise<boolean> {
  const winner = await raceToSuccess(
    (await candidates()).map((domain) => pollingGet(`${apiPrefix()}.${domain}/info.php`)),
  );
  // Nobody is heard without a network either: a domain that worked stays.
  if (Array.isArray(winner)) standIn = `${apiPrefix()}.${buildSettings.fallbackDomains[0]}`;
  else fastest = winner.address.replace('/info.php', '');
  return !Array.isArray(winner);
}

async function candidates(): Promise<string[]> {
  try {
    const config = await firstCorrectResolve(buildSettings.domainRepositories.map((address) => pollingGet(address)));
    if (config.names) return config.names[0]?.data?.map(({ value }) => value) ?? [];
  } catch {
    // The built-in list takes over.
  }
  return builtInCandidates();
}

/** The first reply that carries a configuration; a failure before it ends the wait. */
function firstCorrectResolve(requests: Promise<Reply>[]): Promise<DomainConfig> {
  return new Promise((resolve, reject) => {
    let silent = requests.length;
    for (const request of requests) {
      request.then((reply) => {
        const config = (reply.data as { data?: DomainConfig } | null)?.data;
        silent -= 1;
        if (config) resolve(config);
        else if (silent === 0) reject(new Error('no repository knows the domains'));
      }, reject);
    }
  });
}

/** For tests: as at the start of the client. */
export function forgetFastest() {
  fastest = undefined;
  standIn = undefined;
}
