/**
 * What a value is like:
 * - `'text'`, `'number'`, `'boolean'`, or the name of a record; `'amount'` is a number or a text holding one
 * - `'any'`: free-form, or nothing of it is read
 * - `'…|null'`: may be null
 * - `['X']`: a list in a promised order; `['X', 'any order']`: one whose order nobody promises
 * - `{ 'name?': 'X' }`: the field may be absent or null; `{ '*': 'X' }`: an object with free keys
 */
export type Shape =
  string | readonly [Shape] | readonly [Shape, 'any order'] | { readonly [name: string]: Shape };

/** The names of all parameters, besides `device` and `categoryId`, which every call may carry. */
type Parameters = readonly string[];

export interface PromisedCall {
  query?: Parameters;
  body?: Parameters;
  /** The `data` of the envelope. */
  answer: Shape;
}

/** What one domain of the online service promises: no more than this may the app rely on. */
export interface Promises {
  records: { readonly [name: string]: Shape };
  /** By method and path, `'GET cards/:cardId'`. `'GET market/buy ?page'` is the form with that parameter. */
  calls: { readonly [call: string]: PromisedCall };
  /** The payloads of live events. */
  events?: { readonly [type: string]: Shape };
  /** What an alert's `data` holds, by the alert's type. */
  alertData?: { readonly [type: string]: Shape };
}
