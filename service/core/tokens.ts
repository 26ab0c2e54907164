import { createHmac, timingSafeEqual } from 'node:crypto';
import { Refusal } from './Refusal';

/** How long a session token is valid. The app's queries may keep a token for an hour, so it must last longer. */
const SESSION_SECONDS = 24 * 60 * 60;

interface Claims {
  kind: 'session' | 'refresh';
  userId: number;
  /** The user's uuid. After a restart, `userId` may belong to another user, who must not be signed in by this token. */
  account: string;
  /** When the token was issued, in milliseconds since 1970. */
  issued: number;
  /** When the token expires, in seconds since 1970. Absent in refresh tokens, which don't expire. */
  exp?: number;
}

export type Tokens = ReturnType<typeof createTokens>;

/** Creates and checks signed tokens. None are stored: they stay valid after a restart if the secret is the same. */
export function createTokens(secret: string, now: () => number) {
  /** By user id: session tokens that were issued up to this time count as expired. */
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
    const actual = Buffer.from(signed ?? '', 'base64url');
    const expected = signature(`${header}.${payload}`);
    if (!payload || actual.length !== expected.length || !timingSafeEqual(actual, expected)) {
      throw new Refusal('Please sign in again.', 'jwt_invalid', 401);
    }
    // The signature is valid, so the payload was written by `sign`.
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

    /** Expires all session tokens that the user has now. New ones work, even if issued in the same millisecond. */
    expireSessions(userId: number) {
      expiredUpTo.set(userId, now());
    },
  };
}
