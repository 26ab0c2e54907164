import { apiRequest } from '@/network/apiRequest';
import type { Thunk } from '@/network/types';

/** Stands in until the boards are there. */
const fetchOwnRow =
  (path: (category: number) => string, type: string): Thunk =>
  (dispatch, getState) => {
    const { app, auth } = getState();
    const url = `ultimate-team/leaderboards/${path(app.category)}/user/${auth.user?.id}`;
    dispatch(apiRequest({ url, query: { type } }));
  };

export const fetchUserLeaderboard = (period: 'week' | 'month') =>
  fetchOwnRow((category) => `${category}/pve`, period);

export const fetchUserCircuitLeaderboard = (period: 'week' | 'month', circuitId: number) =>
  fetchOwnRow(() => `pve-circuit/${circuitId}`, period);
