import type { ApiClientResponse } from './ApiClient';

/** A service that is down or overrun says nothing about what it was asked. */
export const isUnavailable = (status: number) => status === 429 || status >= 500;

/** What the service answers while it has closed a part of itself. */
export const MAINTENANCE = 'Down for maintenance';

/** A refusal by the service. */
export class ApiError extends Error {
  readonly status: number;
  /** The service's own sentence for the user, or empty. */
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

/** The service refused to renew a session token. No answer, or that of a service that is down, is some other error. */
export class RefreshRefused extends Error {
  constructor(message: string) {
    super(message);
    this.name = 'RefreshRefused';
  }
}

/** Something has answered in the service's place, such as a gateway that waited in vain. */
export class IntermediaryResponse extends Error {
  constructor(status: number, cause: unknown) {
    super(`No answer of the service's (${status})`, { cause });
    this.name = 'ForeignAnswer';
  }
}
