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
const MOST_BYTES = 8 * 1024 * 1024;

export interface ServiceOptions extends Pick<WorldOptions, 'isLively'> {
  /** The same seed gives the same world. */
  seed?: string;
  /** Milliseconds since 1970. */
  now?: () => number;
  /** Signs the session tokens; with the same one they outlive a restart. */
  secret?: string;
  /** Sends no more than the online service promises; by default all that a complete one does. */
  lean?: LeanOptions;
}

export interface Service {
  /** Answers any call, page or picture; rejects only when the connection is to be dropped. */
  fetch(request: Request): Promise<Response>;
  /** Opens a connection under the API's base address: 'live'. */
  connect(path: string, listener: SocketListener, origin?: string): ClientSocket;
  /** The present world: another one after a new start. */
  readonly world: World;
  /** Set while it sends no more than is promised. */
  readonly lean: Lean | undefined;
}

const failure = (error: string, errorCode: string | undefined, status: number) =>
  Response.json({ success: false, data: null, error, errorCode }, { status });

/** Every failure in the envelope, except a dropped connection. */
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

/** The answer as a lean service gives it. */
async function cutDown(lean: Lean, { req, res }: Context, path: string): Promise<Response> {
  const envelope = await res.json();
  if (!envelope.success) return Response.json(envelope, { status: res.status });
  return Response.json({ ...envelope, data: lean.answer(req.raw, path, envelope.data) });
}

export function createService({
  seed = 'nuvra',
  now = Date.now,
  secret = randomBytes(32).toString('hex'),
  isLively,
  lean: leanOptions,
}: ServiceOptions = {}): Service {
  /** By how much somebody has moved the service's clock on. */
  let passed = 0;
  const time = () => now() + passed;
  const tokens = createTokens(secret, time);
  const faults = createFaults();
  let lean: Lean | undefined = leanOptions && createLean(leanOptions);

  function start() {
    const world = createWorld({ seed, now: time, isLively });
    // The quick kind answers its first call at once; the usual one first makes a plan of all calls.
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
    web.use(bodyLimit({ maxSize: MOST_BYTES, onError: () => failure('This is too large.', undefined, 413) }));
    web.use(`${API_PATH}/*`, async (context, next) => {
      const path = context.req.path.slice(API_PATH.length + 1).replace(/\/$/, '');
      const answer = await faults.answer(context.req.method, path);
      if (answer instanceof Response) return answer;
      if (typeof answer === 'number') {
        // Once the answer has gone, what was sent can't be read any more.
        await context.req.arrayBuffer();
        setTimeout(next, answer * 1000);
        return gatewayPage(504);
      }
      world.clock.runDue();
      lean?.check(context.req.raw, path, await bodyOf(context));
      await next();
      if (answer) throw new DroppedConnection();
      if (lean) context.res = await cutDown(lean, context, path);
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
        passed += milliseconds;
        world.clock.runDue();
      },
      setLean: (isLean) => {
        lean = isLean ? createLean(leanOptions) : undefined;
      },
      restart: () => {
        faults.clear();
        passed = 0;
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
