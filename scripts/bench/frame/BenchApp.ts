import type { Browser, Page } from 'playwright-core';
import { PHONE } from '../../chrome.mjs';

/** How much slower than this machine the measured phone's processor is. */
const SLOWDOWN = 4;

interface Description {
  name: string;
  url: string;
  /** What the browser has stored when somebody is signed in. */
  session: Record<string, string>;
  /** Milliseconds of animation that are prescribed before the first screen; they don't count as waiting. */
  animation: number;
  service: string;
  /** The JavaScript of its phone app. */
  phoneBundle: string;
  /** Where this app is, whichever of the two is measured: its developer's pages compare parts of it. */
  ownUrl: string;
}

/** One of the two apps that a measurement runs against: this one, or an empty one of the same stack. */
export class BenchApp {
  readonly name: string;
  readonly phoneBundle: string;

  constructor(
    private readonly browser: Browser,
    private readonly description: Description,
  ) {
    this.name = description.name;
    this.phoneBundle = description.phoneBundle;
  }

  /** The local service that this app talks to. */
  get service(): string {
    return this.description.service;
  }

  /** Loads the app with empty caches on a slow processor, and closes it when `measure` is done. */
  async load<Result>(
    { signedIn, ownPage }: { signedIn: boolean; ownPage?: string },
    measure: (page: Page) => Promise<Result>,
  ) {
    const { ownUrl, session, service } = this.description;
    const url = ownPage ? ownUrl + ownPage : this.description.url;
    const context = await this.browser.newContext(PHONE);
    try {
      await context.addInitScript(
        ([address, stored]) => {
          Object.assign(globalThis, { NUVRA_SERVICE: address });
          for (const [key, value] of Object.entries(stored)) localStorage.setItem(key, value);
        },
        [service, signedIn ? session : {}] as const,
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

  /** Milliseconds from the address to the first frame with this element, without prescribed animations. */
  async timeUntil(page: Page, selector: string): Promise<number> {
    const appeared = await page.waitForFunction(
      (wanted) => document.querySelector(wanted) && performance.now(),
      selector,
      { polling: 'raf', timeout: 60_000 },
    );
    return Number(await appeared.jsonValue()) - this.description.animation;
  }
}
