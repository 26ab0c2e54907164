import type { SectionRecord } from '@/core/registry/types';
import { achievementsSlice } from './Home/slice';

export const achievementsSection: SectionRecord = {
  name: 'achievements',
  screens: {
    Home: {
      path: 'nuvra.screens.achievements.Home',
      load: () => import('./Home'),
      reducer: achievementsSlice.reducer,
    },
    Claim: { path: 'nuvra.screens.achievements.Claim', load: () => import('./Claim') },
  },
};
