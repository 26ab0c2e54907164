import { API_BASE_URL } from '@/platform/config';
import { secondsToUtcDate } from '@/platform/dates';
import { platformName } from '@/platform/device';
import { fetchWithRepeat, isUnavailable, transport } from '@/platform/http';
import { RefreshRefused } from './ApiError';
import { canRepeat } from './canRepeat';
import { queryString } from './queryString';
import { readEnvelope } from './readEnvelope';
import { expiryOfNewToken } from './tokenExpiry';
import type { ApiEnvelope } from './types';

export interface ApiClientRequest {
  baseURL?: string;
  url: string;
  method?: string;
  params?: Record<string, unknown>;
  data?: string | FormData;
  headers?: Record<string, string>;
}

export interface ApiClientResponse<Data = unknown> {
  data: ApiEnvelope<Data>;
  status: number;
  statusText: string;
  headers: Headers;
}

/** `tokenExpires`: a UTC date string, or undefined if no reliable date is known. */
export interface RefreshedToken {
  jwt: string;
  tokenExpires: string | undefined;
}

export class ApiClient {
  readonly config: { baseURL: string };

  constructor(config: { baseURL: string }) {
    this.config = config;
  }

  /** Rejects only if there is no usable response from the service. A refusal is a response. */
  async request<Data = unknown>(options: ApiClientRequest): Promise<ApiClientResponse<Data>> {
    const { baseURL, url, method, params, data, headers } = { ...this.config, ...options };
    const send = canRepeat({ method, url }) ? fetchWithRepeat : transport.fetch;
    const response = await send(`${baseURL}${url}?${queryString(params)}`, {
      method,
      body: data,
      headers: { Accept: 'application/json', ...headers },
    });
    return {
      data: await readEnvelope<Data>(response),
      status: response.status,
      statusText: response.statusText,
      headers: response.headers,
    };
  }

  /** Rejects with `RefreshRefused` if the session has ended. After any other error, it may still be valid. */
  async refreshJWT({ refreshToken }: { refreshToken: string | null | undefined }): Promise<RefreshedToken> {
    const { data: envelope, status } = await this.request<{ jwt: string; expires: number | string }>({
      method: 'POST',
      url: 'auth/refresh-jwt',
      data: JSON.stringify({ refreshToken: refreshToken ?? null, device: platformName }),
      headers: { 'Content-Type': 'application/json' },
    });
    if (isUnavailable(status)) throw new Error(`The service is not available (${status})`);
    if (!envelope.success) throw new RefreshRefused(envelope.error ?? '');
    const { jwt, expires } = envelope.data;
    // Without a token, the service would refuse the next request, and the app would sign out.
    if (typeof jwt !== 'string' || jwt === '') throw new Error('The renewal returned no token');
    return { jwt, tokenExpires: expiryOfNewToken(secondsToUtcDate(expires)) };
  }
}

export const apiClient = new ApiClient({ baseURL: API_BASE_URL });
