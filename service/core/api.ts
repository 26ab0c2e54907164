import type { Context, Hono } from 'hono';
import type { Account } from '../world/users';
import type { World } from '../world/World';
import { Input } from './Input';
import { Refusal, refuse } from './Refusal';
import type { Tokens } from './tokens';

/** What a handler gets to know of a call. */
interface OpenCall {
  /** The parts of the path that begin with ':'. */
  path: Input;
  query: Input;
  /** The JSON body or form; empty when there is none. */
  body: Input;
  /** The signed-in user, if there is one. */
  user: Account | undefined;
  request: Request;
}

export interface Call extends OpenCall {
  user: Account;
}

/** A handler returns the answer's `data`, or refuses with `refuse('Why not.')`. */
type Register<Received> = (path: string, handler: (call: Received) => unknown) => void;

type Methods<Received> = Record<'get' | 'post' | 'patch' | 'delete', Register<Received>>;

/** Registers calls by method and path, as in `api.get('cards/:cardId', …)`; they need a signed-in user. */
export interface Api extends Methods<Call> {
  /** Calls that work signed out as well. */
  open: Methods<OpenCall>;
}

/** Whoever a session token stands for. Refuses without a valid one. */
export function sessionUser({ users }: World, tokens: Tokens, token: string | null | undefined): Account {
  if (!token || token === 'null' || token === 'undefined') {
    throw new Refusal('Please sign in first.', 'jwt_missing', 401);
  }
  const { userId, account } = tokens.readSession(token);
  const user = users.byId(userId);
  if (user?.uuid !== account) throw new Refusal('Please sign in again.', 'jwt_invalid', 401);
  return user;
}

async function readBody({ req }: Context): Promise<Input> {
  const type = req.header('content-type') ?? '';
  if (req.method === 'GET') return new Input(undefined);
  try {
    if (type.includes('multipart/form-data')) return new Input(await req.parseBody());
    const text = type.includes('json') ? await req.text() : '';
    return new Input(text.trim() === '' ? undefined : JSON.parse(text));
  } catch {
    return refuse('The request could not be read.');
  }
}

/** Every registered call as `GET cards/:cardId`. */
export interface CallList {
  calls: { method: string; path: string }[];
}

export function createApi(router: Hono, world: World, tokens: Tokens): Api & CallList {
  const calls: CallList['calls'] = [];

  function methods<Received>(
    receive: (call: OpenCall, token: string | undefined) => Received,
  ): Methods<Received> {
    const register =
      (method: string): Register<Received> =>
      (path, handler) => {
        calls.push({ method, path });
        router.on(method, `/${path}`, async (context: Context) => {
          const request = context.req.raw;
          const token = context.req.header('x-user-jwt');
          const received = receive(
            {
              path: new Input(context.req.param()),
              query: Input.ofQuery(request.url),
              body: await readBody(context),
              user: undefined,
              request,
            },
            token,
          );
          const data = await handler(received);
          return context.json({ success: true, data: data ?? null });
        });
      };
    return {
      get: register('GET'),
      post: register('POST'),
      patch: register('PATCH'),
      delete: register('DELETE'),
    };
  }

  return {
    calls,
    ...methods((call, token): Call => ({ ...call, user: sessionUser(world, tokens, token) })),
    open: methods((call, token): OpenCall => {
      try {
        return { ...call, user: sessionUser(world, tokens, token) };
      } catch {
        return call;
      }
    }),
  };
}
