import { setUserFunds } from '@/core/session/slice';
import { userItemsChanged } from '@/data/queryHooks';
import type { Funds } from '@/data/records';
import type { ApiRequestPayload, AppAction, Dispatch, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import type { DealKey, DealSlice } from './dealSlice';

/** What the service said: an answer, or in its own words why not, or nothing at all. */
export type Reply<Data> = { data: Data } | { refusal: string } | { lost: Error };

type Request<Data> = Pick<ApiRequestPayload<Data>, 'method' | 'url' | 'query' | 'body'>;

export type Ask = <Data>(request: Request<Data>) => Promise<Reply<Data>>;

interface Deal {
  slice: DealSlice;
  /** What it is about. */
  key: DealKey;
  request: Request<unknown>;
  /** Finds out after a lost answer whether it was made; nothing when that can't be told. */
  wasMade: (ask: Ask) => Promise<boolean | undefined>;
  onMade: () => AppAction;
  /** Gets the reason. */
  onFailed: (reason: string) => AppAction;
  /** What it is about is gone afterwards, so its buttons stay as they are until the list has been read again. */
  endsIt?: boolean;
}

const askThrough =
  (slice: DealSlice, dispatch: Dispatch): Ask =>
  <Data>(request: Request<Data>) =>
    new Promise<Reply<Data>>((resolve) => {
      dispatch(
        slice.request<Data>({
          ...request,
          onSuccess: (data) => () => resolve({ data }),
          onError:
            ({ response, message }) =>
            () =>
              resolve({ refusal: response || message }),
          onNoAnswer: (lost) => () => resolve({ lost }),
        }),
      );
    });

const nothingChanged = () =>
  t('notification_nothingChanged', 'The connection was lost. Nothing has changed.');

const nobodyKnows = () =>
  t(
    'notification_dealUnknown',
    'The connection was lost. Look whether it went through before you try again.',
  );

/** Why it wasn't made; nothing when it was. */
async function failureOf({ request, wasMade }: Deal, ask: Ask): Promise<string | undefined> {
  const reply = await ask(request);
  if ('data' in reply) return undefined;
  if ('refusal' in reply) return reply.refusal;
  const isMade = await wasMade(ask);
  if (isMade) return undefined;
  // What was given up after a long wait may still be carried out.
  return isMade === false && reply.lost.name !== 'AbortError' ? nothingChanged() : nobodyKnows();
}

/**
 * One change on the market. Its outcome is told once, also when the answer was lost, and then money and items
 * are read again, whatever it was: a refusal often means that they had changed before.
 */
export const makeDeal =
  (deal: Deal): Thunk =>
  async (dispatch) => {
    const { slice, key, onMade, onFailed, endsIt = false } = deal;
    const setBusy = (isBusy: boolean) => dispatch(slice.actions.SET_BUSY({ key, isBusy }));

    setBusy(true);
    const ask = askThrough(slice, dispatch);
    const failure = await failureOf(deal, ask);
    if (failure !== undefined || !endsIt) setBusy(false);
    dispatch(failure === undefined ? onMade() : onFailed(failure));
    userItemsChanged();
    const funds = await ask<Funds>({ url: 'user/funds' });
    if ('data' in funds) dispatch(setUserFunds(funds.data));
  };
