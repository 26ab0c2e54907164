import { endMatch } from '@/core/liveEvents/celebrations';
import type { Found } from '@/core/slices/order';
import { notRepeatedText } from '@/core/toasts/noConnection';
import { addNotification } from '@/core/toasts/slice';
import { isOpen } from '@/navigation/navigator';
import type { Dispatch, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { selectMapBansSlice } from './slice';

const { SET_CREATING, SET_FAILED } = selectMapBansSlice.actions;

/** What the order of a match is like, whoever is the opponent: spread it into `sendOrder`. */
export const matchOrder = (dispatch: Dispatch) => ({
  slice: { incrementLoading: () => SET_CREATING(true), decrementLoading: () => SET_CREATING(false) },
  failedTitle: t('notification_failedToStartBattle', 'Failed to start battle'),
  onFailed: () => {
    dispatch(SET_FAILED());
    dispatch(endMatch());
  },
});

interface MatchOptions {
  found?: Found;
  /** That of an open battle is in no list. */
  isInHistory?: boolean;
}

/** Shows a match above its bans. Whoever has left them meanwhile is told where it is. */
export const showMatch =
  (bansId: string, show: () => void, { found, isInHistory = true }: MatchOptions): Thunk =>
  (dispatch) => {
    const isAwaited = isOpen(bansId);
    if (isAwaited) show();
    if (isAwaited && found !== 'earlier') return;
    dispatch(
      addNotification({
        title: t('notification_matchPlayed', 'Your match has been played'),
        subtitle: isAwaited ? notRepeatedText() : whereabouts(isInHistory),
      }),
    );
  };

const whereabouts = (isInHistory: boolean) =>
  isInHistory
    ? t('notification_matchInHistory', 'See it in your roster’s match history.')
    : t('notification_matchCounts', 'It counts towards your place on the PVP leaderboard.');
