/*
 * Registers the leaderboard screen, whose component is imported on demand while its reducer is
 * available from the start.
 */
import type { SectionRecord } from '@/core/registry/types';
import { leaderboardSlice } from './Home/slice';

export const leaderboardSection: SectionRecord = {
  name: 'leaderboard',
  screens: {
    Home: {
      path: 'nuvra.screens.leaderboard.home',
      load: () => import('./Home'),
      reducer: leaderboardSlice.reducer,
    },
  },
};
