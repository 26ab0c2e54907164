/**
 * The type of a value:
 * - `'text'`, `'number'`, `'boolean'`, or the name of a record
 * - `'amount'`: a number, which may be sent as text
 * - `'any'`: anything, or something that the app doesn't read
 * - `'X|null'`: may be null
 * - `['X']`: a list in a fixed order
 * - `['X', 'any order']`: a list whose order may change at any time
 * - `{ name: 'X', 'other?': 'X' }`: an object. `other` may be absent or null.
 * - `{ '*': 'X' }`: an object with any keys
 */
export type Shape =
  string | readonly [Shape] | readonly [Shape, 'any order'] | { readonly [name: string]: Shape };

/** Names of all parameters. Optional ones end in '?'. Every call may also have `device` and `categoryId`. */
type Parameters = readonly string[];

export interface PromisedCall {
  query?: Parameters;
  body?: Parameters;
  /** The response's `data`. */
  answer: Shape;
}

/**
 * What the online service promises. The app must not rely on anything else. The types in `src/data/records/` explain
 * what the fields mean.
 */
export interface Promises {
  records: { readonly [name: string]: Shape };
  /**
   * By method and path: 'GET cards/:cardId'. If a call responds differently with a query parameter, that form has its
   * own entry: 'GET market/buy ?page'.
   */
  calls: { readonly [call: string]: PromisedCall };
  /** Payloads of live events, by type. */
  events?: { readonly [type: string]: Shape };
  alertData?: { readonly [type: string]: Shape };
}
