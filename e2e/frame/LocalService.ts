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
 * Several services draw pictures side by side. One thread in each is enough, and less memory; and that isn't handed
 * back after every picture, as fetching it again takes half as long as drawing.
 */
const FRUGAL = { UV_THREADPOOL_SIZE: '1', MALLOC_ARENA_MAX: '1', MIMALLOC_PURGE_DELAY: '-1' };

/** A service whose world nobody else changes. */
export class LocalService {
  private constructor(
    readonly url: string,
    private readonly process: ChildProcess,
  ) {}

  static async start(): Promise<LocalService> {
    const port = await freePort();
    // With the options of this process, which runs TypeScript too.
    const child = spawn(process.execPath, [...process.execArgv, 'service/server.ts'], {
      env: {
        ...process.env,
        ...FRUGAL,
        PORT: String(port),
        SERVICE_SEED: 'journey',
        SERVICE_SECRET: 'journey',
      },
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    const ended = once(child, 'exit').then(() => {
      throw new Error('The local service ended at its start');
    });
    ended.catch(() => {});
    // It says where it listens once it does.
    await Promise.race([once(child.stdout, 'data'), ended]);
    return new LocalService(`http://localhost:${port}`, child);
  }

  /** Begins with the first world again. Quicker than another service, which would draw all cards anew. */
  async restart({ isLean = false }: { isLean?: boolean }) {
    await this.do('restart');
    await this.do('lean', { lean: isLean ? 'yes' : 'no' });
  }

  stop() {
    this.process.kill();
  }

  private async call<Answer>(path: string, body?: object): Promise<Answer> {
    const response = await fetch(`${this.url}${path}`, {
      method: body ? 'POST' : 'GET',
      headers: { 'Content-Type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    const envelope: { success: boolean; data: Answer; error?: string } = await response.json();
    if (!envelope.success) throw new Error(`${path}: ${envelope.error}`);
    return envelope.data;
  }

  /** Signs somebody in and gives what the app keeps of it for its next start. */
  async storedSession({ email, password }: Account = DEMO): Promise<Record<string, string>> {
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

  /** Reads what somebody's app could read: `service.reads<Card>('cards/100001')`. */
  async reads<Answer>(path: string, account?: Account): Promise<Answer> {
    const { 'new:jwt:token': jwt = '' } = await this.storedSession(account);
    const response = await fetch(`${this.url}/api/v1/${path}`, { headers: { 'X-User-JWT': jwt } });
    return (await response.json()).data;
  }

  /** Lets calls go wrong: `{ path: 'packs/buy', kind: 'refuse', error: 'Sold out', times: 1 }`. */
  fault(fault: Partial<Omit<Fault, 'id'>>) {
    return this.do('fault', fault);
  }

  /** Any action of the service's development page, by the last part of its address. */
  do(action: string, fields: object = {}) {
    return this.call<unknown>(`/dev/${action}`, fields);
  }

  /** Any list of the development page: the codes that were emailed, the calls of the app … */
  list<Row>(name: string) {
    return this.call<Row[]>(`/dev/${name}`);
  }
}
