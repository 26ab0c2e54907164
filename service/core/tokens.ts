import { createHmac, timingSafeEqual } from 'node:crypto';
import { Refusal } from './Refusal';

/** Half of the app's calls renew their token at most once an hour, so one must live well over that. */
const SESSION_SECONDS = 24 * 60 * 60;

interface Claims {
  kind: 'session' | 'refresh';
  userId: number;
  /** Guards against a number given anew to somebody else after a restart. */
  account: string;
  /** Milliseconds since 1970. */
  issued: number;
  /** Seconds since 1970; a refresh token has none. */
  exp?: number;
}

export type Tokens = ReturnType<typeof createTokens>;

/** Signed tokens: nothing is stored, so they outlive a restart as long as the secret stays. */
export function createTokens(secret: string, now: () => number) {
  /** Session tokens issued up to then count as expired, by user. */
  const expiredUpTo = new Map<number, number>();

  const issued = (userId: number) => Math.max(now(), (expiredUpTo.get(userId) ?? 0) + 1);
  const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');
  const signature = (content: string) => createHmac('sha256', secret).update(content).digest();

  function sign(claims: Claims) {
    const content = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
    return `${content}.${signature(content).toString('base64url')}`;
  }

  function read(token: string, kind: Claims['kind']): Claims {
    const [header, payload, signed] = token.split('.');
    const given = Buffer.from(signed ?? '', 'base64url');
    const right = signature(`${header}.${payload}`);
    if (!payload || given.length !== right.length || !timingSafeEqual(given, right)) {
      throw new Refusal('Please sign in again.', 'jwt_invalid', 401);
    }
    // Only this service signs, so the content is what `sign` wrote.
    const claims: Claims = JSON.parse(Buffer.from(payload, 'base64url').toString());
    if (claims.kind !== kind) throw new Refusal('Please sign in again.', 'jwt_invalid', 401);
    return claims;
  }

  return {
    session(user: { id: number; uuid: string }) {
      const expires = Math.floor(now() / 1000) + SESSION_SECONDS;
      const jwt = sign({
        kind: 'session',
        userId: user.id,
        account: user.uuid,
        issued: issued(user.id),
        exp: expires,
      });
      return { jwt, expires };
    },

    refresh: (user: { id: number; uuid: string }) =>
      sign({ kind: 'refresh', userId: user.id, account: user.uuid, issued: issued(user.id) }),

    readSession(token: string): Claims {
      const claims = read(token, 'session');
      const ended =
        (claims.exp ?? 0) * 1000 <= now() || claims.issued <= (expiredUpTo.get(claims.userId) ?? 0);
      if (ended) throw new Refusal('Your session has expired.', 'jwt_expired', 401);
      return claims;
    },

    readRefresh: (token: string) => read(token, 'refresh'),

    /** Ends the user's present session tokens early, never one that is issued from now on. */
    expireSessions(userId: number) {
      expiredUpTo.set(userId, now());
    },
  };
}
