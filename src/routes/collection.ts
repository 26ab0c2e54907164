import type { Card, CardTemplate, StickerTemplate } from '@/data/records';
import { push, screen } from '@/navigation/navigator';
import { openBareModal, openModal, openOverlay, pushTitled } from '@/navigation/open';
import { colors } from '@/theme/colors';
import { t } from '@/translations/t';
import { openSelectSeason } from './nav';
import { type BackToTrade, type TradeDirection, viewTradeCollection } from './trade';

/** Component id of the Library tab's first screen. Use it to push a screen onto the tab's stack. */
export const LIBRARY_ROOT = 'nuvra.collection.screens.newHome';

export type ItemType = 'card' | 'sticker';

interface AcquireProps {
  type: ItemType;
  templateId: number;
  /** Shown until the template has loaded. Required for stickers: the service can't return a single sticker template. */
  template?: CardTemplate | StickerTemplate;
  /** Called when the user has bought the item on the market. */
  onSuccess?: () => void;
}

interface StackProps {
  type: ItemType;
  templateId: number;
  /** If set, placeholders look like this template until the copies have loaded. */
  template?: CardTemplate | StickerTemplate;
  /** Number of placeholders to show until the copies have loaded. */
  copies?: number;
}

interface PlayerProps {
  collectionId: number;
  playerId: number;
}

interface ShowcaseProps {
  isCardInShowcase: boolean;
  type: ItemType;
  cardId?: number;
  stickerId?: number;
}

declare module '@/navigation/types' {
  interface ScreenProps {
    'nuvra.collection.screens.CardActionPanel': { cardId: number };
    'nuvra.collection.screens.CardStack': StackProps;
    'nuvra.packs.screens.ConfirmRedeemItem': { card: Card };
    'nuvra.screens.collection.ConfirmUpgradeCard': { cardId: number };
    'nuvra.screens.collection.ConfirmShowcaseList': ShowcaseProps;
    'nuvra.collection.screens.PackStack': {
      /** Ids of the packs to choose from, which all have the same name. */
      iDs: number[];
      direction: TradeDirection;
      backToTrade?: BackToTrade;
    };
    'nuvra.collection.screens.PhysicalLeaderboard': Record<never, never>;
    'nuvra.screens.collection.UpgradeCardAnimation': {
      cardId: number;
      /** The card's new level. */
      level: number;
    };
    'nuvra.collection.screens.ViewCard': {
      cardId: number;
      /** Called when the user presses the card's "ON MARKET" badge. */
      editListing?: (card: Card) => void;
    };
    'nuvra.collection.screens.ViewCardInfo': { cardId: number };
    'nuvra.collection.screens.ViewCollection': { collectionId: number };
    'nuvra.collection.screens.ViewCollectionPlayers': { collectionId: number };
    'nuvra.collection.screens.ViewTeamCollection': PlayerProps;
    'nuvra.collection.screens.ViewGhostCard': AcquireProps;
    'nuvra.collection.screens.ViewSticker': { stickerId: number; stickerTemplateId: number };
    'nuvra.collection.screens.ViewStickerInfo': {
      stickerId: number;
      stickerTemplateId: number;
      type: 'sticker';
    };
    'nuvra.collection.screens.newHome': Record<never, never>;
    'nuvra.collection.screens.newCollectionSet': {
      /** Key of the group, such as 'Core'. Missing for the group "Other". */
      type?: string;
      /** Whose collections to show; by default, the signed-in user's. */
      userId?: number;
    };
  }
}

export interface OpenCollectionOptions {
  collectionId: number;
  /** The screen to push from; by default, the Library tab's first screen. */
  componentId?: string;
  /** Set this and `backToTrade` to let the user pick items for a trade. */
  direction?: TradeDirection;
  backToTrade?: BackToTrade;
}

