import type { Card, CardTemplate, StickerTemplate } from '@/data/records';
import { push, screen } from '@/navigation/navigator';
import { openBareModal, openModal, openOverlay, pushTitled } from '@/navigation/open';
import { colors } from '@/theme/colors';
import { t } from '@/translations/t';
import { openSelectSeason } from './nav';
import { type BackToTrade, type TradeDirection, viewTradeCollection } from './trade';

/** Component id of the Library tab's root, by which its stack is known too. */
export const LIBRARY_ROOT = 'nuvra.collection.screens.newHome';

export type ItemType = 'card' | 'sticker';

interface AcquireProps {
  type: ItemType;
  templateId: number;
  /** The template as the caller has it. */
  template?: CardTemplate | StickerTemplate;
  /** Called after a purchase from a listing. */
  onSuccess?: () => void;
}

interface StackProps {
  type: ItemType;
  templateId: number;
  /** The template and the number of copies as the caller knows them. */
  template?: CardTemplate | StickerTemplate;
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
    /** The packs of one template, to put into a trade. */
    'nuvra.collection.screens.PackStack': {
      iDs: number[];
      direction: TradeDirection;
      backToTrade?: BackToTrade;
    };
    'nuvra.collection.screens.PhysicalLeaderboard': Record<never, never>;
    'nuvra.screens.collection.UpgradeCardAnimation': {
      cardId: number;
      /** The level that the card is going to have. */
      level: number;
    };
    'nuvra.collection.screens.ViewCard': { cardId: number; editListing?: (card: Card) => void };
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
      /** The group's key; one group has none. */
      type?: string;
      userId?: number;
    };
  }
}

export interface OpenCollectionOptions {
  collectionId: number;
  componentId?: string;
  /** Both given: the collection is opened to pick items for a trade. */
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

/** One player's cards of a team's collection. */
export function viewPlayerCollection(componentId: string, props: PlayerProps): void {
  const options = { hidesBottomTabs: true };
  pushTitled(componentId, screen('nuvra.collection.screens.ViewTeamCollection', props, { options }), '');
}

/** How a group is called, and a tier. Collections that have neither type nor tier form one without a name. */
export const groupName = (key: string | undefined): string => key ?? 'Other';

/** This group's screen has no title. */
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

/** All copies of a template that the user owns. */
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

/** Where an item that the user doesn't own can be had. */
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

/** Asks whether to put an item into the showcase, or to take it out. */
export function confirmShowcase(props: ShowcaseProps): void {
  openOverlay(screen('nuvra.screens.collection.ConfirmShowcaseList', props));
}

/** The app's season. */
export function selectLibrarySeason(): void {
  openSelectSeason();
}
