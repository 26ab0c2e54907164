import type { SectionRecord } from '@/core/registry/types';
import { cardStackSlice } from './CardStack/slice';
import { confirmRedeemItemSlice } from './ConfirmRedeemItem/slice';
import { confirmUpgradeCardSlice } from './ConfirmUpgradeCard/slice';
import { libraryHomeSlice } from './Home/slice';
import { physicalLeaderboardSlice } from './PhysicalLeaderboard/slice';
import { viewCardSlice } from './ViewCard/slice';
import { viewCollectionSlice } from './ViewCollection/slice';
import { viewGhostCardSlice } from './ViewGhostCard/slice';
import { viewStickerSlice } from './ViewSticker/slice';

export const collectionSection: SectionRecord = {
  name: 'collection',
  screens: {
    CardActionPanel: {
      path: 'nuvra.collection.screens.CardActionPanel',
      load: () => import('./CardActionPanel'),
    },
    CardStack: {
      path: 'nuvra.collection.screens.CardStack',
      load: () => import('./CardStack'),
      reducer: cardStackSlice.reducer,
    },
    ConfirmRedeemItem: {
      path: 'nuvra.packs.screens.ConfirmRedeemItem',
      load: () => import('./ConfirmRedeemItem'),
      reducer: confirmRedeemItemSlice.reducer,
    },
    ConfirmUpgradeCard: {
      path: 'nuvra.screens.collection.ConfirmUpgradeCard',
      load: () => import('./ConfirmUpgradeCard'),
      reducer: confirmUpgradeCardSlice.reducer,
    },
    ConfirmShowcaseList: {
      path: 'nuvra.screens.collection.ConfirmShowcaseList',
      load: () => import('./ConfirmShowcaseList'),
    },
    PackStack: {
      path: 'nuvra.collection.screens.PackStack',
      load: async () => ({ default: (await import('@/screens/Trade/shared')).PackStack }),
    },
    PhysicalLeaderboard: {
      path: 'nuvra.collection.screens.PhysicalLeaderboard',
      load: () => import('./PhysicalLeaderboard'),
      reducer: physicalLeaderboardSlice.reducer,
    },
    UpgradeCardAnimation: {
      path: 'nuvra.screens.collection.UpgradeCardAnimation',
      load: () => import('./UpgradeCardAnimation'),
    },
    ViewCard: {
      path: 'nuvra.collection.screens.ViewCard',
      load: () => import('./ViewCard'),
      reducer: viewCardSlice.reducer,
    },
    ViewCardInfo: {
      path: 'nuvra.collection.screens.ViewCardInfo',
      load: () => import('./ViewCardInfo'),
    },
    ViewCollection: {
      path: 'nuvra.collection.screens.ViewCollection',
      load: () => import('./ViewCollection'),
      reducer: viewCollectionSlice.reducer,
    },
    ViewGhostCard: {
      path: 'nuvra.collection.screens.ViewGhostCard',
      load: () => import('./ViewGhostCard'),
      reducer: viewGhostCardSlice.reducer,
    },
    ViewSticker: {
      path: 'nuvra.collection.screens.ViewSticker',
      load: () => import('./ViewSticker'),
      reducer: viewStickerSlice.reducer,
    },
    ViewStickerInfo: {
      path: 'nuvra.collection.screens.ViewStickerInfo',
      load: () => import('./ViewStickerInfo'),
    },
    WalletSend: {
      path: 'nuvra.blockchain.screens.WalletSend',
      load: async () => ({ default: (await import('@/screens/Blockchain/shared')).WalletSend }),
    },
    WalletTake: {
      path: 'nuvra.blockchain.screens.WalletTake',
      load: async () => ({ default: (await import('@/screens/Blockchain/shared')).WalletTake }),
    },
    Home: {
      path: 'nuvra.collection.screens.newHome',
      load: () => import('./Home'),
      reducer: libraryHomeSlice.reducer,
    },
    CollectionSet: {
      path: 'nuvra.collection.screens.newCollectionSet',
      load: () => import('./CollectionSet'),
    },
    ViewCollectionPlayers: {
      path: 'nuvra.collection.screens.ViewCollectionPlayers',
      load: () => import('./ViewCollectionPlayers'),
    },
    ViewTeamCollection: {
      path: 'nuvra.collection.screens.ViewTeamCollection',
      load: () => import('./ViewTeamCollection'),
    },
  },
};
