import { type OrderingSlice, Overtaken } from '@/core/slices/order';
import { sendOrder } from '@/core/slices/sendOrder';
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

/** Until a request for one challenge has ended, no other is touched. */
const actingOn = ({ id }: Challenge) => ({
  request: <Data>(question: Parameters<typeof pvpChallengesSlice.request<Data>>[0]) =>
    pvpChallengesSlice.request({
      onLoadStart: () => SET_ACTING_ON(id),
      onLoadEnd: () => SET_ACTING_ON(undefined),
      onError: refused,
      ...question,
    }),
});

/** The same for an order, which may take several requests. */
const orderingOn = ({ id }: Challenge): OrderingSlice => ({
  incrementLoading: () => SET_ACTING_ON(id),
  decrementLoading: () => SET_ACTING_ON(undefined),
});

interface End {
  /** An open one. */
  challenge: Challenge;
  /** Reads the lists again: the other side may have been quicker. */
  refresh?: () => AppAction;
  onDone: () => AppAction;
}

const end =
  (name: 'decline' | 'delete') =>
  ({ challenge, refresh = reloadChallenges, onDone }: End): Thunk =>
  (dispatch, getState) => {
    const isIt = ({ id }: Challenge) => id === challenge.id;
    const challengeType = challenge.user2 ? 'private' : 'public';
    const kind = { categoryId: getState().app.category, challengeType, sent: name === 'delete' } as const;
    dispatch(
      sendOrder<unknown>({
        slice: orderingOn(challenge),
        name: `${name} challenge ${challenge.id}`,
        request: { method: 'POST', url: `ultimate-team/pvp/challenges/${challenge.id}/${name}` },
        looksWhenRefused: true,
        findOut: async (ask, _, isRefused) => {
          const open = await readOpen(ask, kind);
          if (!open) return undefined;
          if (open.some(isIt)) return false;
          const accepted = await readAccepted(ask, kind);
          if (accepted?.some(isIt)) return new Overtaken(acceptedBefore());
          // Who else has ended it, the service knows better.
          return accepted && !isRefused;
        },
        onDone,
        failedTitle: notPossible(),
        refresh: () => void dispatch(refresh()),
      }),
    );
  };

const acceptedBefore = () => t('notification_acceptedBefore', 'It’s already been accepted.');

/** By whom it was made to. */
export const declineChallenge = end('decline');
/** By its maker, as long as nobody has accepted it. */
export const withdrawChallenge = end('delete');

interface Sight {
  /** One that has been played. */
  challenge: Challenge;
  refresh: () => AppAction;
  /** Also without an answer: it may have been noted all the same. */
  onDone: () => AppAction;
}

/** By its maker, who now knows how it ended. */
export const setChallengeSeen = ({ challenge, refresh, onDone }: Sight): AppAction =>
  actingOn(challenge).request({
    method: 'POST',
    url: `ultimate-team/pvp/challenges/${challenge.id}/seen`,
    onSuccess: onDone,
    onNoResponse: onDone,
    refresh,
  });

/** Reads the match of a challenge that has been played. */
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
