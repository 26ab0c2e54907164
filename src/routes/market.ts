import type {
  Amount,
  Card,
  CardTemplate,
  ListedPackTemplate,
  MarketItemType,
  PackTemplate,
  ShownCard,
  ShownSticker,
  Sticker,
  StickerTemplate,
  User,
} from '@/data/records';
import { dismissAllModals, screen } from '@/navigation/navigator';
import { openModal, openOverlay, pushTitled } from '@/navigation/open';
import type { ScreenProps } from '@/navigation/types';
import { t } from '@/translations/t';

/** What is sold. */
export const MARKET_TYPES: MarketItemType[] = ['pack', 'card', 'sticker'];

/** What is sold: one of the three, with as much of it as every answer tells. */
export interface MarketItem {
  card?: Pick<ShownCard, 'id' | 'cardTemplateId'> & Partial<ShownCard>;
  sticker?: Pick<ShownSticker, 'id' | 'stickerTemplate'> & Partial<ShownSticker>;
  /** Listings of a template needn't tell the pack's id. */
  pack?: { id?: number; packTemplate: ListedPackTemplate };
}

/** One of the user's own that is for sale. Packs are changed in the list of all listings. */
interface ListedItem {
  card?: Card;
  sticker?: Sticker;
}

declare module '@/navigation/types' {
  interface ScreenProps {
    'nuvra.screens.market.home': Record<never, never>;
    'nuvra.screens.market.buy': Record<never, never>;
    'nuvra.screens.market.sell': Record<never, never>;
    'nuvra.screens.market.ViewTemplateListings': {
      type: MarketItemType;
      templateId: number;
      /** As the caller has it, until the fresh one arrives. */
      template?: CardTemplate | StickerTemplate | PackTemplate;
      handleClose: () => void;
    };
    'nuvra.screens.market.ConfirmListing': {
      /** What is listed. */
      title?: string;
      price: string;
      /** Its kind and id. */
      itemKey: string;
      /** Gets how to close the question, once the service has answered. That tells whether it was still open. */
      listItem: (close: () => boolean) => void;
    };
    'nuvra.screens.market.ConfirmMarketPurchase': {
      marketId: number;
      price: Amount;
      /** Counter-offers are taken from there on; none without it. */
      minOffer?: number;
      item: MarketItem;
      /** Where the service names one. */
      seller?: Pick<User, 'id' | 'username'>;
      onPurchase?: () => void;
      /** It was not bought, and the listings may have changed. */
      onRefused?: () => void;
    };
    'nuvra.screens.market.sellItemModal': MarketItem;
    'nuvra.screens.market.editItemModal': ListedItem;
    'nuvra.screens.market.offers': Record<never, never>;
    'nuvra.screens.market.incoming': Record<never, never>;
    'nuvra.screens.market.outgoing': Record<never, never>;
  }
}

export const isValidMarketType = (type: string): type is MarketItemType =>
  MARKET_TYPES.some((one) => one === type);

export function openMarket(componentId: string): void {
  const market = screen('nuvra.screens.market.home', {}, { options: { hidesBottomTabs: true } });
  pushTitled(componentId, market, t('screenTitle_marketplace', 'Marketplace'));
}

export function openTemplateListings(
  props: ScreenProps['nuvra.screens.market.ViewTemplateListings'],
  title = t('screenTitle_viewListings', 'View Listings'),
): void {
  const id = 'nuvra.screens.market.ViewTemplateListings';
  openModal(screen(id, props, { id }), { title });
}

/** For links: opens nothing for a type or a number that doesn't exist. */
export function viewMarketListingsForTemplate(type: string, templateId: number): void {
  if (!isValidMarketType(type) || !(templateId > 0)) return;
  openTemplateListings({ type, templateId, handleClose: dismissAllModals }, 'View Listings');
}

export function confirmMarketPurchase(
  props: ScreenProps['nuvra.screens.market.ConfirmMarketPurchase'],
): void {
  const id = 'nuvra.screens.market.ConfirmMarketPurchase';
  openOverlay(screen(id, props, { id }));
}

export function openSellItem(item: MarketItem): void {
  openModal(screen('nuvra.screens.market.sellItemModal', item), {
    title: t('screenTitle_listOnMarket', 'List on Market'),
    closeButtonId: 'closeSellItemModal',
  });
}

export function confirmMarketListing(props: ScreenProps['nuvra.screens.market.ConfirmListing']): void {
  openOverlay(screen('nuvra.screens.market.ConfirmListing', props));
}

export function openEditItem(item: ListedItem): void {
  openModal(screen('nuvra.screens.market.editItemModal', item), {
    title: t('screenTitle_editListing', 'Edit Listing'),
    closeButtonId: 'closeEditItemModal',
  });
}

/** The signed-in user's own listings. */
export function openMarketListings(): void {
  openModal(screen('nuvra.screens.market.sell'), {
    title: t('screenTitle_marketListings', 'Market Listings'),
    // A profile leads here too, and stays beneath.
    closeButtonId: 'closeMarketListings',
    presentation: 'fullScreen',
  });
}

export function openMarketOffers(): void {
  openModal(screen('nuvra.screens.market.offers'), {
    title: t('screenTitle_marketOffers', 'Market Offers'),
    presentation: 'fullScreen',
  });
}
