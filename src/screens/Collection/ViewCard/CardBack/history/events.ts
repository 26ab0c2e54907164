/*
 * Maps the type of a history entry to the text and icon that describe it. Most entries hold a
 * translation key with the matching English text, and a few add an icon. `EVENTS` is a `Map`, so a
 * lookup with a type that isn't listed gives undefined, and the caller has to handle that.
 */
import blockchainDownload from '@assets/images/icons/blockchainDownload_icon.png';
import blockchainPlus from '@assets/images/icons/blockchainPlus_icon.png';
import blockchainUpload from '@assets/images/icons/blockchainUpload_icon.png';
import logo from '@assets/images/logos/nuvra.png';
import type { ImageRequireSource } from 'react-native';

/**
 * All fields are optional, so code that reads an event can't rely on any of them.
 */
export interface HistoryEvent {
  /** If absent, the text is in English in every language. */
  translationKey?: string;
  /**
   * English text. It ends without a full stop where more words follow it, as in "Received as a
   * gift from".
   */
  text?: string;
  /** Shown instead of the avatar of the user who received the card. */
  icon?: ImageRequireSource;
}

/**
 * Shared by two types that differ only in their icon: `eth-created` adds one to a copy, while
 * `eth-card-created` uses this object as it is and so has none. A change here affects both.
 */
const TOKENIZED = {
  translationKey: 'label_tokenizedOnTheEthereumBlockchain',
  text: 'Tokenized on the Ethereum blockchain.',
};

/** `HistoryList` appends a price, a username or a level to some texts. */
export const EVENTS = new Map<string, HistoryEvent>(
  Object.entries({
    mint: { translationKey: 'label_minted-on-nuvra', text: 'Minted & registered on Nuvra.', icon: logo },
    pack: { translationKey: 'label_acquiredFromPack', text: 'Acquired from a pack.' },
    market: { translationKey: 'label_purchasedOnMarketForX', text: 'Purchased on market for' },
    gift: { translationKey: 'label_receivedAsGiftFromX', text: 'Received as a gift from' },
    trade: { translationKey: 'label_recievedInTradeFromX', text: 'Received in a trade from' },
    map: { translationKey: 'label_acuiredFromTheMap', text: 'Picked up from the map.' },
    qr: { translationKey: 'label_aquiredFromQRCode', text: 'Acquired from a QR code redemption.' },
    'buy-back': { translationKey: 'label_boughtBackByNuvra', text: 'Bought back by Nuvra.' },
    'level-upgrade': { translationKey: 'Card upgraded to level', text: 'Card upgraded to level' },
    'eth-created': { ...TOKENIZED, icon: blockchainPlus },
    'eth-card-created': TOKENIZED,
    'eth-locked': {
      translationKey: 'label_ethTokenTradingDisabled',
      text: 'Ethereum token trading disabled.',
      icon: blockchainDownload,
    },
    'eth-unlocked': {
      translationKey: 'label_ethTokenTradingEnabled',
      text: 'Ethereum token trading enabled.',
      icon: blockchainUpload,
    },
    'imx-locked': { translationKey: 'label_transferredToImmutable', text: 'Transferred to Immutable.' },
    'imx-unlocked': { translationKey: 'label_transferredToBrivo', text: 'Transferred to Brivo.' },
  }),
);
