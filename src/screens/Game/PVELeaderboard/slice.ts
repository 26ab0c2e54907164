/*
 * Creates the PVE leaderboards with the shared factory and exports their requests for other
 * screens to dispatch.
 */
import type { AppAction } from '@/network/types';
import { createLeaderboards, type Period } from '../leaderboards/createLeaderboards';

export const pveLeaderboards = createLeaderboards({ key: 'PVELeaderboard', kind: 'pve' });

/**
 * Taken out of the object, so they are called without it as `this`.
 */
export const { fetchUserLeaderboard, fetchLeaderboardResetTimes } = pveLeaderboards;

export const fetchUserCircuitLeaderboard = (period: Period, circuitId: number): AppAction =>
  pveLeaderboards.fetchOwnRow({ period, circuitId });
