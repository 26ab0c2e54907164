import { isUnavailable, MAINTENANCE } from '@/network/ApiError';
import { JWT_EXPIRED, JWT_FAILURE_STATUSES } from '@/network/apiMiddleware';
import { queryString } from '@/network/queryString';
import { readEnvelope } from '@/network/readEnvelope';
import { API_BASE_URL } from '@/platform/config';
import { transport } from '@/platform/http';
import { t } from '@/translations/t';
import { expireJWT } from './jwt';
import { recordsOf } from './recordsOf';

interface FetchOptions {
  method?: 'GET' | 'POST' | 'PATCH' | 'DELETE';
  /** Absent values are left out; a list gives its key once per element, so join those that go comma-separated. */
  query?: Record<string, unknown>;
  body?: unknown;
  headers?: Record<string, string>;
  /** What a missing answer reads as, where `couldNotLoadText` doesn't say it. */
  noAnswer?: string;
}

/**
 * What a request of the cached road fails with while the service has said nothing of it: there was no answer, or that
 * of a service that is down. The next try may succeed.
 */
export const couldNotLoadText = () => t('label_couldNotLoad', 'We couldn’t load this.');

/** The service's own words, if those are what a request failed with: it would say the same again. */
export const refusalOf = (error: string | null): string | undefined =>
  error === null || [couldNotLoadText(), MAINTENANCE].includes(error) ? undefined : error;

/** The service has answered, but won't do it. */
class Refusal extends Error {}

/** Resolves with the answer's `data`; rejects with a `Refusal`, or with what kept the answer away. */
async function request<Data>(
  jwt: string | null | undefined,
  path: string,
  { method, query, body, headers }: FetchOptions,
): Promise<Data> {
  const search = query ? `?${queryString(query)}` : '';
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
  const envelope = await readEnvelope<Data>(response);
  if (isUnavailable(response.status) && envelope.error !== MAINTENANCE)
    throw new Error(`The service is not available (${response.status})`);
  if (response.ok && envelope.success) return envelope.data;
  const { error, errorCode = '' } = envelope;
  if (errorCode === JWT_EXPIRED) expireJWT(jwt);
  // What is wrong with the session says nothing of what was asked for.
  if ([JWT_EXPIRED, ...JWT_FAILURE_STATUSES].includes(errorCode)) throw new Error(error);
  throw new Refusal(error || couldNotLoadText());
}

const textOf = (failure: unknown): string =>
  failure instanceof Refusal ? failure.message : couldNotLoadText();

/** What came of a request: its data, or why there is none. */
export interface Reply<Data> {
  data?: Data;
  failure?: {
    /** In words for the user. */
    reason: string;
    /** The service has refused, and would again. Otherwise the next try may succeed. */
    isFinal: boolean;
  };
}

/** One request, for whoever goes on differently after a refusal and after silence. It never rejects. */
export async function fetchReply<Data>(
  jwt: string,
  path: string,
  options: FetchOptions = {},
): Promise<Reply<Data>> {
  try {
    return { data: await request<Data>(jwt, path, options) };
  } catch (failure) {
    const isFinal = failure instanceof Refusal && failure.message !== MAINTENANCE;
    return { failure: { reason: textOf(failure), isFinal } };
  }
}

/** One request of the cached road: gives the answer's `data`, or rejects with a text. */
export async function fetchData<Data>(
  jwt: string | null | undefined,
  path: string,
  { noAnswer, ...options }: FetchOptions = {},
): Promise<Data> {
  try {
    return await request<Data>(jwt, path, options);
  } catch (failure) {
    throw noAnswer && !(failure instanceof Refusal) ? noAnswer : textOf(failure);
  }
}

interface ListPage<Item> {
  items: Item[];
  /** What the service says is on this page. */
  count?: number;
  /** What the service says is on all pages. */
  total?: number;
  /** Why the service doesn't give this page, which then is empty. */
  refusal?: string;
}

/** A page for `fetchAllPages` of a list that may refuse pages it doesn't have. */
export async function fetchPage<Data, Item>(
  jwt: string,
  path: string,
  query: FetchOptions['query'],
  pageOf: (data: Data) => ListPage<Item>,
): Promise<ListPage<Item>> {
  try {
    const { items, ...numbers } = pageOf(await request<Data>(jwt, path, { query }));
    return { items: recordsOf(items), ...numbers };
  } catch (failure) {
    if (failure instanceof Refusal) return { items: [], refusal: failure.message };
    throw textOf(failure);
  }
}

const PAGES_AT_ONCE = 6;

interface ReadingAll<Item> {
  firstPage?: number;
  pagesAtFirst?: number;
  onProgress?: (items: Item[]) => void;
}

/** For lists whose service may count pages from 0 as well as from 1: both are asked for, and either may be missing. */
export const FROM_ZERO_OR_ONE = { firstPage: 0, pagesAtFirst: 2 };

/**
 * Reads the first page and then the others, several at a time, each record once. Where the service doesn't tell how
 * many there are, each time as many pages as have been read, until one brings nothing. Such a list takes two pages
 * at least, unless it is empty: `pagesAtFirst: 2` asks for both at once. `onProgress` gets what has come so far, until
 * everything has.
 */
export async function fetchAllPages<Item extends { id: unknown }>(
  readPage: (page: number) => Promise<ListPage<Item>>,
  { firstPage = 1, pagesAtFirst = 1, onProgress }: ReadingAll<Item> = {},
): Promise<Item[]> {
  const all = new Map<unknown, Item>();
  let total: number | undefined;
  let isAnswered = false;
  let fullPage = 0;
  let wanted = pagesAtFirst;
  for (let next = firstPage; ; ) {
    const pages = Array.from({ length: wanted }, (_, place) => next + place);
    next += wanted;
    const answers = await Promise.allSettled(pages.map(readPage));
    for (const [place, page] of pages.entries()) {
      const answer = answers[place];
      if (answer?.status !== 'fulfilled') throw answer?.reason;
      const { items, count, refusal } = answer.value;
      const before = all.size;
      for (const item of items) all.set(item.id, item);
      total = answer.value.total ?? total;
      isAnswered ||= refusal === undefined;
      if (total !== undefined && all.size >= total) return [...all.values()];

      // There may be no page 0, or page 1 may be the same.
      const isEmpty = items.length === 0 || count === 0;
      if (page > 0 && (isEmpty || (page > 1 && all.size === before))) {
        // Behind the end a page may be refused as well.
        if (refusal !== undefined && (!isAnswered || all.size < (total ?? 0))) throw refusal;
        return [...all.values()];
      }
      fullPage = Math.max(fullPage, items.length);
      // A page that isn't full is most likely the last one.
      const pagesUnknown = items.length < fullPage ? 1 : next - firstPage;
      const pagesLeft = total === undefined ? pagesUnknown : Math.ceil((total - all.size) / items.length);
      wanted = Math.min(pagesLeft, PAGES_AT_ONCE);
    }
    onProgress?.([...all.values()]);
  }
}
