/*
 * Fills in the picture and wording with which `WalletTransfer` asks the user to confirm moving a
 * token back from the wallet; `componentId` and `handleConfirm` come from the caller's props and
 * pass through unchanged.
 */
import image from '@assets/images/blockchain/blockchainDOWN.png';
import type { ShownScreenProps } from '@/navigation/types';
import { WalletTransfer } from '../kit/WalletTransfer';

export default function WalletTake(props: ShownScreenProps<'nuvra.blockchain.screens.WalletTake'>) {
  return (
    <WalletTransfer
      {...props}
      image={image}
      title="Send this item back to Nuvra"
      message="You are requesting this item to be brought back into your Nuvra Library from your ETH Wallet, this will make it available once again for trading on the Nuvra platform."
      priceLabel="CURRENT WALLET RETRIEVAL COST"
    />
  );
}
