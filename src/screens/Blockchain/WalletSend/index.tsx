/*
 * Supplies the image and texts for sending an item to an outside wallet; `WalletTransfer` does the
 * rest.
 */
import image from '@assets/images/blockchain/blockchainUP.png';
import type { ShownScreenProps } from '@/navigation/types';
import { WalletTransfer } from '../kit/WalletTransfer';

export default function WalletSend(props: ShownScreenProps<'nuvra.blockchain.screens.WalletSend'>) {
  // The screen's props are spread first, so the fixed values below win over props of the same
  // name.
  return (
    <WalletTransfer
      {...props}
      image={image}
      title="Send this item to any ERC-721 compatible wallet"
      message="Transfering will lock your item on Nuvra. You won't be able to sell, trade and use it for crafting until you send it back to your Nuvra account."
      priceLabel="CURRENT WALLET SEND COST"
    />
  );
}
