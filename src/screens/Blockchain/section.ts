/*
 * Registers the blockchain screens, each loaded on demand by a dynamic import. The reducer is
 * attached to TokenizeModal alone, though the wallet steps in `tokenSteps` go through the same
 * slice.
 */
import type { SectionRecord } from '@/core/registry/types';
import { tokenSlice } from './slice';

export const blockchainSection: SectionRecord = {
  name: 'blockchain',
  screens: {
    TokenizeModal: {
      path: 'nuvra.blockchain.screens.TokenizeModal',
      load: () => import('./TokenizeModal'),
      reducer: tokenSlice.reducer,
    },
    WalletTake: { path: 'nuvra.blockchain.screens.WalletTake', load: () => import('./WalletTake') },
    WalletSend: { path: 'nuvra.blockchain.screens.WalletSend', load: () => import('./WalletSend') },
  },
};
