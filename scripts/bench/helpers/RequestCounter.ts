import type { Page, Route } from 'playwright-core';

/** The app counts as idle after this many milliseconds without a new request. */
const IDLE_TIME = 600;

/** How far the app's clock advances before each of the user's actions, in milliseconds. */
const STEP = 5000;

export interface Requests {
  all: number;
  /** Requests that were sent again although nothing had changed in between. */
  repeated: number;
  /** In how many rounds the requests were sent. Requests that need another one's response are in a later round. */
  sequential: number;
}

/**
 * Counts the app's requests to the service. To get the same numbers on a busy machine, it stops the app's clock, and
 * responds only once the app sends no more requests.
 */
export class RequestCounter {
  private held: Route[] = [];
  private running = 0;
  private time = Date.now();
  private readonly known = new Set<string>();

  private constructor(private readonly page: Page) {}

  static async create(page: Page, service: string): Promise<RequestCounter> {
    const counter = new RequestCounter(page);
    page.on('request', () => {
      counter.running += 1;
    });
    const onEnd = () => {
      counter.running -= 1;
    };
    page.on('requestfinished', onEnd);
    page.on('requestfailed', onEnd);
    await page.route(`${service}/api/**`, (route) => void counter.held.push(route));
    return counter;
  }

  /** Fails silently while the page is reloading. */
  private waitUntilRendered() {
    const idle = () => new Promise((resolve) => requestIdleCallback(resolve));
    return this.page.evaluate(idle).catch(() => undefined);
  }

  /** Waits until the app sends no more requests, and all code and images have loaded. */
  private async waitUntilIdle() {
    for (let before = -1; before < this.held.length || this.held.length < this.running; ) {
      before = this.held.length;
      await this.page.waitForTimeout(IDLE_TIME);
      await this.waitUntilRendered();
    }
  }

  async during(act: () => Promise<unknown>): Promise<Requests> {
    this.time += STEP;
    await this.page.clock.setFixedTime(this.time);
    let isDone = false;
    const done = act().finally(() => {
      isDone = true;
    });
    // Avoids a warning about an unhandled rejection. The error is thrown at `await done`.
    done.catch(() => undefined);

    const requests = { all: 0, repeated: 0, sequential: 0 };
    for (let wasDone = false; ; wasDone = isDone) {
      await this.waitUntilIdle();
      const routes = this.held.splice(0);
      if (routes.length === 0 && wasDone) break;
      if (routes.length > 0) requests.sequential += 1;
      for (const route of routes) {
        requests.all += 1;
        if (this.isRepeated(route)) requests.repeated += 1;
        await route.fulfill({ response: await route.fetch() });
        await this.waitUntilRendered();
      }
    }
    await done;
    return requests;
  }

  private isRepeated(route: Route): boolean {
    const method = route.request().method();
    const request = `${method} ${route.request().url()}`;
    const isRepeated = this.known.has(request);
    if (method !== 'GET') this.known.clear();
    this.known.add(request);
    return isRepeated;
  }
}
