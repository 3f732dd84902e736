import type { CDPSession, Page } from 'playwright-core';
import type { SandboxOptions } from '../../sandbox/sandbox';
import { newPhonePage, openPhone } from '../../test/browser/support/phone';
import { serveClient } from '../../test/browser/support/serveClient';
import { buildPage } from './builds';
import { installClocks } from './clocks';

export const SLOWER = 4;

const sessions = new WeakMap<Page, CDPSession>();

/** From here on the page runs as on a cheap phone. Call it once the way to what is measured has been gone. */
export async function slowDown(page: Page) {
  if (sessions.has(page)) return;
  const session = await page.context().newCDPSession(page);
  sessions.set(page, session);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
}

/** The phone of the browser tests, and pages to hold beside it. */
export async function openBench(site?: SandboxOptions) {
  const phone = await openPhone(site);
  await installClocks(phone.page);
  const servers: { close: () => Promise<void> }[] = [];

  /** Slow, and cold: it has never seen the client. */
  async function newPage() {
    const page = await newPhonePage(phone.browser);
    await installClocks(page);
    await slowDown(page);
    return page;
  }

  /** The address of a file of `pages/`. */
  async function serve(name: string) {
    const server = await serveClient(phone.sandbox, buildPage(name));
    servers.push(server);
    return server.address;
  }

  return {
    ...phone,
    newPage,
    serve,
    /** Opens a file of `pages/`, and waits for a text in it. */
    async open(name: string, text: string) {
      const address = await serve(name);
      const page = await newPage();
      await page.goto(address);
      await page.getByText(text).first().waitFor();
      return page;
    },
    async close() {
      await phone.close();
      await Promise.all(servers.map((server) => server.close()));
    },
  };
}

export type Bench = Awaited<ReturnType<typeof openBench>>;
