import type { CardTemplate, StickerTemplate } from '@/data/records';
import { push, screen } from '@/navigation/navigator';
import { type ModalBar, openModal, openOverlay, pushTitled } from '@/navigation/open';
import type { ScreenProps } from '@/navigation/types';
import { t } from '@/translations/t';

/** The stack of the trades' modal. */
export const TRADE_MODAL_ID = 'TradeModal';

/** `in`: what the partner gives; `out`: what the signed-in user gives. */
export type TradeDirection = 'in' | 'out';

/** Leads from any picker back to the trade that is being built. */
export type BackToTrade = () => void;

/** The partner of a new trade. */
export interface TradePartner {
  id: number;
  username: string;
  avatar: string;
  group?: number;
}

/** The author of a chat message. */
export interface ChatAuthor {
  _id: number;
  name: string;
  avatar: string;
}

interface BuilderProps {
  otherUser: TradePartner;
  /** From a chat: closing or sending goes back there. */
  push?: boolean;
  /** From a profile: sending goes back to the root of its stack. */
  rootComponentId?: string;
}

interface ConfirmProps {
  /** For the wording; a trade offer otherwise. */
  isTransferRequest?: boolean;
}

declare module '@/navigation/types' {
  interface ScreenProps {
    /** `direction`: the tab that is open at first. */
    'nuvra.trade.screens.home': { direction?: TradeDirection };
    'nuvra.screens.trades.mytrades': Record<never, never>;
    'nuvra.trade.screens.ViewTrade': { tradeId: number };
    'nuvra.trade.screens.ViewTransferRequest': { tradeId: number; direction: TradeDirection };
    /** The general room, or a trade's own room when both texts are given. */
    'nuvra.trade.screens.chat': { directToTrade?: boolean; section?: 'trade_offer'; sectionId?: number };
    'nuvra.screens.market.ConfirmAcceptTrade': ConfirmProps & { acceptTrade: () => void };
    'nuvra.screens.market.ConfirmDeclineTrade': ConfirmProps & {
      declineTrade: (answer: { message: string }) => void;
    };
    'nuvra.screens.market.ConfirmWithdrawTrade': ConfirmProps & { withdrawTrade: () => void };

    'nuvra.trade.screens.CreateTrade': BuilderProps;
    'nuvra.collection.screens.SelectCollection': {
      direction: TradeDirection;
      /** The builder's component id. */
      createTradeScreenId: string;
      /** Whose items; the signed-in user's by default. */
      userId?: number;
    };
    'nuvra.collection.screens.trade.SelectCollectionSet': {
      direction: TradeDirection;
      backToTrade: BackToTrade;
      /** The group's key; one group has none. */
      type?: string;
      userId?: number;
    };
    'nuvra.trade.screens.SelectCard': {
      direction: TradeDirection;
      backToTrade: BackToTrade;
      collectionId: number;
    };
    'nuvra.trade.screens.SelectCardStack': {
      direction: TradeDirection;
      backToTrade: BackToTrade;
      collectionId: number;
      type: 'card' | 'sticker';
      templateId: number;
      template: CardTemplate | StickerTemplate;
      /** The owner's copies. */
      cardIds: readonly number[];
      userId: number;
      /** Ids of the cards that are in the offer. */
      cardsIn?: readonly number[];
      cardsOut?: readonly number[];
    };
    'nuvra.trade.screens.SelectCategory': { direction: TradeDirection; createTradeScreenId: string };
    'nuvra.trade.screens.SelectPack': { direction: TradeDirection; backToTrade?: BackToTrade };
  }
}

const createTradeTitle = () => t('screenTitle_createTrade', 'Create Trade');

/** The trade builder on the caller's stack. */
export function pushCreateTrade(componentId: string, props: BuilderProps): void {
  pushTitled(componentId, screen('nuvra.trade.screens.CreateTrade', props), createTradeTitle());
}

/** The trade builder as a modal, with the author of a chat message. */
export function openCreateTrade({ _id, name, avatar }: ChatAuthor): void {
  const otherUser = { id: _id, username: name, avatar };
  openModal(screen('nuvra.trade.screens.CreateTrade', { otherUser }), {
    id: TRADE_MODAL_ID,
    title: createTradeTitle(),
    closeButtonId: false,
  });
}

