import { addNotification } from '@/core/toasts/slice';
import type { GameBreakdown } from '@/data/records';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';
import { rosterMatchHistorySlice } from './slice';

export type GameKind = 'pve' | 'pvp';

interface WantedGame {
  kind: GameKind;
  gameId: number;
  onSuccess: (game: GameBreakdown) => void;
}

/** Reads a match whole: lists leave its cards out. */
export const fetchGame = ({ kind, gameId, onSuccess }: WantedGame): AppAction =>
  rosterMatchHistorySlice.request<{ game: GameBreakdown }>({
    url: `ultimate-team/${kind}/games/${gameId}`,
    onSuccess:
      ({ game }) =>
      () =>
        onSuccess(game),
    onError: ({ response }) =>
      addNotification({
        type: 'error',
        title: t('notification_couldNotOpenMatch', 'Could not open the match'),
        subtitle: response,
      }),
  });
