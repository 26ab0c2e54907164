import type { SectionRecord } from '@/core/registry/types';
import { confirmBuyPackSlice } from './ConfirmBuyPack/slice';
import { packsHomeSlice } from './Home/slice';
import { openPackSlice } from './OpenPack/slice';
import { ownedPacksSlice } from './OwnedPacks/slice';
import { viewPackSlice } from './ViewPack/slice';

export const packsSection: SectionRecord = {
  name: 'packs',
  screens: {
    Home: {
      path: 'nuvra.packs.screens.home',
      load: () => import('./Home'),
      reducer: packsHomeSlice.reducer,
    },
    OwnedPacks: {
      path: 'nuvra.packs.screens.OwnedPacks',
      load: () => import('./OwnedPacks'),
      reducer: ownedPacksSlice.reducer,
    },
    OpenPack: {
      path: 'nuvra.packs.screens.OpenPack',
      load: () => import('./OpenPack'),
      reducer: openPackSlice.reducer,
    },
    OpenPackAnimation: {
      path: 'nuvra.packs.screens.OpenPackAnimation',
      load: () => import('./OpenPackAnimation'),
    },
    OpenPackContent: {
      path: 'nuvra.packs.screens.OpenPackContent',
      load: () => import('./OpenPackContent'),
    },
    OpenPackStatistics: {
      path: 'nuvra.packs.screens.OpenPackStatistics',
      load: () => import('./OpenPackStatistics'),
    },
    ViewPack: {
      path: 'nuvra.packs.screens.viewPack',
      load: () => import('./ViewPack'),
      reducer: viewPackSlice.reducer,
    },
    ConfirmBuyPack: {
      path: 'nuvra.packs.screens.ConfirmBuyPack',
      load: () => import('./ConfirmBuyPack'),
      reducer: confirmBuyPackSlice.reducer,
    },
  },
};
