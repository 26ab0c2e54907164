import { addNotification } from '@/core/notices/slice';
import type { Challenge, GameBreakdown } from '@/data/records';
import type { ApiError } from '@/network/ApiError';
import type { ApiRequestPayload, AppAction } from '@/network/types';
import { t } from '@/translations/t';
import { pvpChallengesSlice, reloadChallenges } from '../PVPChallenges/slice';

const { SET_ACTING_ON } = pvpChallengesSlice.actions;

interface Act<Data> extends ApiRequestPayload<Data> {
  challenge: Challenge;
  /** Reads again what the action changes. */
  refresh?: () => AppAction;
}

const refused = ({ response, message }: ApiError) =>
  addNotification({
    type: 'error',
    title: t('notification_notPossible', 'This is not possible'),
    subtitle: response || message,
  });

const act = <Data>({ challenge, ...request }: Act<Data>): AppAction =>
  pvpChallengesSlice.request<Data>({
    onLoadStart: () => SET_ACTING_ON(challenge.id),
    onLoadEnd: () => SET_ACTING_ON(undefined),
    onError: refused,
    ...request,
  });

interface Change {
  challenge: Challenge;
  /** Reads the lists again: the other side may have been quicker. */
  refresh?: () => AppAction;
  onDone: () => AppAction;
  /** Tells that there is no connection, unless the caller knows better. */
  onNoAnswer?: () => AppAction;
}

const change =
  (name: 'decline' | 'delete' | 'seen') =>
  ({ challenge, refresh = reloadChallenges, onDone, ...rest }: Change): AppAction =>
    act({
      challenge,
      method: 'POST',
      url: `ultimate-team/pvp/challenges/${challenge.id}/${name}`,
      onSuccess: onDone,
      refresh,
      ...rest,
    });

/** By whom it was made to. */
export const declineChallenge = change('decline');
/** By its maker, as long as nobody has accepted it. */
export const withdrawChallenge = change('delete');
/** By its maker, who now knows how it ended. */
export const setChallengeSeen = change('seen');

/** Reads the match of a challenge that has been played. */
export function fetchGame(challenge: Challenge, onSuccess: (game: GameBreakdown) => AppAction): AppAction {
  if (!challenge.gameId) return reloadChallenges();
  return act<{ game: GameBreakdown }>({
    challenge,
    url: `ultimate-team/pvp/games/${challenge.gameId}`,
    onSuccess: ({ game }) => onSuccess(game),
    onError: (error) => (dispatch) => {
      dispatch(refused(error));
      dispatch(reloadChallenges());
    },
  });
}
