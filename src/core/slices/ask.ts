import { isRepeated } from '@/data/isRepeated';
import { recordsOf } from '@/data/recordsOf';
import { isUnavailable } from '@/network/ApiError';
import type { ApiRequestPayload, Dispatch } from '@/network/types';
import type { createScreenSlice } from './createScreenSlice';

/** What the service said: an answer, or in its own words why not, or nothing at all. */
export type Reply<Data> =
  { data: Data } | { refusal: string; status: number; errorCode: string } | { lost: Error };

export type Question = Pick<ApiRequestPayload, 'method' | 'url' | 'query' | 'body'>;

export type Ask = <Data>(question: Question) => Promise<Reply<Data>>;

type Asking = Pick<ReturnType<typeof createScreenSlice>, 'request'>;

/**
 * Gives the function that asks the service and waits for its reply, for what takes several steps. When the
 * session ends meanwhile, no reply comes, and the rest of the steps never happens.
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

/** No answer, or that of a service that is down: neither tells what became of the question. */
export const saysNothing = (reply: Reply<unknown>): boolean =>
  'lost' in reply || ('refusal' in reply && isUnavailable(reply.status));

/** Asks the same, and keeps the replies: what is made of them may not tell silence from a refusal. */
export function keepReplies(ask: Ask) {
  const replies: Reply<unknown>[] = [];
  const askAndKeep = async <Data>(question: Question): Promise<Reply<Data>> => {
    const reply = await ask<Data>(question);
    replies.push(reply);
    return reply;
  };
  return { ask: askAndKeep, replies };
}

/**
 * The answer was lost, or a service that broke down gave it: what was asked for may have been done. One that is
 * overrun hasn't begun.
 */
export const mayBeDone = (reply: Reply<unknown>): boolean =>
  'lost' in reply || ('refusal' in reply && reply.status >= 500);

/** Asks page by page until one brings nothing new; gives nothing when one of them doesn't come. */
export async function askForAll<Answer, Item>(
  ask: Ask,
  { query, ...question }: Question,
  itemsOf: (answer: Answer) => Item[],
): Promise<Item[] | undefined> {
  const all: Item[] = [];
  for (let page = 1; ; page += 1) {
    const answer = dataOf(await ask<Answer>({ ...question, query: { ...query, page } }));
    if (!answer) return undefined;
    const items = recordsOf(itemsOf(answer));
    if (isRepeated(items, all.slice(-items.length))) return all;
    all.push(...items);
  }
}
