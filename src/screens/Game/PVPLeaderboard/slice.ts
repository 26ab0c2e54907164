import { createLeaderboards } from '../leaderboards/createLeaderboards';

/** The boards of matches between users. */
export const pvpLeaderboards = createLeaderboards({ key: 'PVPLeaderboard', kind: 'pvp' });
