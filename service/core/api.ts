import type { Context, Hono } from 'hono';
import type { Account } from '../world/users';
import type { World } from '../world/World';
import { Input } from './Input';
import { Refusal, refuse } from './Refusal';
import type { Tokens } from './tokens';

/** What the handler of an API call receives, if the call also works without signing in. */
interface OpenCall {
  /** Parameters in the path, such as `cardId` for 'cards/:cardId'. */
  path: Input;
  query: Input;
  /** The JSON body or the form's fields. Empty if nothing was sent. */
  body: Input;
  user: Account | undefined;
  request: Request;
}

export interface Call extends OpenCall {
  user: Account;
}

/** The handler returns the response's `data`, or ends the call with `refuse('Why not.')`. */
type Register<CallType> = (path: string, handler: (call: CallType) => unknown) => void;

type Methods<CallType> = Record<'get' | 'post' | 'patch' | 'delete', Register<CallType>>;

/** Registers calls for signed-in users: `api.get('cards/:cardId', handler)`. */
export interface Api extends Methods<Call> {
  /** Registers calls that also work without signing in. */
  open: Methods<OpenCall>;
}

/** Throws a `Refusal` if the token isn't valid. */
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

export interface CallList {
  calls: { method: string; path: string }[];
}

export function createApi(router: Hono, world: World, tokens: Tokens): Api & CallList {
  const calls: CallList['calls'] = [];

  function methods<CallType>(
    createCall: (call: OpenCall, token: string | undefined) => CallType,
  ): Methods<CallType> {
    const register =
      (method: string): Register<CallType> =>
      (path, handler) => {
        calls.push({ method, path });
        router.on(method, `/${path}`, async (context: Context) => {
          const request = context.req.raw;
          const token = context.req.header('x-user-jwt');
          const call = createCall(
            {
              path: new Input(context.req.param()),
              query: Input.ofQuery(request.url),
              body: await readBody(context),
              user: undefined,
              request,
            },
            token,
          );
          const data = await handler(call);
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
