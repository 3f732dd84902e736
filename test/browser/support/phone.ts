import { type Browser, type BrowserContext, chromium, type Locator, type Page } from 'playwright-core';
import { type Sandbox, type SandboxOptions, startSandbox } from '../../../sandbox/sandbox';
import { aheadOfMachine, clockScript } from '../../support/clock';
import { serveClient } from './serveClient';
import { pauseBetweenTaps } from './taps';

/** Inside the page: on a loaded machine the countdown ends before a tap from outside arrives. */
const SKIP_SPLASH = `(() => {
  const skip = [...document.querySelectorAll('[role=button]')].find((one) => one.textContent.startsWith('跳过'));
  skip?.click();
  return Boolean(skip ?? document.querySelector('[role=tab]'));
})()`;

/**
 * A phone-sized browser with the client, and a stand-in server of its own. `close` it when done.
 *
 *   const phone = await openPhone();
 *   await phone.start();
 *   await phone.see('购彩大厅').tap();
 */
export async function openPhone({
  width = 390,
  height = 844,
  beside,
  isDesktop = false,
  ...options
}: PhoneOptions = {}) {
  const sandbox = beside ?? (await startSandbox(options));
  const client = await serveClient(sandbox);
  const browser: Browser = await chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    ignoreDefaultArgs: isDesktop ? ['--hide-scrollbars'] : [],
  });
  const page = await newPhonePage(browser, { width, height }, !isDesktop);
  const troubles: string[] = [];
  page.on('pageerror', (error) => troubles.push(String(error)));
  // What the guard around a screen has caught is only written there.
  page.on('console', (message) => {
    if (message.type() === 'error' && !/^Failed to load resource/.test(message.text())) troubles.push(message.text());
  });

  /** What shows on top, by its text. Screens below stay in the document, hidden. */
  const see = (text: string | RegExp, exact = true): Locator =>
    page.getByText(text, { exact }).filter({ visible: true }).last();
  const button = (name: string | RegExp): Locator =>
    page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
  const field = (name: string | RegExp): Locator =>
    page.getByPlaceholder(name, { exact: true }).filter({ visible: true }).last();
  const tab = (name: string): Locator => page.getByRole('tab', { name, exact: true }).filter({ visible: true }).last();

  const skipSplash = async () => void (await page.waitForFunction(SKIP_SPLASH));

  return {
    sandbox,
    browser,
    address: client.address,
    page,
    see,
    button,
    field,
    tab,
    /** Buttons, one after the other. */
    async tap(...names: (string | RegExp)[]) {
      for (const name of names) await button(name).tap();
    },
    /** Fields, by their placeholders. */
    async fill(texts: Record<string, string>) {
      for (const [placeholder, text] of Object.entries(texts)) await field(placeholder).fill(text);
    },
    /** Errors that no code has dealt with. */
    troubles,
    /** Loads the client and skips the splash. */
    async start() {
      await page.goto(client.address);
      await skipSplash();
    },
    skipSplash,
    /** The clocks of server and phone jump ahead, also for later loads of the page. */
    async passTime(ms: number) {
      sandbox.control.clock({ ahead: sandbox.control.now() - Date.now() + ms });
      await page.evaluate(clockScript(ms));
      await page.addInitScript(clockScript(ms));
    },
    /** A picture for looking at; the folder isn't part of the project. */
    picture: (name: string) => page.screenshot({ path: `.artifacts/${name}.png` }),
    async close() {
      await browser.close();
      await client.close();
      if (!beside) await sandbox.close();
    },
  };
}

/** A page that shares nothing with any other: no storage, no cache. */
export async function newPhonePage(
  browser: Browser,
  viewport = { width: 390, height: 844 },
  isMobile = true,
): Promise<Page> {
  const context: BrowserContext = await browser.newContext({
    viewport,
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile,
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
  });
  if (aheadOfMachine) await context.addInitScript(clockScript(aheadOfMachine));
  context.setDefaultTimeout(15_000);
  const page = await context.newPage();
  pauseBetweenTaps(page);
  return page;
}

interface PhoneOptions extends SandboxOptions {
  width?: number;
  height?: number;
  /** With scroll bars that take room. */
  isDesktop?: boolean;
  /** Another phone's server, for two people at once. */
  beside?: Sandbox;
}

export type Phone = Awaited<ReturnType<typeof openPhone>>;
