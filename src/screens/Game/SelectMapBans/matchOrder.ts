import { endMatch } from '@/core/liveEvents/celebrations';
import type { Found } from '@/core/orders/order';
import { notRepeatedText } from '@/core/toasts/noConnection';
import { addNotification } from '@/core/toasts/slice';
import { isOpen } from '@/navigation/navigator';
import type { Dispatch, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { selectMapBansSlice } from './slice';

const { SET_CREATING, SET_FAILED } = selectMapBansSlice.actions;

/** Options for `sendOrder` that all matches share. */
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
  /** False for open battles: the match history requests only private challenges. */
  isInHistory?: boolean;
}

/** Shows a match above the screen for banning maps. If the user has left that screen, only shows a toast. */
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
    : t('notification_matchCounts', 'It counts toward your place on the PVP leaderboard.');
