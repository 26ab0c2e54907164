import { setTimeout as wait } from 'node:timers/promises';

/**
 * `lose`: the call does its work, and its answer is lost on the way. `late`: a gateway gives up waiting, and the call
 * does its work only afterwards.
 */
export const FAULT_KINDS = ['refuse', 'slow', 'drop', 'lose', 'late', 'garbage'] as const;

/** Something that goes wrong on purpose. */
export interface Fault {
  id: number;
  /**
   * A path after the API's base address, 'spinner'; a '*' at its end stands for any rest. 'GET spinner' leaves other
   * methods alone.
   */
  path: string;
  kind: (typeof FAULT_KINDS)[number];
  /** For a refusal: its text and code. */
  error: string;
  errorCode: string;
  /** A refusal's HTTP status: 503 is a service that is down. */
  status: number;
  /** For a slow answer, and for work that is done late. */
  seconds: number;
  /** How many more calls it hits; absent: until it is taken away. */
  times?: number;
}

/** Thrown for a connection that ends without an answer. */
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

  const hits = ({ path }: Fault, method: string, address: string) => {
    const asked = path.includes(' ') ? `${method} ${address}` : address;
    return path.endsWith('*') ? asked.startsWith(path.slice(0, -1)) : asked === path.replace(/\/$/, '');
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
     * The answer of the first fault that hits the path, if any. 'lose' lets the call do its work first, and a number
     * lets it do that so many seconds later.
     */
    async answer(method: string, path: string): Promise<Response | 'lose' | number | undefined> {
      const fault = faults.find((one) => hits(one, method, path));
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
