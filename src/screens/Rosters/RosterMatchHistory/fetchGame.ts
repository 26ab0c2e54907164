import { addNotification } from '@/core/toasts/slice';
import type { GameBreakdown } from '@/data/records';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';
import { rosterMatchHistorySlice } from './slice';

export type GameKind = 'pve' | 'pvp';

interface GameRequest {
  kind: GameKind;
  gameId: number;
  onSuccess: (game: GameBreakdown) => void;
}

/** Loads a match with its cards, which the lists of matches leave out. */
export const fetchGame = ({ kind, gameId, onSuccess }: GameRequest): AppAction =>
  rosterMatchHistorySlice.request<{ game: GameBreakdown }>({
    url: `ultimate-team/${kind}/games/${gameId}`,
    onSuccess:
      ({ game }) =>
      () =>
        onSuccess(game),
    onError: ({ response }) =>
      addNotification({
        type: 'error',
        title: t('notification_couldNotOpenMatch', 'We couldn’t open this match'),
        subtitle: response,
      }),
  });
