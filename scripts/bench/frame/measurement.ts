import type { Page } from 'playwright-core';
import type { BenchApp } from './BenchApp';

/** The default export of every `scripts/bench/<name>.ts`. */
export interface Measurement {
  title: string;
  unit: string;
  /** One round for one app. Undefined for the empty app when it has nothing to compare with. */
  measure: (app: BenchApp) => Promise<number | undefined>;
}

/** The other kind of export: a table of numbers that are the same in every run, as text. */
export interface Report {
  report: (app: BenchApp) => Promise<string>;
}

/** For what the empty app has nothing to compare with: one round with somebody signed in. */
export const inOwnApp =
  (measure: (page: Page) => Promise<number>): Measurement['measure'] =>
  async (app) =>
    app.name === 'empty' ? undefined : app.load({ signedIn: true }, measure);
