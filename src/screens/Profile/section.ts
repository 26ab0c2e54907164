import { placeholder } from '@/components/shell/PlaceholderScreen/placeholder';
import type { SectionRecord } from '@/core/registry/types';
import { ownStatsSlice } from './Home/slice';

export const profileSection: SectionRecord = {
  name: 'profile',
  screens: {
    Home: {
      path: 'nuvra.profile.screens.Home',
      load: placeholder('My Stats'),
      reducer: ownStatsSlice.reducer,
    },
    UserBadge: { path: 'nuvra.profile.screens.UserBadge', load: placeholder('User Badge') },
    UserBadges: { path: 'nuvra.profile.screens.UserBadges', load: placeholder('User Badges') },
    UserMarketListings: {
      path: 'nuvra.screens.profile.UserMarketListings',
      load: placeholder('Market Listings'),
    },
    UserProfile: { path: 'nuvra.profile.screens.UserProfile', load: placeholder('User Profile') },
    ViewShowcaseItem: {
      path: 'nuvra.profile.screens.ViewShowcaseItem',
      load: placeholder('Showcase Item'),
    },
  },
};
