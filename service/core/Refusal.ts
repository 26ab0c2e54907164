type ErrorCode = 'jwt_expired' | 'jwt_invalid' | 'jwt_missing' | '2fa_invalid';

/** The service says no. The message is a plain sentence for players: the app shows it word for word. */
export class Refusal extends Error {
  readonly errorCode: ErrorCode | undefined;
  readonly status: 400 | 401 | 404;

  constructor(message: string, errorCode?: ErrorCode, status: 400 | 401 | 404 = 400) {
    super(message);
    this.name = 'Refusal';
    this.errorCode = errorCode;
    this.status = status;
  }
}

export function refuse(message: string, errorCode?: ErrorCode): never {
  throw new Refusal(message, errorCode);
}

/** For what an id or name in the path doesn't lead to. */
export function notFound(message: string): never {
  throw new Refusal(message, undefined, 404);
}
