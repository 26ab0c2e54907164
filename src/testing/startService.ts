import { createService, type Service, type ServiceOptions } from '@service/createService';
import { DEMO } from '@service/world/seedUsers';
import { notifyManager } from '@tanstack/react-query';
import type { LoginResponse } from '@/data/records';
import { setTransport } from '@/platform/http';
import { storage } from '@/platform/storage';
import { openSocketTo } from './openSocketTo';

let latest: Service | undefined;

/**
 * Fails the test if the app has sent a request that `service/promised` doesn't list, or if a response lacked a required
 * field.
 */
afterEach(() => {
  const breaches = latest?.lean?.breaches.splice(0) ?? [];
  expect([...new Set(breaches)]).toEqual([]);
});

/**
 * Starts a fresh service in the test's own process and connects the app to it, so that tests get real responses instead
 * of mocks. `dev` does what the service's development page does, such as making requests fail.
 */
export function startService(options: ServiceOptions = {}) {
  // Update components as soon as a query has its data, so that this happens within the test's `act`.
  notifyManager.setScheduler(queueMicrotask);
  const service = createService({ seed: 'test', lean: {}, ...options });
  latest = service;
  const requests: Request[] = [];
  const calls: string[] = [];

  const respond: typeof fetch = (input, init) => {
    const request = new Request(input, init);
    requests.push(request.clone());
    calls.push(`${request.method} ${request.url.replace(/^.*\/api\/v1\//, '')}`);
    return service.fetch(request);
  };
  setTransport(respond, openSocketTo(service));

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
    requests,
    /** The app's requests, such as 'GET user/funds?'. Redux requests always have a "?". */
    calls,
    dev: (action: string, fields: object = {}) => post(`dev/${action}`, fields),

    /** Signs in, and saves the session's tokens as the app does. */
    async signIn({ email, password }: { email: string; password: string } = DEMO): Promise<LoginResponse> {
      const session: LoginResponse = await post('api/v1/auth/login', { email, password, device: 'ios' });
      await storage.setItem('new:jwt:token', session.jwt);
      await storage.setItem('new:jwt:refresh', session.refreshToken);
      return session;
    },
  };
}

export type Connection = ReturnType<typeof startService>;
