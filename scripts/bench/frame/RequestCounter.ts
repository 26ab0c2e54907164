import type { Page, Route } from 'playwright-core';

/** Longer than what the app puts off for a moment. */
const CALM = 600;

/** Milliseconds by the app's clock from one step to the next. */
const STEP = 5000;

export interface Requests {
  all: number;
  /** The same had been asked for before, and nothing has been changed since. */
  again: number;
  /** The longest chain in which each request waits for the answer to another. */
  sequential: number;
}

/**
 * Counts what the app asks the service for. It holds all requests until no more come, then has them answered one by
 * one, and so on. With a clock that stands still meanwhile, the numbers are the same in every run, however busy the
 * machine is.
 */
export class RequestCounter {
  private held: Route[] = [];
  private underWay = 0;
  private time = Date.now();
  private readonly known = new Set<string>();

  private constructor(private readonly page: Page) {}

  static async create(page: Page, service: string): Promise<RequestCounter> {
    const counter = new RequestCounter(page);
    page.on('request', () => {
      counter.underWay += 1;
    });
    const end = () => {
      counter.underWay -= 1;
    };
    page.on('requestfinished', end);
    page.on('requestfailed', end);
    await page.route(`${service}/api/**`, (route) => void counter.held.push(route));
    return counter;
  }

  /** Until the page has drawn what there is. One that is being loaded has nothing yet. */
  private isDrawn() {
    const idle = () => new Promise((resolve) => requestIdleCallback(resolve));
    return this.page.evaluate(idle).catch(() => undefined);
  }

  /** Until nothing more is asked for, and all code and pictures are there. */
  private async comesToRest() {
    for (let before = -1; before < this.held.length || this.held.length < this.underWay; ) {
      before = this.held.length;
      await this.page.waitForTimeout(CALM);
      await this.isDrawn();
    }
  }

  /** What is asked for until `act` is done and everything has come. */
  async during(act: () => Promise<unknown>): Promise<Requests> {
    this.time += STEP;
    await this.page.clock.setFixedTime(this.time);
    let isDone = false;
    const done = act().finally(() => {
      isDone = true;
    });
    // It is awaited below.
    done.catch(() => undefined);

    const requests = { all: 0, again: 0, sequential: 0 };
    for (let wasDone = false; ; wasDone = isDone) {
      await this.comesToRest();
      const routes = this.held.splice(0);
      if (routes.length === 0 && wasDone) break;
      if (routes.length > 0) requests.sequential += 1;
      for (const route of routes) {
        requests.all += 1;
        if (this.isAgain(route)) requests.again += 1;
        await route.fulfill({ response: await route.fetch() });
        await this.isDrawn();
      }
    }
    await done;
    return requests;
  }

  private isAgain(route: Route): boolean {
    const method = route.request().method();
    const what = `${method} ${route.request().url()}`;
    const isAgain = this.known.has(what);
    if (method !== 'GET') this.known.clear();
    this.known.add(what);
    return isAgain;
  }
}
