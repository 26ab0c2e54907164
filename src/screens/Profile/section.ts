import type { SectionRecord } from '@/core/registry/types';
import { ownStatsReducer } from './Home/slice';
import { userProfileSlice } from './UserProfile/slice';

export const profileSection: SectionRecord = {
  name: 'profile',
  screens: {
    Home: {
      path: 'nuvra.profile.screens.Home',
      load: () => import('./Home'),
      reducer: ownStatsReducer,
    },
    UserBadge: { path: 'nuvra.profile.screens.UserBadge', load: () => import('./UserBadge') },
    UserBadges: { path: 'nuvra.profile.screens.UserBadges', load: () => import('./UserBadges') },
    UserMarketListings: {
      path: 'nuvra.screens.profile.UserMarketListings',
      load: () => import('./UserMarketListings'),
    },
    UserProfile: {
      path: 'nuvra.profile.screens.UserProfile',
      load: () => import('./UserProfile'),
      reducer: userProfileSlice.reducer,
    },
    ViewShowcaseItem: {
      path: 'nuvra.profile.screens.ViewShowcaseItem',
      load: () => import('./ViewShowcaseItem'),
    },
  },
};
