/*
 * Creates the PVP leaderboards that the summary and the full screen share.
 */
import { createLeaderboards } from '../leaderboards/createLeaderboards';

export const pvpLeaderboards = createLeaderboards({ key: 'PVPLeaderboard', kind: 'pvp' });
