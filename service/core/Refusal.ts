type ErrorCode = 'jwt_expired' | 'jwt_invalid' | 'jwt_missing' | '2fa_invalid';

/** Makes a call fail. The app usually shows the message to the user word for word, so write a plain sentence. */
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

export function notFound(message: string): never {
  throw new Refusal(message, undefined, 404);
}
