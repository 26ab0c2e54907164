import type { BenchApp } from './BenchApp';

/** The default export of every `scripts/bench/<name>.ts`. */
export interface Measurement {
  title: string;
  unit: string;
  /** One round for one app. Undefined for the empty app when it has nothing to compare with. */
  measure: (app: BenchApp) => Promise<number | undefined>;
}
