import { isRepeated } from '@/data/isRepeated';
import { recordsOf } from '@/data/recordsOf';
import type { ApiRequestPayload, Dispatch } from '@/network/types';
import { isUnavailable } from '@/platform/http';
import type { createScreenSlice } from './createScreenSlice';

/** The result of a request: data, a refusal with the service's message, or no usable response (`lost`). */
export type Reply<Data> =
  { data: Data } | { refusal: string; status: number; errorCode: string } | { lost: Error };

export type Question = Pick<ApiRequestPayload, 'method' | 'url' | 'query' | 'body'>;

export type Ask = <Data>(question: Question) => Promise<Reply<Data>>;

type Asking = Pick<ReturnType<typeof createScreenSlice>, 'request'>;

/**
 * Returns a function that sends a request through the slice and waits for the reply, for thunks with several steps. If
 * the session ends in the meantime, the promise never settles, so the remaining steps don't run.
 */
export const askThrough =
  (slice: Asking, dispatch: Dispatch): Ask =>
  <Data>(question: Question) =>
    new Promise<Reply<Data>>((resolve) => {
      dispatch(
        slice.request<Data>({
          ...question,
          onSuccess: (data) => () => resolve({ data }),
          onError:
            ({ response, message, status, errorCode }) =>
            () =>
              resolve({ refusal: response || message, status, errorCode }),
          onNoResponse: (lost) => () => resolve({ lost }),
        }),
      );
    });

export const dataOf = <Data>(reply: Reply<Data>): Data | undefined =>
  'data' in reply ? reply.data : undefined;

/** Whether the reply says nothing about the request: there was no usable response, or the service is unavailable. */
export const isInconclusive = (reply: Reply<unknown>): boolean =>
  'lost' in reply || ('refusal' in reply && isUnavailable(reply.status));

/** Wraps `ask` to collect its replies, which show whether a request was refused or got no response. */
export function keepReplies(ask: Ask) {
  const replies: Reply<unknown>[] = [];
  const askAndKeep = async <Data>(question: Question): Promise<Reply<Data>> => {
    const reply = await ask<Data>(question);
    replies.push(reply);
    return reply;
  };
  return { ask: askAndKeep, replies };
}

/** The response was lost, or the service may have failed while processing the request. */
export const mayHaveSucceeded = (reply: Reply<unknown>): boolean =>
  'lost' in reply || ('refusal' in reply && reply.status >= 500);

/** Returns undefined if a page can't be loaded. */
export async function askAllPages<Page, Item>(
  ask: Ask,
  { query, ...question }: Question,
  itemsOf: (page: Page) => Item[],
): Promise<Item[] | undefined> {
  const all: Item[] = [];
  for (let number = 1; ; number += 1) {
    const page = dataOf(await ask<Page>({ ...question, query: { ...query, page: number } }));
    if (!page) return undefined;
    const items = recordsOf(itemsOf(page));
    if (isRepeated(items, all.slice(-items.length))) return all;
    all.push(...items);
  }
}
