import { setTimeout as wait } from 'node:timers/promises';

/**
 * What can go wrong with a call:
 * - 'refuse': it fails with an error message.
 * - 'slow': it runs after a delay.
 * - 'drop': the connection breaks before it runs.
 * - 'lose': it runs, but its response is lost.
 * - 'late': a gateway reports a timeout, and the call runs only after that.
 * - 'garbage': it doesn't run, and the response isn't JSON.
 */
export const FAULT_KINDS = ['refuse', 'slow', 'drop', 'lose', 'late', 'garbage'] as const;

/** Disrupts calls on purpose, to test how the app handles it. */
export interface Fault {
  id: number;
  /**
   * The affected calls, by their path, such as 'spinner'. 'spinner*' includes longer paths, and 'GET spinner' excludes
   * other methods.
   */
  path: string;
  kind: (typeof FAULT_KINDS)[number];
  /** Error message of the response if `kind` is 'refuse'. */
  error: string;
  /** Error code of the response if `kind` is 'refuse'. May be empty. */
  errorCode: string;
  /** HTTP status of the response if `kind` is 'refuse'. Use 503 for a service that is down. */
  status: number;
  /** Delay if `kind` is 'slow' or 'late'. */
  seconds: number;
  /** How many more calls are affected. If absent, the fault stays until it is cleared. */
  times?: number;
}

/** Thrown to end a connection without a response. */
export class DroppedConnection extends Error {
  constructor() {
    super('The connection was dropped.');
    this.name = 'DroppedConnection';
  }
}

export const gatewayPage = (status: number) => new Response('<html>The gateway gave up</html>', { status });

export type Faults = ReturnType<typeof createFaults>;

export function createFaults() {
  let faults: Fault[] = [];
  let count = 0;

  const matches = ({ path }: Fault, method: string, address: string) => {
    const call = path.includes(' ') ? `${method} ${address}` : address;
    return path.endsWith('*') ? call.startsWith(path.slice(0, -1)) : call === path.replace(/\/$/, '');
  };

  return {
    list: (): readonly Fault[] => faults,
    add(fault: Partial<Omit<Fault, 'id'>>) {
      count += 1;
      const defaults = {
        path: '*',
        kind: 'refuse',
        error: 'Something went wrong.',
        errorCode: '',
        status: 400,
      } as const;
      faults.push({ id: count, seconds: 3, ...defaults, ...fault });
    },
    remove(id: number) {
      faults = faults.filter((fault) => fault.id !== id);
    },
    clear() {
      faults = [];
    },

    /**
     * Applies the first matching fault, if any. Returns the response to send instead, 'lose' to lose the response, or a
     * number to report a timeout and run the call that many seconds later.
     */
    async apply(method: string, path: string): Promise<Response | 'lose' | number | undefined> {
      const fault = faults.find((one) => matches(one, method, path));
      if (!fault) return undefined;
      if (fault.times !== undefined) {
        fault.times -= 1;
        if (fault.times < 1) this.remove(fault.id);
      }
      if (fault.kind === 'drop') throw new DroppedConnection();
      if (fault.kind === 'lose') return 'lose';
      if (fault.kind === 'late') return fault.seconds;
      if (fault.kind === 'garbage') return gatewayPage(502);
      if (fault.kind === 'refuse') {
        const { error, errorCode, status } = fault;
        return Response.json({ success: false, data: null, error, errorCode }, { status });
      }
      await wait(fault.seconds * 1000);
      return undefined;
    },
  };
}
