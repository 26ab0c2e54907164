import type { Browser, Page } from 'playwright-core';
import { PHONE } from '../../chrome.mjs';

/** How many times slower the emulated phone is than this computer. */
const SLOWDOWN = 4;

interface Options {
  name: string;
  url: string;
  /** The entries of `localStorage` when a user is signed in. */
  session: Record<string, string>;
  /** How long the animation before the first screen takes, in milliseconds. `timeUntil` subtracts it. */
  animation: number;
  service: string;
  /** The path of the app's code for phones. */
  phoneBundle: string;
  /** Nuvra's address. `url` may be that of the nearly empty app that Nuvra is compared with. */
  nuvraUrl: string;
}

/** One of the two apps that benchmarks compare: Nuvra, or a nearly empty app. */
export class BenchApp {
  readonly name: string;
  readonly phoneBundle: string;

  constructor(
    private readonly browser: Browser,
    private readonly options: Options,
  ) {
    this.name = options.name;
    this.phoneBundle = options.phoneBundle;
  }

  get service(): string {
    return this.options.service;
  }

  /**
   * Loads the app with empty caches on an emulated slow phone, and closes it after `measure`. With `nuvraPage`, loads
   * that page of Nuvra instead.
   */
  async load<Result>(
    { isSignedIn, nuvraPage }: { isSignedIn: boolean; nuvraPage?: string },
    measure: (page: Page) => Promise<Result>,
  ) {
    const { nuvraUrl, session, service } = this.options;
    const url = nuvraPage ? nuvraUrl + nuvraPage : this.options.url;
    const context = await this.browser.newContext(PHONE);
    try {
      await context.addInitScript(
        ([address, stored]) => {
          Object.assign(globalThis, { NUVRA_SERVICE: address });
          for (const [key, value] of Object.entries(stored)) localStorage.setItem(key, value);
        },
        [service, isSignedIn ? session : {}] as const,
      );
      const page = await context.newPage();
      const devTools = await context.newCDPSession(page);
      await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
      await page.goto(url, { waitUntil: 'commit' });
      return await measure(page);
    } finally {
      await context.close();
    }
  }

  /** Milliseconds from opening the page until this element appears, without the animation before the first screen. */
  async timeUntil(page: Page, selector: string): Promise<number> {
    const time = await page.waitForFunction(
      (expected) => document.querySelector(expected) && performance.now(),
      selector,
      { polling: 'raf', timeout: 60_000 },
    );
    return Number(await time.jsonValue()) - this.options.animation;
  }
}
