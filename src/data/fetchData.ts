import { MAINTENANCE } from '@/network/ApiError';
import { JWT_EXPIRED, JWT_FAILURE_STATUSES } from '@/network/apiMiddleware';
import { canRepeat } from '@/network/canRepeat';
import { queryString } from '@/network/queryString';
import { readEnvelope } from '@/network/readEnvelope';
import { API_BASE_URL } from '@/platform/config';
import { fetchWithRepeat, isUnavailable, transport } from '@/platform/http';
import { t } from '@/translations/t';
import { replaceExpiredJWT, trackSession } from './jwt';
import { recordsOf } from './recordsOf';

interface FetchOptions {
  method?: 'GET' | 'POST' | 'PATCH' | 'DELETE';
  /** Undefined values are left out. A list repeats its key for each element. If the service expects commas, join it. */
  query?: Record<string, unknown>;
  body?: unknown;
  headers?: Record<string, string>;
  /** Error text if there is no usable response. By default, `couldNotLoadText`. */
  noResponseText?: string;
}

/** Error text if the service didn't say why a query failed. */
export const couldNotLoadText = () => t('label_couldNotLoad', 'We couldn’t load this.');

/** Returns the error text if it is the service's reason for refusing a request. */
export const refusalOf = (error: string | null): string | undefined =>
  error === null || [couldNotLoadText(), MAINTENANCE].includes(error) ? undefined : error;

/** The service refused a request. `message` is its reason. */
class Refusal extends Error {}

/**
 * Returns the response's `data`. Throws a `Refusal` if the service refused the request, and another error after any
 * other failure.
 */
async function request<Data>(
  jwt: string | null | undefined,
  path: string,
  options: FetchOptions,
): Promise<Data> {
  const { method, query, body, headers } = options;
  const hasSessionEnded = trackSession();
  const search = query ? `?${queryString(query)}` : '';
  const send = canRepeat({ method, url: path }) ? fetchWithRepeat : transport.fetch;
  const response = await send(`${API_BASE_URL}${path}${search}`, {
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
  // This request has changed nothing, so it is safe to repeat. But after a sign-out, it would use the next user's
  // token.
  if (errorCode === JWT_EXPIRED && jwt && !hasSessionEnded()) {
    const renewed = await replaceExpiredJWT(jwt);
    if (renewed) return request(renewed, path, options);
  }
  // The service refused the session token, not the request itself.
  if ([JWT_EXPIRED, ...JWT_FAILURE_STATUSES].includes(errorCode)) throw new Error(error);
  throw new Refusal(error || couldNotLoadText());
}

const isFinalRefusal = (failure: unknown): failure is Refusal =>
  failure instanceof Refusal && failure.message !== MAINTENANCE;

const textOf = (failure: unknown): string =>
  failure instanceof Refusal ? failure.message : couldNotLoadText();

export interface Reply<Data> {
  data?: Data;
  failure?: {
    reason: string;
    /** Whether the service refused the request. Otherwise, another try may succeed. */
    isFinal: boolean;
  };
}

/** Sends a request whose caller must know whether the service refused it or didn't respond. Never rejects. */
export async function fetchReply<Data>(
  jwt: string,
  path: string,
  options: FetchOptions = {},
): Promise<Reply<Data>> {
  try {
    return { data: await request<Data>(jwt, path, options) };
  } catch (failure) {
    return { failure: { reason: textOf(failure), isFinal: isFinalRefusal(failure) } };
  }
}

/** Returns the response's `data`, or rejects with an error text. */
export async function fetchData<Data>(
  jwt: string | null | undefined,
  path: string,
  { noResponseText, ...options }: FetchOptions = {},
): Promise<Data> {
  try {
    return await request<Data>(jwt, path, options);
  } catch (failure) {
    throw noResponseText && !(failure instanceof Refusal) ? noResponseText : textOf(failure);
  }
}

interface ListPage<Item> {
  items: Item[];
  /** Number of items on this page, according to the service. */
  count?: number;
  /** Number of items on all pages, according to the service. */
  total?: number;
  /** Why the service refused this page, which is then empty. */
  refusal?: string;
}

/** Loads a page for `fetchAllPages`. The service may refuse pages that don't exist, so a refusal isn't an error yet. */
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
    if (isFinalRefusal(failure)) return { items: [], refusal: failure.message };
    throw textOf(failure);
  }
}

const MAX_PARALLEL_PAGES = 6;

interface AllPagesOptions<Item> {
  firstPage?: number;
  initialPageCount?: number;
  /** Called with all items so far, after each round of requests except the last one. */
  onProgress?: (items: Item[]) => void;
}

/** For lists whose first page may be page 0 or page 1: requests both at first. Either may be missing. */
export const FROM_ZERO_OR_ONE = { firstPage: 0, initialPageCount: 2 };

/**
 * Loads all pages of a list and returns each item once.
 *
 * If the service doesn't send a total, the list ends with a page that has nothing new. So even a short list takes two
 * pages: request both at once with `initialPageCount: 2`.
 */
export async function fetchAllPages<Item extends { id: unknown }>(
  loadPage: (page: number) => Promise<ListPage<Item>>,
  { firstPage = 1, initialPageCount = 1, onProgress }: AllPagesOptions<Item> = {},
): Promise<Item[]> {
  const all = new Map<unknown, Item>();
  let total: number | undefined;
  let hasLoadedPage = false;
  let fullPageLength = 0;
  let pageCount = initialPageCount;
  for (let nextPage = firstPage; ; ) {
    const pages = Array.from({ length: pageCount }, (_, index) => nextPage + index);
    nextPage += pageCount;
    const results = await Promise.allSettled(pages.map(loadPage));
    for (const [index, page] of pages.entries()) {
      const result = results[index];
      if (result?.status !== 'fulfilled') throw result?.reason;
      const { items, count, refusal } = result.value;
      const before = all.size;
      for (const item of items) all.set(item.id, item);
      total = result.value.total ?? total;
      hasLoadedPage ||= refusal === undefined;
      if (total !== undefined && all.size >= total) return [...all.values()];

      // The list may begin at page 1: then page 0 is empty, or the same as page 1.
      const isEmpty = items.length === 0 || count === 0;
      if (page > 0 && (isEmpty || (page > 1 && all.size === before))) {
        // The service may refuse pages after the last one. Any other refusal is an error.
        if (refusal !== undefined && (!hasLoadedPage || all.size < (total ?? 0))) throw refusal;
        return [...all.values()];
      }
      fullPageLength = Math.max(fullPageLength, items.length);
      // A page that isn't full is most likely the last one, so try only one more.
      const pagesToTry = items.length < fullPageLength ? 1 : nextPage - firstPage;
      const pagesLeft = total === undefined ? pagesToTry : Math.ceil((total - all.size) / items.length);
      pageCount = Math.min(pagesLeft, MAX_PARALLEL_PAGES);
    }
    onProgress?.([...all.values()]);
  }
}
