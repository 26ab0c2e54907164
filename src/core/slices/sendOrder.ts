import { nothingChangedText } from '@/core/notices/noConnection';
import { addNotification } from '@/core/notices/slice';
import { fetchUserFunds } from '@/core/session/operations';
import { userItemsChanged } from '@/data/queryHooks';
import type { AppAction, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { type Ask, type AskingSlice, askThrough, mayStillHappen, type Question } from './ask';

export interface Order<Data> {
  /** Of the screen that sends it. */
  slice: AskingSlice;
  request: Question;
  /**
   * Looks after a lost answer what became of the order. Gives what the answer would have told, false when the
   * order wasn't carried out, and nothing when that can't be told.
   */
  findOut?: (ask: Ask) => Promise<Data | false | undefined>;
  onDone: (data: Data) => AppAction;
  /** Of the notice that says why it failed. */
  failedTitle: string;
  onFailed?: () => void;
  /** Has everything read again that the order may have changed, beside the user's coins. */
  refresh?: () => void;
}

/**
 * Sends what must happen once, such as a purchase. Its outcome is told once, also when the answer was lost, and
 * items and coins are read again, whatever it was: a refusal often means that they had changed before.
 */
export const sendOrder =
  <Data>(order: Order<Data>): Thunk =>
  async (dispatch) => {
    const { slice, request, findOut, onDone, failedTitle, onFailed, refresh = userItemsChanged } = order;
    const ask = askThrough(slice, dispatch);
    const fail = (title: string, subtitle: string) => {
      dispatch(addNotification({ type: 'error', title, subtitle }));
      onFailed?.();
    };

    const reply = await ask<Data>(request);
    const found = 'lost' in reply && (await findOut?.(ask));
    // Before the outcome is told: that uncovers lists, which would be read at once and then again.
    refresh();
    // The user is told below that there is no connection.
    dispatch(fetchUserFunds({ onNoAnswer: () => undefined }));

    if ('data' in reply) dispatch(onDone(reply.data));
    else if ('refusal' in reply) fail(failedTitle, reply.refusal);
    else if (found) dispatch(onDone(found));
    else if (found === false && !mayStillHappen(reply.lost)) fail(failedTitle, nothingChangedText());
    else {
      fail(
        t('label_connectionLost', 'The connection was lost.'),
        t('notification_lookFirst', 'Look whether it went through before you try again.'),
      );
    }
  };
