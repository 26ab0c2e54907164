import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer } from 'node:net';
import type { Fault } from '@service/core/faults';
import { DEMO } from '@service/world/seedUsers';

export type Account = Pick<typeof DEMO, 'email' | 'password'>;

export async function freePort(): Promise<number> {
  const server = createServer().listen(0);
  await once(server, 'listening');
  const address = server.address();
  server.close();
  if (address === null || typeof address === 'string') throw new Error('No free port');
  return address.port;
}

/**
 * Several services render images at the same time, so one thread for each is enough and saves memory. The delay of -1
 * keeps memory for the next image: returning it to the system every time makes rendering much slower.
 */
const LOW_MEMORY = { UV_THREADPOOL_SIZE: '1', MALLOC_ARENA_MAX: '1', MIMALLOC_PURGE_DELAY: '-1' };

export class LocalService {
  private constructor(
    readonly url: string,
    private readonly process: ChildProcess,
  ) {}

  static async start(): Promise<LocalService> {
    const port = await freePort();
    // Pass on this process's options, which let the new process run TypeScript.
    const child = spawn(process.execPath, [...process.execArgv, 'service/server.ts'], {
      env: {
        ...process.env,
        ...LOW_MEMORY,
        PORT: String(port),
        SERVICE_SEED: 'journey',
        SERVICE_SECRET: 'journey',
      },
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    const failure = once(child, 'exit').then(() => {
      throw new Error('The local service failed to start');
    });
    failure.catch(() => {});
    // The service prints its address once it accepts requests.
    await Promise.race([once(child.stdout, 'data'), failure]);
    return new LocalService(`http://localhost:${port}`, child);
  }

  /** Resets all data. Faster than starting a new service. */
  async restart({ isLean = false }: { isLean?: boolean }) {
    await this.do('restart');
    await this.do('lean', { lean: isLean ? 'yes' : 'no' });
  }

  stop() {
    this.process.kill();
  }

  private async call<Data>(path: string, body?: object): Promise<Data> {
    const response = await fetch(`${this.url}${path}`, {
      method: body ? 'POST' : 'GET',
      headers: { 'Content-Type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    const envelope: { success: boolean; data: Data; error?: string } = await response.json();
    if (!envelope.success) throw new Error(`${path}: ${envelope.error}`);
    return envelope.data;
  }

  /** Signs in and returns entries for `localStorage` with which the app starts signed in. */
  async fetchStoredSession({ email, password }: Account = DEMO): Promise<Record<string, string>> {
    const { jwt, refreshToken, expires, user } = await this.call<{
      jwt: string;
      refreshToken: string;
      expires: number;
      user: object;
    }>('/api/v1/auth/login', { email, password, device: 'android' });
    return {
      'new:jwt:token': jwt,
      'new:jwt:refresh': refreshToken,
      'new:jwt:expires': new Date(expires * 1000).toISOString(),
      'new:user': JSON.stringify(user),
    };
  }

  /** Sends a GET request as a signed-in user, by default the demo user: `service.get<Card>('cards/100001')`. */
  async get<Data>(path: string, account?: Account): Promise<Data> {
    const { 'new:jwt:token': jwt = '' } = await this.fetchStoredSession(account);
    const response = await fetch(`${this.url}/api/v1/${path}`, { headers: { 'X-User-JWT': jwt } });
    return (await response.json()).data;
  }

  /** Makes requests fail or slows them down: `{ path: 'packs/buy', kind: 'refuse', error: 'Sold out', times: 1 }`. */
  injectFault(fault: Partial<Omit<Fault, 'id'>>) {
    return this.do('fault', fault);
  }

  /** Runs an action of the service's `/dev` page, by the last part of its address: `service.do('clear-faults')`. */
  do(action: string, fields: object = {}) {
    return this.call<unknown>(`/dev/${action}`, fields);
  }

  /** Returns a list of the service's `/dev` page, such as the emailed codes: `service.list('mails')`. */
  list<Row>(name: string) {
    return this.call<Row[]>(`/dev/${name}`);
  }
}
