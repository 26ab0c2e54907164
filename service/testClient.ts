/*
 * Lets tests call the service's `fetch` directly, without opening a port. A client wraps one
 * service and an optional session token, and its shortcuts for the HTTP methods all go through
 * `call`. `signIn` logs in with a client that has no token, then builds a second one around the
 * token it gets.
 */
import type { ApiEnvelope } from '@/network/types';
import type { Service } from './createService';
import { DEMO } from './world/seedUsers';

const API = 'http://localhost:4000/api/v1/';

export type TestClient = ReturnType<typeof createClient>;

/** Calls a service in the test's own process, as the app would. Use `signIn` for a signed-in client. */
export function createClient(service: Service, jwt?: string) {
  // `headers` is spread last, so a test can replace the content type or the token for a single
  // call.
  async function call<Data>(
    method: string,
    path: string,
    body?: unknown,
    headers: Record<string, string> = {},
  ) {
    const response = await service.fetch(
      new Request(`${API}${path}`, {
        method,
        headers: { 'Content-Type': 'application/json', ...(jwt ? { 'X-User-JWT': jwt } : {}), ...headers },
        body: body === undefined ? undefined : JSON.stringify(body),
      }),
    );
    // The body must be JSON, also for failures; anything else makes the call reject.
    const envelope: ApiEnvelope<Data> = JSON.parse(await response.text());
    return { status: response.status, ...envelope };
  }
  return {
    jwt,
    call,
    get: <Data>(path: string) => call<Data>('GET', path),
    post: <Data>(path: string, body?: unknown) => call<Data>('POST', path, body),
    patch: <Data>(path: string, body?: unknown) => call<Data>('PATCH', path, body),
    delete: <Data>(path: string) => call<Data>('DELETE', path),
  };
}

/**
 * Throws if the login is refused, so that a test stops here and not at a later call.
 */
export async function signIn(service: Service, { email, password } = DEMO) {
  const credentials = { email, password, device: 'ios' };
  const response = await createClient(service).post<{ jwt: string }>('auth/login', credentials);
  if (!response.success) throw new Error(response.error);
  return createClient(service, response.data.jwt);
}
