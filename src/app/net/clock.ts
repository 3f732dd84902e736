import { DAY_MS, serverDate } from '@/app/lib/serverTime';

/**
 * The server's clock: requests are dated by it, whatever the phone thinks. The offset is measured with the first
 * request of a run, and anew once the phone's clock has been set, as phones do by themselves when they find a network. A
 * measurement that failed is tried again before the next request.
 */
let offset: number | undefined;
/** Between the phone's clock and its uptime when the offset was measured. */
let lead = 0;
/** The offset in seconds if the server had answered at the last moment: by a smaller one, issues would end too early. */
let mostLead: number | undefined;
let measuring: Promise<void> | undefined;

/** Epoch milliseconds by the server's clock. */
export const serverNow = () => Date.now() - (offset ?? 0);
export const serverSeconds = () => Math.round(serverNow() / 1000);

/** The platform's date so many days before its today. */
export const serverDaysAgo = (days: number) => serverDate(serverNow() - days * DAY_MS);
export const serverToday = () => serverDaysAgo(0);

/** Whole seconds by which the phone's clock is ahead at most; undefined while nobody knows. */
export const phoneLead = () => mostLead;

/** Tells the server's epoch seconds, and when the question left the phone. */
type Ask = () => Promise<{ timestamp: number; leftAt: number }>;

const leadNow = () => Date.now() - performance.now();
/** Clocks drift a little, and on some phones the uptime stands still in sleep. */
const wasSet = () => Math.abs(leadNow() - lead) > 5000;

export const measureOnce = (ask: Ask) => (offset === undefined || wasSet() ? measure(ask) : Promise.resolve());

export function measure(ask: Ask): Promise<void> {
  measuring ??= ask()
    .then(({ timestamp, leftAt }) => {
      if (!timestamp) return;
      const arrivedAt = Date.now();
      lead = leadNow();
      mostLead = Math.floor(arrivedAt / 1000 - timestamp);
      offset = arrivedAt - (1000 * timestamp + (arrivedAt - leftAt) / 2);
    })
    .catch(() => undefined)
    .finally(() => {
      measuring = undefined;
    });
  return measuring;
}

/** For tests: as at the start of the client. */
export function forgetClock() {
  offset = undefined;
  mostLead = undefined;
}
