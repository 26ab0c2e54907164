import type { Page } from 'playwright-core';
import type { BenchApp } from './BenchApp';

/** A benchmark: the default export of most files in `scripts/bench/`. */
export interface Measurement {
  title: string;
  unit: string;
  /** Measures one app once. Undefined if there is nothing to measure. */
  measure: (app: BenchApp) => Promise<number | undefined>;
}

/** A benchmark that measures only Nuvra, without comparing it with the empty app. Returns a text to print. */
export interface Report {
  report: (app: BenchApp) => Promise<string>;
}

/** For benchmarks that make no sense in the empty app that Nuvra is compared with. */
export const onlyInNuvra =
  (measure: (page: Page) => Promise<number>): Measurement['measure'] =>
  async (app) =>
    app.name === 'empty' ? undefined : app.load({ isSignedIn: true }, measure);