const openTrades = (direction?: TradeDirection, bar: ModalBar = {}) =>
  openModal(screen('nuvra.trade.screens.home', { direction }), {
    id: TRADE_MODAL_ID,
    title: t('screenTitle_trades', 'Trades'),
    ...bar,
  });

export const openTradeModal = () => openTrades();

/** The offers that the user has made, above the one that is being put together. */
export const openOutgoingTrades = () => openTrades('out', { closeButtonId: 'closeTrades' });

/** A trade over whatever is shown. */
export function openTradeDetails(tradeId: number): void {
  openModal(screen('nuvra.trade.screens.ViewTrade', { tradeId }), {
    title: t('screenTitle_viewTrade', 'View Trade'),
    closeButtonId: 'closeTrade',
    presentation: 'fullScreen',
  });
}

export function transferRequestTitle(direction: TradeDirection): string {
  const way =
    direction === 'in' ? t('screenTitle_incoming', 'Incoming') : t('screenTitle_outgoing', 'Outgoing');
  return `${way} ${t('screenTitle_cardTransferRequest', 'Card Transfer Request')}`;
}

export function openTransferRequest(tradeId: number, direction: TradeDirection): void {
  openModal(screen('nuvra.trade.screens.ViewTransferRequest', { tradeId, direction }), {
    title: transferRequestTitle(direction),
    presentation: 'fullScreen',
  });
}

const chatTitle = () => t('screenTitle_tradeChat', 'Trade Chat');

export function openTradeGeneralChat(): void {
  openModal(screen('nuvra.trade.screens.chat', { directToTrade: true }), {
    title: chatTitle(),
    presentation: 'fullScreen',
  });
}

/** The room that only the two parties of a trade enter. */
export function openTradeChat(componentId: string, tradeId: number): void {
  const props = { directToTrade: true, section: 'trade_offer', sectionId: tradeId } as const;
  const options = { hidesBottomTabs: true };
  pushTitled(componentId, screen('nuvra.trade.screens.chat', props, { options }), chatTitle());
}

export function confirmAcceptTrade(props: ScreenProps['nuvra.screens.market.ConfirmAcceptTrade']): void {
  openOverlay(screen('nuvra.screens.market.ConfirmAcceptTrade', props));
}

export function confirmDeclineTrade(props: ScreenProps['nuvra.screens.market.ConfirmDeclineTrade']): void {
  openOverlay(screen('nuvra.screens.market.ConfirmDeclineTrade', props));
}

export function confirmWithdrawTrade(props: ScreenProps['nuvra.screens.market.ConfirmWithdrawTrade']): void {
  openOverlay(screen('nuvra.screens.market.ConfirmWithdrawTrade', props));
}

/* The pickers lie on the builder's stack, one above the other. */

export function selectTradeCollection(
  componentId: string,
  props: ScreenProps['nuvra.collection.screens.SelectCollection'],
): void {
  const picker = screen('nuvra.collection.screens.SelectCollection', props);
  pushTitled(componentId, picker, t('screenTitle_addItems', 'Add Items'));
}

export function selectTradeCollectionSet(
  componentId: string,
  props: ScreenProps['nuvra.collection.screens.trade.SelectCollectionSet'],
): void {
  const options = { hidesBottomTabs: true };
  const picker = screen('nuvra.collection.screens.trade.SelectCollectionSet', props, { options });
  pushTitled(componentId, picker, 'Add Items');
}

export function viewTradeCollection(
  componentId: string,
  props: ScreenProps['nuvra.trade.screens.SelectCard'],
): void {
  const options = { topBar: { visible: true, background: 'transparent' }, hidesBottomTabs: false };
  push(componentId, screen('nuvra.trade.screens.SelectCard', props, { options }));
}

export function selectTradeCards(
  componentId: string,
  props: ScreenProps['nuvra.trade.screens.SelectCardStack'],
): void {
  pushTitled(componentId, screen('nuvra.trade.screens.SelectCardStack', props), props.template.title);
}

/** The packs of one template, from the list of packs. */
export function selectTradePacks(
  componentId: string,
  title: string,
  props: ScreenProps['nuvra.collection.screens.PackStack'],
): void {
  pushTitled(componentId, screen('nuvra.collection.screens.PackStack', props), title);
}
