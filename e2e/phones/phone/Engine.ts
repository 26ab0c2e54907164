import { createContext, runInContext, type Script } from 'node:vm';

/** What Node has and the phones' engine lacks: code that uses it must fail here as well. */
const LACKING = `
  for (const name of ['toReversed', 'toSorted', 'toSpliced', 'with']) delete Array.prototype[name];
  delete Array.fromAsync;
  delete Object.groupBy;
  delete Map.groupBy;
  for (const name of Object.getOwnPropertyNames(Intl)) {
    if (!['Collator', 'DateTimeFormat', 'NumberFormat'].includes(name)) delete Intl[name];
  }
`;

/** Stands for any function on its way into the app. */
const FUNCTION = 'a function';

/** Runs the app's code among globals of its own. */
export class Engine {
  private readonly globals = createContext({});
  private readonly parse: (json: string) => unknown;

  constructor() {
    runInContext(`globalThis.global = globalThis; ${LACKING}`, this.globals);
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
   * Gives the app a copy, as phones do: an object from out here wouldn't pass for one of its own. Functions in it do
   * nothing.
   */
  give<Data extends object>(data: Data): Data {
    const json = JSON.stringify(data, (_, value) => (typeof value === 'function' ? FUNCTION : value));
    return this.parse(json) as Data;
  }

  /** Calls what the app has put among its globals. */
  call(name: string, ...args: unknown[]) {
    Reflect.get(this.globals, name)(...this.give(args));
  }
}
