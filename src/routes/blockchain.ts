import type { Card } from '@/data/records';
import { screen } from '@/navigation/navigator';
import { openModal } from '@/navigation/open';
import { t } from '@/translations/t';

declare module '@/navigation/types' {
  interface ScreenProps {
    'nuvra.blockchain.screens.TokenizeModal': { card: Card };
    'nuvra.blockchain.screens.WalletTake': { handleConfirm: () => void };
    'nuvra.blockchain.screens.WalletSend': { handleConfirm: () => void };
  }
}

export function openTokenize(card: Card): void {
  openModal(screen('nuvra.blockchain.screens.TokenizeModal', { card }), {
    title: t('screenTitle_createEthToken', 'Create Ethereum Token'),
  });
}
