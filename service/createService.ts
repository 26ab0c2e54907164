import { randomBytes } from 'node:crypto';
import type { Context } from 'hono';
import { bodyLimit } from 'hono/body-limit';
import { cors } from 'hono/cors';
import { Hono } from 'hono/quick';
import { withPageBridge } from '@/platform/pageBridge';
import { createApi } from './core/api';
import { createFaults, DroppedConnection, gatewayPage } from './core/faults';
import { createLean, type Lean, type LeanOptions } from './core/lean';
import { Refusal } from './core/Refusal';
import { type ClientSocket, createSockets, type SocketListener } from './core/sockets';
import { createTokens } from './core/tokens';
import { createDevTools } from './dev/devTools';
import { addDevPage } from './dev/page';
import { DOMAINS } from './domains';
import { withHost } from './world/addresses';
import { createWorld, type World, type WorldOptions } from './world/World';

const API_PATH = '/api/v1';
const MAX_BODY_BYTES = 8 * 1024 * 1024;

export interface ServiceOptions extends Pick<WorldOptions, 'isRivalActive'> {
  seed?: string;
  /** Returns the time in milliseconds since 1970. */
  now?: () => number;
  /** Signs the session tokens. If it stays the same, the sample users stay signed in when the service restarts. */
  secret?: string;
  /** Makes the service lean: it sends only what `service/promised` lists. By default, it sends complete records. */
  lean?: LeanOptions;
}

export interface Service {
  /** Rejects only if the connection should break. */
  fetch(request: Request): Promise<Response>;
  /** `path` is relative to the API's URL, such as 'live'. */
  connect(path: string, listener: SocketListener, origin?: string): ClientSocket;
  /** A reset at `/dev` replaces this object. */
  readonly world: World;
  /** Undefined while the service sends complete records. */
  readonly lean: Lean | undefined;
}

const failure = (error: string, errorCode: string | undefined, status: number) =>
  Response.json({ success: false, data: null, error, errorCode }, { status });

/** Rethrows `DroppedConnection`, since it needs no response. */
function failureOf(error: unknown): Response {
  if (error instanceof DroppedConnection) throw error;
  if (error instanceof Refusal) return failure(error.message, error.errorCode, error.status);
  console.error(error);
  return failure('Something went wrong. Please try again.', undefined, 500);
}

async function bodyOf({ req }: Context): Promise<unknown> {
  if (req.method === 'GET') return undefined;
  if (req.header('content-type')?.includes('form')) return req.parseBody();
  return JSON.parse((await req.text()) || '{}');
}

async function createLeanResponse(lean: Lean, { req, res }: Context, path: string): Promise<Response> {
  const envelope = await res.json();
  if (!envelope.success) return Response.json(envelope, { status: res.status });
  return Response.json({ ...envelope, data: lean.answer(req.raw, path, envelope.data) });
}

export function createService({
  seed = 'nuvra',
  now = Date.now,
  secret = randomBytes(32).toString('hex'),
  isRivalActive,
  lean: leanOptions,
}: ServiceOptions = {}): Service {
  /** How far the clock has been moved forward at `/dev`, in milliseconds. */
  let skippedTime = 0;
  const time = () => now() + skippedTime;
  const tokens = createTokens(secret, time);
  const faults = createFaults();
  let lean: Lean | undefined = leanOptions && createLean(leanOptions);

  function start() {
    const world = createWorld({ seed, now: time, isRivalActive });
    // Use 'hono/quick': the default router first compiles all routes, which would slow down the tests.
    const web = new Hono({ strict: false });
    const calls = new Hono({ strict: false });
    const sockets = createSockets(world, tokens);
    const dev = createDevTools();

    web.use(
      cors({
        origin: '*',
        allowHeaders: ['Accept', 'Content-Type', 'X-User-JWT', 'x-user-2fa-code'],
        allowMethods: ['GET', 'POST', 'PATCH', 'DELETE'],
      }),
    );
    web.use(
      bodyLimit({ maxSize: MAX_BODY_BYTES, onError: () => failure('This is too large.', undefined, 413) }),
    );
    web.use(`${API_PATH}/*`, async (context, next) => {
      const path = context.req.path.slice(API_PATH.length + 1).replace(/\/$/, '');
      const fault = await faults.apply(context.req.method, path);
      if (fault instanceof Response) return fault;
      if (typeof fault === 'number') {
        // Read the request's body first: it can't be read after the response has been sent.
        await context.req.arrayBuffer();
        setTimeout(next, fault * 1000);
        return gatewayPage(504);
      }
      world.clock.runDue();
      lean?.check(context.req.raw, path, await bodyOf(context));
      await next();
      if (fault) throw new DroppedConnection();
      if (lean) context.res = await createLeanResponse(lean, context, path);
    });
    web.onError(failureOf);
    web.notFound(() => failure('There is nothing at this address.', undefined, 404));

    const api = createApi(calls, world, tokens);
    for (const domain of DOMAINS) domain({ world, api, web, sockets, dev, tokens });
    web.route(API_PATH, calls);
    addDevPage({
      web,
      dev,
      world,
      faults,
      calls: api.calls,
      passTime: (milliseconds) => {
        skippedTime += milliseconds;
        world.clock.runDue();
      },
      setLean: (isLean) => {
        lean = isLean ? createLean(leanOptions) : undefined;
      },
      restart: () => {
        faults.clear();
        skippedTime = 0;
        current.sockets.closeAll();
        current = start();
      },
    });
    return { world, web, sockets };
  }

  let current = start();

  return {
    async fetch(request) {
      const response = await Promise.resolve(current.web.fetch(request)).catch(failureOf);
      const type = response.headers.get('content-type') ?? '';
      if (type.startsWith('text/html')) return new Response(withPageBridge(await response.text()), response);
      if (!type.startsWith('application/json')) return response;
      const text = withHost(await response.text(), new URL(request.url).origin);
      return new Response(text, { status: response.status, headers: response.headers });
    },
    connect: (path, listener, origin = 'http://localhost:4000') =>
      current.sockets.connect(path, {
        ...listener,
        onMessage: (text) => {
          const sent = lean ? JSON.stringify(lean.message(path, JSON.parse(text))) : text;
          listener.onMessage(withHost(sent, origin));
        },
      }),
    get world() {
      return current.world;
    },
    get lean() {
      return lean;
    },
  };
}
