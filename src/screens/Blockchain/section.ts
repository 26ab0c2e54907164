import { placeholder } from '@/components/shell/PlaceholderScreen/placeholder';
import type { SectionRecord } from '@/core/registry/types';

export const blockchainSection: SectionRecord = {
  name: 'blockchain',
  screens: {
    TokenizeModal: { path: 'nuvra.blockchain.screens.TokenizeModal', load: placeholder('Tokenize') },
    WalletTake: { path: 'nuvra.blockchain.screens.WalletTake', load: placeholder('Wallet Take') },
    WalletSend: { path: 'nuvra.blockchain.screens.WalletSend', load: placeholder('Wallet Send') },
  },
};
