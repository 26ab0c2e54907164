import { endMatch } from '@/core/liveEvents/celebrations';
import { addNotification } from '@/core/notices/slice';
import { userItemsChanged } from '@/data/queryHooks';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { selectMapBansSlice } from './slice';

const { SET_FAILED } = selectMapBansSlice.actions;

export const safeToRepeat = () =>
  t('notification_battleNotStarted', 'The connection was lost. Try again: no match is played twice.');

/** Ends an attempt to start a match and tells why there is none. `unansweredAt`: when it was asked for in vain. */
export const notStarted =
  (reason: string, unansweredAt?: number): Thunk =>
  (dispatch) => {
    dispatch(
      addNotification({
        type: 'error',
        title: t('notification_failedToStartBattle', 'Failed to start battle'),
        subtitle: reason,
      }),
    );
    dispatch(SET_FAILED(unansweredAt));
    dispatch(endMatch());
    // The roster may have been changed on another phone.
    userItemsChanged();
  };
