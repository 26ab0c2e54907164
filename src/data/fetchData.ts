import { JWT_EXPIRED } from '@/network/apiMiddleware';
import { queryString } from '@/network/queryString';
import { readEnvelope } from '@/network/readEnvelope';
import type { ApiEnvelope } from '@/network/types';
import { API_BASE_URL } from '@/platform/config';
import { transport } from '@/platform/http';
import { expireJWT } from './jwt';

interface FetchOptions {
  method?: 'GET' | 'POST' | 'PATCH' | 'DELETE';
  /** Absent values are left out; a list gives its key once per element, so join those that go comma-separated. */
  query?: Record<string, unknown>;
  body?: unknown;
  headers?: Record<string, string>;
  /** What a missing answer reads as; by default the connection's own, technical words. */
  noAnswer?: string;
}

/** Resolves with the envelope of a success; rejects with the service's own words, or else the whole envelope. */
async function checkSuccess<Data>(
  response: Response,
  jwt: string | null | undefined,
): Promise<ApiEnvelope<Data>> {
  const envelope = await readEnvelope<Data>(response);
  if (response.ok && envelope.success) return envelope;
  if (envelope.errorCode === JWT_EXPIRED) expireJWT(jwt);
  throw envelope.error || envelope;
}

const textOf = (failure: unknown): string => {
  if (typeof failure === 'string') return failure;
  return failure instanceof Error ? failure.message : JSON.stringify(failure);
};

/** One request of the cached road: gives the answer's `data`, or rejects with a text. */
export async function fetchData<Data>(
  jwt: string | null | undefined,
  path: string,
  { method, query, body, headers, noAnswer }: FetchOptions = {},
): Promise<Data> {
  const search = query ? `?${queryString(query)}` : '';
  try {
    const response = await transport.fetch(`${API_BASE_URL}${path}${search}`, {
      method,
      body: body === undefined ? undefined : JSON.stringify(body),
      headers: {
        Accept: 'application/json',
        ...(jwt ? { 'X-User-JWT': jwt } : {}),
        ...(body === undefined ? {} : { 'Content-Type': 'application/json' }),
        ...headers,
      },
    });
    return (await checkSuccess<Data>(response, jwt)).data;
  } catch (failure) {
    throw noAnswer && failure instanceof Error ? noAnswer : textOf(failure);
  }
}

interface ListPage<Item> {
  items: Item[];
  /** What the service says is on this page. */
  count?: number;
  /** What the service says is on all pages. */
  total?: number;
}

const PAGES_AT_ONCE = 6;

/**
 * Reads the first page and then the others, several at a time. Where the service doesn't tell how many entries
 * there are, each time as many pages as have been read, until an empty one. Such a list takes two pages at
 * least, unless it is empty: `pagesAtFirst: 2` asks for both at once.
 */
export async function fetchAllPages<Item>(
  fetchPage: (page: number) => Promise<ListPage<Item>>,
  { pagesAtFirst = 1 } = {},
): Promise<Item[]> {
  const all: Item[] = [];
  let wanted = pagesAtFirst;
  for (let page = 1; ; ) {
    const answers = await Promise.all(Array.from({ length: wanted }, (_, place) => fetchPage(page + place)));
    page += wanted;
    for (const { items, count, total } of answers) {
      all.push(...items);
      if (items.length === 0 || count === 0 || (total !== undefined && all.length >= total)) return all;
      const pagesLeft = total === undefined ? page - 1 : Math.ceil((total - all.length) / items.length);
      wanted = Math.min(pagesLeft, PAGES_AT_ONCE);
    }
  }
}
