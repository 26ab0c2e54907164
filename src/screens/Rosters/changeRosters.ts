import { type Finding, UNKNOWN } from '@/core/orders/finding';
import type { Order } from '@/core/orders/order';
import { sendOrder } from '@/core/orders/sendOrder';
import { dataOf } from '@/core/slices/ask';
import { setUserRosters } from '@/data/queryHooks';
import type { UltimateTeamRoster } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { AppAction, Thunk } from '@/network/types';

type Rosters = UltimateTeamRoster[];

type Sent<Data> = Pick<
  Order<Data>,
  | 'slice'
  | 'kind'
  | 'name'
  | 'request'
  | 'reconcilesWhenRefused'
  | 'failedTitle'
  | 'showsFailure'
  | 'onFailed'
>;

interface Change<Data> extends Sent<Data> {
  /** Checks whether the user's rosters contain the change. */
  reconcile: (rosters: Rosters) => Finding<Data>;
  /** Makes the change in the cached rosters, so that it shows before they have been refetched. */
  show: (rosters: Rosters, data: Data) => Rosters;
  onDone: (data: Data) => AppAction;
  /**
   * What the change overwrites, such as a roster slot. If the user has changed the slot again before this change is
   * confirmed, the newer change is sent once more, because this one may have overwritten it.
   */
  replaces?: string;
}

/** The user's latest change to each roster slot and each roster name. */
const lastChoices = new Map<string, Thunk>();

export function changeRosters<Data = undefined>({
  reconcile,
  show,
  onDone,
  replaces,
  ...order
}: Change<Data>): Thunk {
  const lastChoice = () => (replaces && lastChoices.get(replaces)) || change;
  const change: Thunk = (dispatch, getState) => {
    if (replaces) lastChoices.set(replaces, change);
    const { app, auth } = getState();
    const owner = { categoryId: app.category, userId: auth.user?.id ?? 0 };
    dispatch(
      sendOrder<Data>({
        ...order,
        isOutdated: () => lastChoice() !== change,
        reconcile: async (ask) => {
          const answer = dataOf(
            await ask<{ rosters: Rosters }>({ url: 'ultimate-team/rosters', query: owner }),
          );
          return answer ? reconcile(recordsOf(answer.rosters)) : UNKNOWN;
        },
        onDone: (data) => (dispatch) => {
          if (lastChoice() !== change) {
            dispatch(lastChoice());
            return;
          }
          setUserRosters(owner, (rosters) => show(rosters, data));
          dispatch(onDone(data));
        },
      }),
    );
  };
  return change;
}
