import { createService, type Service, type ServiceOptions } from '@service/createService';
import { DEMO } from '@service/world/seedUsers';
import { notifyManager } from '@tanstack/react-query';
import type { LoginResponse } from '@/data/records';
import { setTransport } from '@/platform/http';
import { storage } from '@/platform/storage';
import { openSocketTo } from './openSocketTo';

let latest: Service | undefined;

/** Whatever else a test looks at, the app may ask for nothing that nobody promised. */
afterEach(() => {
  const breaches = latest?.lean?.breaches.splice(0) ?? [];
  expect([...new Set(breaches)]).toEqual([]);
});

/**
 * A fresh service in the test's own process, which all of the app's requests and live connections reach:
 * real answers, no mocks. `dev` does what the service's development page does, such as letting calls fail.
 */
export function startService(options: ServiceOptions = {}) {
  // Cached answers reach the components at once, so within the `act` that waits for them.
  notifyManager.setScheduler(queueMicrotask);
  const service = createService({ seed: 'test', lean: {}, ...options });
  latest = service;
  const requests: Request[] = [];
  const calls: string[] = [];

  const answer: typeof fetch = (input, init) => {
    const request = new Request(input, init);
    requests.push(request.clone());
    calls.push(`${request.method} ${request.url.replace(/^.*\/api\/v1\//, '')}`);
    return service.fetch(request);
  };
  setTransport(answer, openSocketTo(service));

  const post = async (address: string, body: object) => {
    const headers = { 'Content-Type': 'application/json' };
    const request = new Request(`http://localhost:4000/${address}`, {
      method: 'POST',
      headers,
      body: JSON.stringify(body),
    });
    const envelope = await (await service.fetch(request)).json();
    if (!envelope.success) throw new Error(`${address}: ${envelope.error}`);
    return envelope.data;
  };

  return {
    service,
    world: service.world,
    /** What the app has sent, in order. */
    requests,
    /** The same in short: 'GET user/funds'. */
    calls,
    dev: (action: string, fields: object = {}) => post(`dev/${action}`, fields),

    /** Signs in and stores the session's tokens as the app does. */
    async signIn({ email, password }: { email: string; password: string } = DEMO): Promise<LoginResponse> {
      const session: LoginResponse = await post('api/v1/auth/login', { email, password, device: 'ios' });
      await storage.setItem('new:jwt:token', session.jwt);
      await storage.setItem('new:jwt:refresh', session.refreshToken);
      return session;
    },
  };
}

export type Connection = ReturnType<typeof startService>;
