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

const failedTitle = () => t('notification_notPossible', 'That didn’t work');

const showRefusal = ({ response, message }: ApiError) =>
  addNotification({ type: 'error', title: failedTitle(), subtitle: response || message });

/** For requests about a challenge. While one is running, the buttons of all challenges are disabled. */
const actingOn = ({ id }: Challenge) => ({
  request: <Data>(question: Parameters<typeof pvpChallengesSlice.request<Data>>[0]) =>
    pvpChallengesSlice.request({
      onLoadStart: () => SET_ACTING_ON(id),
      onLoadEnd: () => SET_ACTING_ON(undefined),
      onError: showRefusal,
      ...question,
    }),
});

/** Disables the buttons of all challenges until `sendOrder` has finished. */
const orderingOn = ({ id }: Challenge): OrderingSlice => ({
  incrementLoading: () => SET_ACTING_ON(id),
  decrementLoading: () => SET_ACTING_ON(undefined),
});

interface EndOptions {
  /** A challenge that no one has accepted yet. */
  challenge: Challenge;
  /** Refetches the lists that may contain the challenge: another user may have accepted or ended it first. */
  refresh?: () => AppAction;
  onDone: () => AppAction;
}

const endChallenge =
  (way: 'decline' | 'delete') =>
  ({ challenge, refresh = reloadChallenges, onDone }: EndOptions): Thunk =>
  (dispatch, getState) => {
    const isThisOne = ({ id }: Challenge) => id === challenge.id;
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
          if (open.some(isThisOne)) return NOT_DONE;
          const accepted = await readAccepted(ask, kind);
          if (!accepted) return UNKNOWN;
          if (accepted.some(isThisOne)) return new Conflict(alreadyAcceptedText());
          // The challenge has ended. If this request was refused, something else ended it: with `NOT_DONE`, the app
          // shows the service's reason.
          return isRefused ? NOT_DONE : done();
        },
        onDone,
        failedTitle: failedTitle(),
        refresh: () => void dispatch(refresh()),
      }),
    );
  };

const alreadyAcceptedText = () => t('notification_acceptedBefore', 'It’s already been accepted.');

export const declineChallenge = endChallenge('decline');
export const withdrawChallenge = endChallenge('delete');

interface SeenOptions {
  /** A challenge whose match has been played. */
  challenge: Challenge;
  refresh: () => AppAction;
  /** Also called if there is no response: the service may have marked the challenge as seen anyway. */
  onDone: () => AppAction;
}

/** Call when the user who sent the challenge opens its match. */
export const setChallengeSeen = ({ challenge, refresh, onDone }: SeenOptions): AppAction =>
  actingOn(challenge).request({
    method: 'POST',
    url: `ultimate-team/pvp/challenges/${challenge.id}/seen`,
    onSuccess: onDone,
    onNoResponse: onDone,
    refresh,
  });

export function fetchGame(challenge: Challenge, onSuccess: (game: GameBreakdown) => AppAction): AppAction {
  if (!challenge.gameId) return reloadChallenges();
  return actingOn(challenge).request<{ game: GameBreakdown }>({
    url: `ultimate-team/pvp/games/${challenge.gameId}`,
    onSuccess: ({ game }) => onSuccess(game),
    onError: (error) => (dispatch) => {
      dispatch(showRefusal(error));
      dispatch(reloadChallenges());
    },
  });
}
