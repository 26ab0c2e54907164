import { dataOf } from '@/core/slices/ask';
import type { Order } from '@/core/slices/order';
import { sendOrder } from '@/core/slices/sendOrder';
import { setUserRosters } from '@/data/queryHooks';
import type { UltimateTeamRoster } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { AppAction, Thunk } from '@/network/types';

type Rosters = UltimateTeamRoster[];

type Sent<Data> = Pick<
  Order<Data>,
  'slice' | 'name' | 'request' | 'looksWhenRefused' | 'failedTitle' | 'showsFailure' | 'onFailed'
>;

interface Change<Data> extends Sent<Data> {
  /** What the answer tells, from the user's rosters as they are once the change has been made; else nothing. */
  find: (rosters: Rosters) => Data | undefined;
  /** The rosters as the change alone leaves them. They show at once, before they have been read again. */
  show: (rosters: Rosters, data: Data) => Rosters;
  onDone: (data: Data) => AppAction;
  /** What is filled anew, such as a slot: the last choice for it holds, even if an earlier one comes later. */
  replaces?: string;
}

/** The last choice for each of what can be replaced. */
const lastChoices = new Map<string, Thunk>();

/** Changes the user's rosters, which tell whether that was done when nobody else does. */
export function changeRosters<Data>({ find, show, onDone, replaces, ...order }: Change<Data>): Thunk {
  const lastChoice = () => (replaces && lastChoices.get(replaces)) || change;
  const change: Thunk = (dispatch, getState) => {
    if (replaces) lastChoices.set(replaces, change);
    const { app, auth } = getState();
    const owner = { categoryId: app.category, userId: auth.user?.id ?? 0 };
    dispatch(
      sendOrder<Data>({
        ...order,
        isOutdated: () => lastChoice() !== change,
        findOut: async (ask) => {
          const answer = dataOf(
            await ask<{ rosters: Rosters }>({ url: 'ultimate-team/rosters', query: owner }),
          );
          return answer && (find(recordsOf(answer.rosters)) ?? false);
        },
        onDone: (data) => (then) => {
          if (lastChoice() !== change) {
            then(lastChoice());
            return;
          }
          setUserRosters(owner, (rosters) => show(rosters, data));
          then(onDone(data));
        },
      }),
    );
  };
  return change;
}
