import { placeholder } from '@/components/shell/PlaceholderScreen/placeholder';
import type { SectionRecord } from '@/core/registry/types';
import { confirmRedeemItemSlice } from './ConfirmRedeemItem/slice';
import { confirmUpgradeCardSlice } from './ConfirmUpgradeCard/slice';
import { libraryHomeSlice } from './Home/slice';
import { physicalLeaderboardSlice } from './PhysicalLeaderboard/slice';
import { viewGhostCardSlice } from './ViewGhostCard/slice';

export const collectionSection: SectionRecord = {
  name: 'collection',
  screens: {
    CardActionPanel: {
      path: 'nuvra.collection.screens.CardActionPanel',
      load: placeholder('Card Action Panel'),
    },
    CardStack: { path: 'nuvra.collection.screens.CardStack', load: placeholder('Card Stack') },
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
      load: placeholder('Showcase List'),
    },
    PackStack: { path: 'nuvra.collection.screens.PackStack', load: placeholder('Pack Stack') },
    PhysicalLeaderboard: {
      path: 'nuvra.collection.screens.PhysicalLeaderboard',
      load: () => import('./PhysicalLeaderboard'),
      reducer: physicalLeaderboardSlice.reducer,
    },
    UpgradeCardAnimation: {
      path: 'nuvra.screens.collection.UpgradeCardAnimation',
      load: placeholder('Upgrade Card Animation'),
    },
    ViewCard: { path: 'nuvra.collection.screens.ViewCard', load: placeholder('Card') },
    ViewCardInfo: { path: 'nuvra.collection.screens.ViewCardInfo', load: placeholder('Card Info') },
    ViewCollection: { path: 'nuvra.collection.screens.ViewCollection', load: placeholder('Collection') },
    ViewGhostCard: {
      path: 'nuvra.collection.screens.ViewGhostCard',
      load: () => import('./ViewGhostCard'),
      reducer: viewGhostCardSlice.reducer,
    },
    ViewSticker: { path: 'nuvra.collection.screens.ViewSticker', load: placeholder('Sticker') },
    ViewStickerInfo: {
      path: 'nuvra.collection.screens.ViewStickerInfo',
      load: placeholder('Sticker Info'),
    },
    WalletSend: { path: 'nuvra.blockchain.screens.WalletSend', load: placeholder('Wallet Send') },
    WalletTake: { path: 'nuvra.blockchain.screens.WalletTake', load: placeholder('Wallet Take') },
    Home: {
      path: 'nuvra.collection.screens.newHome',
      load: () => import('./Home'),
      reducer: libraryHomeSlice.reducer,
    },
    CollectionSet: {
      path: 'nuvra.collection.screens.newCollectionSet',
      load: () => import('./CollectionSet'),
    },
  },
};
