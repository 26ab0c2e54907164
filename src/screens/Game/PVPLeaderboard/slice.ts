import { createLeaderboards } from '../leaderboards/createLeaderboards';

/** The leaderboards for matches between users. */
export const pvpLeaderboards = createLeaderboards({ key: 'PVPLeaderboard', kind: 'pvp' });
