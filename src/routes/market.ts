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

export const MARKET_TYPES: MarketItemType[] = ['pack', 'card', 'sticker'];

/** At most one of these fields is set. */
export interface MarketItem {
  card?: Pick<ShownCard, 'id' | 'cardTemplateId'> & Partial<ShownCard>;
  sticker?: Pick<ShownSticker, 'id' | 'stickerTemplate'> & Partial<ShownSticker>;
  /** In the listings of a template, the pack's id may be missing. */
  pack?: { id?: number; packTemplate: ListedPackTemplate };
}

/** The item whose listing the user edits. Not for packs: their price can only be changed on the `Sell` screen. */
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
      /** Shown until the current data has loaded. */
      template?: CardTemplate | StickerTemplate | PackTemplate;
      /** Called when the user presses the close button or has bought an item. Must close the screen. */
      handleClose: () => void;
    };
    'nuvra.screens.market.ConfirmListing': {
      /** Name of the item. */
      title?: string;
      price: string;
      /** Kind and id of the item, such as "card 42". */
      itemKey: string;
      /**
       * Called when the user confirms. Call `close` once the request has ended: `close` returns whether the dialog was
       * still open.
       */
      listItem: (close: () => boolean) => void;
    };
    'nuvra.screens.market.ConfirmMarketPurchase': {
      /** Id of the listing. */
      marketId: number;
      price: Amount;
      /** Lowest price that buyers can offer. Without it, they can't make an offer. */
      minOffer?: number;
      item: MarketItem;
      /** Missing if the service doesn't name the seller. */
      seller?: Pick<User, 'id' | 'username'>;
      onPurchase?: () => void;
      /** Called if the user hasn't bought the item, but its listing may have changed. */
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

/** For links. Does nothing if the type or the id is invalid. */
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

export function openMarketListings(): void {
  openModal(screen('nuvra.screens.market.sell'), {
    title: t('screenTitle_marketListings', 'Market Listings'),
    // With an id of its own, the close button closes only this modal, and not the profile that may be below it.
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
