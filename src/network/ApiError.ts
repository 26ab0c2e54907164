import type { ApiClientResponse } from './ApiClient';

/** The service's error message while a part of it is closed. */
export const MAINTENANCE = 'Down for maintenance';

/** An error response from the service: a refusal, or a failure of the service itself (see `isUnavailable`). */
export class ApiError extends Error {
  readonly status: number;
  /** The service's message for the user, or an empty string. */
  readonly response: string;
  readonly errorCode: string;

  constructor({ status, statusText, data }: Pick<ApiClientResponse, 'status' | 'statusText' | 'data'>) {
    super(`${status} ${statusText}`);
    this.name = 'ApiError';
    this.status = status;
    this.response = data.error ?? '';
    this.errorCode = data.errorCode ?? '';
  }
}

/**
 * The service refused to renew the session's token. Not used if it is down or doesn't respond: then the session may
 * still be valid.
 */
export class RefreshRefused extends Error {
  constructor(message: string) {
    super(message);
    this.name = 'RefreshRefused';
  }
}

/** The request has had no effect: its session token had expired and couldn't be renewed. */
export class RequestNotProcessed extends Error {
  constructor(cause: unknown) {
    super("The session token couldn't be renewed", { cause });
    this.name = 'RequestNotProcessed';
  }
}

/** The response isn't from the service, but from something in between, such as a gateway that timed out. */
export class IntermediaryResponse extends Error {
  constructor(status: number, cause: unknown) {
    super(`The response isn't from the service (${status})`, { cause });
    this.name = 'IntermediaryResponse';
  }
}