export function openCollection({
  collectionId,
  componentId = LIBRARY_ROOT,
  direction,
  backToTrade,
}: OpenCollectionOptions): void {
  if (direction && backToTrade) {
    viewTradeCollection(componentId, { collectionId, direction, backToTrade });
    return;
  }
  const options = {
    topBar: { drawBehind: true, title: '', background: 'transparent' },
    hidesBottomTabs: true,
  };
  push(componentId, screen('nuvra.collection.screens.ViewCollection', { collectionId }, { options }));
}

export function viewPlayerCollection(componentId: string, props: PlayerProps): void {
  const options = { hidesBottomTabs: true };
  pushTitled(componentId, screen('nuvra.collection.screens.ViewTeamCollection', props, { options }), '');
}

export const groupName = (key: string | undefined): string => key ?? 'Other';

const UNTITLED_GROUP = 'Top Frags';

export function viewCollectionGroup({
  componentId = LIBRARY_ROOT,
  type,
  userId,
}: {
  componentId?: string;
  type?: string;
  userId?: number;
}): void {
  const topBar =
    type === UNTITLED_GROUP
      ? { title: '', background: 'transparent', drawBehind: true }
      : { title: groupName(type).toUpperCase(), background: colors.darkPurple };
  const options = { topBar, hidesBottomTabs: true };
  push(componentId, screen('nuvra.collection.screens.newCollectionSet', { type, userId }, { options }));
}

/** Shows the user's copies of a card or sticker. */
export function viewTemplateStack({
  componentId = LIBRARY_ROOT,
  title = 'Stack',
  ...stack
}: StackProps & { componentId?: string; title?: string }): void {
  const options = { hidesBottomTabs: true };
  pushTitled(componentId, screen('nuvra.collection.screens.CardStack', stack, { options }), title);
}

export function viewCard(cardId: number): void {
  const options = { background: '#000' };
  openBareModal(screen('nuvra.collection.screens.ViewCard', { cardId }, { options }), { animation: 'fade' });
}

export function viewSticker(ids: { stickerId: number; stickerTemplateId: number }): void {
  openBareModal(screen('nuvra.collection.screens.ViewSticker', ids));
}

/** Shows where the user can get an item that they don't own. */
export function viewGhost(props: AcquireProps): void {
  openModal(screen('nuvra.collection.screens.ViewGhostCard', props), {
    title: t('screenTitle_acquireCard', 'Acquire Card'),
    closeButtonId: 'ghostCardModal',
    presentation: 'fullScreen',
  });
}

export function viewCardDetails(cardId: number): void {
  openModal(screen('nuvra.collection.screens.ViewCardInfo', { cardId }), {
    title: t('screenTitle_itemInfo', 'Item Info'),
    closeButtonId: 'closeCardInfoModal',
  });
}

export function viewStickerDetails(ids: { stickerId: number; stickerTemplateId: number }): void {
  openModal(screen('nuvra.collection.screens.ViewStickerInfo', { ...ids, type: 'sticker' }), {
    title: t('screenTitle_itemInfo', 'Item Info'),
    closeButtonId: 'closeStickerInfoModal',
  });
}

export function openPhysicalLeaderboard(): void {
  openModal(screen('nuvra.collection.screens.PhysicalLeaderboard'), {
    title: t('screenTitle_physicalLeaderboard', 'Physical Leaderboard'),
    closeButtonId: 'closePhysicalLeaderboard',
    presentation: 'fullScreen',
  });
}

export function viewUpgradeCardModal(cardId: number): void {
  openOverlay(screen('nuvra.screens.collection.ConfirmUpgradeCard', { cardId }));
}

export function viewConfirmRedeemModal(card: Card): void {
  openOverlay(screen('nuvra.packs.screens.ConfirmRedeemItem', { card }));
}

export function confirmShowcase(props: ShowcaseProps): void {
  openOverlay(screen('nuvra.screens.collection.ConfirmShowcaseList', props));
}

/** Lets the user choose the season for the whole app. */
export function selectLibrarySeason(): void {
  openSelectSeason();
}
