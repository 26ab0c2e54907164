import { createContext, runInContext, type Script } from 'node:vm';

/** Removes features of Node that the phones' JavaScript engine may lack, so that code that uses them fails here too. */
const REMOVE_UNSUPPORTED = `
  for (const name of ['toReversed', 'toSorted', 'toSpliced', 'with']) delete Array.prototype[name];
  delete Array.fromAsync;
  delete Object.groupBy;
  delete Map.groupBy;
  for (const name of Object.getOwnPropertyNames(Intl)) {
    if (!['Collator', 'DateTimeFormat', 'NumberFormat'].includes(name)) delete Intl[name];
  }
`;

/** Stands in for functions while data is copied as JSON. */
const FUNCTION = 'a function';

/** The JavaScript engine of a simulated phone. The app's code runs in it with its own global objects. */
export class Engine {
  private readonly globals = createContext({});
  private readonly parse: (json: string) => unknown;

  constructor() {
    runInContext(`globalThis.global = globalThis; ${REMOVE_UNSUPPORTED}`, this.globals);
    this.parse = runInContext(
      `(json) => JSON.parse(json, (_, value) => (value === '${FUNCTION}' ? () => {} : value))`,
      this.globals,
    );
  }

  define(globals: object) {
    Object.assign(this.globals, globals);
  }

  run(script: Script) {
    script.runInContext(this.globals);
  }

  /**
   * Copies data into the app's context. Without a copy, checks such as `value instanceof Object` would fail in the app.
   * Functions become functions that do nothing.
   */
  copy<Data extends object>(data: Data): Data {
    const json = JSON.stringify(data, (_, value) => (typeof value === 'function' ? FUNCTION : value));
    return this.parse(json) as Data;
  }

  call(name: string, ...args: unknown[]) {
    Reflect.get(this.globals, name)(...this.copy(args));
  }
}
