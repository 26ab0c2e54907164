import { Conflict, done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import type { OrderingSlice } from '@/core/orders/order';
import { sendOrder } from '@/core/orders/sendOrder';
import { addNotification } from '@/core/toasts/slice';
import type { Challenge, GameBreakdown } from '@/data/records';
import type { ApiError } from '@/network/ApiError';
import type { AppAction, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { pvpChallengesSlice, reloadChallenges } from '../PVPChallenges/slice';
import { readAccepted, readOpen } from './readChallenges';

const { SET_ACTING_ON } = pvpChallengesSlice.actions;

const notPossible = () => t('notification_notPossible', 'That didn’t work');

const refused = ({ response, message }: ApiError) =>
  addNotification({ type: 'error', title: notPossible(), subtitle: response || message });

/** While a request for one challenge is running, the buttons of all others wait. */
const actingOn = ({ id }: Challenge) => ({
  request: <Data>(question: Parameters<typeof pvpChallengesSlice.request<Data>>[0]) =>
    pvpChallengesSlice.request({
      onLoadStart: () => SET_ACTING_ON(id),
      onLoadEnd: () => SET_ACTING_ON(undefined),
      onError: refused,
      ...question,
    }),
});

/** The same for a whole order, which may take several requests. */
const orderingOn = ({ id }: Challenge): OrderingSlice => ({
  incrementLoading: () => SET_ACTING_ON(id),
  decrementLoading: () => SET_ACTING_ON(undefined),
});

interface End {
  /** Not accepted yet. */
  challenge: Challenge;
  /** Refetches the lists: the other user may have been faster. */
  refresh?: () => AppAction;
  onDone: () => AppAction;
}

const end =
  (way: 'decline' | 'delete') =>
  ({ challenge, refresh = reloadChallenges, onDone }: End): Thunk =>
  (dispatch, getState) => {
    const isIt = ({ id }: Challenge) => id === challenge.id;
    const challengeType = challenge.user2 ? 'private' : 'public';
    const kind = { categoryId: getState().app.category, challengeType, sent: way === 'delete' } as const;
    dispatch(
      sendOrder({
        slice: orderingOn(challenge),
        kind: way === 'decline' ? 'decline challenge' : 'withdraw challenge',
        name: `${way} challenge ${challenge.id}`,
        request: { method: 'POST', url: `ultimate-team/pvp/challenges/${challenge.id}/${way}` },
        reconcilesWhenRefused: true,
        reconcile: async (ask, _, isRefused) => {
          const open = await readOpen(ask, kind);
          if (!open) return UNKNOWN;
          if (open.some(isIt)) return NOT_DONE;
          const accepted = await readAccepted(ask, kind);
          if (!accepted) return UNKNOWN;
          if (accepted.some(isIt)) return new Conflict(acceptedBefore());
          // After a refusal, the challenge has ended in another way, which the service has explained.
          return isRefused ? NOT_DONE : done();
        },
        onDone,
        failedTitle: notPossible(),
        refresh: () => void dispatch(refresh()),
      }),
    );
  };

const acceptedBefore = () => t('notification_acceptedBefore', 'It’s already been accepted.');

/** For the user who was challenged. */
export const declineChallenge = end('decline');
/** For the user who sent it, while no one has accepted it. */
export const withdrawChallenge = end('delete');

interface Sight {
  /** Its match has been played. */
  challenge: Challenge;
  refresh: () => AppAction;
  /** Also called if there is no response: the service may have recorded it anyway. */
  onDone: () => AppAction;
}

/** For the user who sent the challenge and has now seen the result. */
export const setChallengeSeen = ({ challenge, refresh, onDone }: Sight): AppAction =>
  actingOn(challenge).request({
    method: 'POST',
    url: `ultimate-team/pvp/challenges/${challenge.id}/seen`,
    onSuccess: onDone,
    onNoResponse: onDone,
    refresh,
  });

/** Loads the match of a challenge. */
export function fetchGame(challenge: Challenge, onSuccess: (game: GameBreakdown) => AppAction): AppAction {
  if (!challenge.gameId) return reloadChallenges();
  return actingOn(challenge).request<{ game: GameBreakdown }>({
    url: `ultimate-team/pvp/games/${challenge.gameId}`,
    onSuccess: ({ game }) => onSuccess(game),
    onError: (error) => (dispatch) => {
      dispatch(refused(error));
      dispatch(reloadChallenges());
    },
  });
}
