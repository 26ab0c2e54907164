import type { CardTemplate, StickerTemplate } from '@/data/records';
import { push, screen } from '@/navigation/navigator';
import { type ModalBar, openModal, openOverlay, pushTitled } from '@/navigation/open';
import type { ScreenProps } from '@/navigation/types';
import { t } from '@/translations/t';

export const TRADE_MODAL_ID = 'TradeModal';

/**
 * - `in`: items that the signed-in user gets, or trades and requests that were sent to them.
 * - `out`: items that they give, or trades and requests that they have sent.
 */
export type TradeDirection = 'in' | 'out';

export type BackToTrade = () => void;

export interface TradePartner {
  id: number;
  username: string;
  avatar: string;
  group?: number;
}

export interface ChatAuthor {
  _id: number;
  name: string;
  avatar: string;
}

interface BuilderProps {
  otherUser: TradePartner;
  /** When the trade is sent or canceled, goes back to the previous screen instead of closing the modal. */
  push?: boolean;
  /** Set this if the screen was opened from a profile: when the trade is sent, the user returns to the profile. */
  rootComponentId?: string;
}

interface ConfirmProps {
  isTransferRequest?: boolean;
}

declare module '@/navigation/types' {
  interface ScreenProps {
    /** `direction`: opens the tab with incoming or outgoing trades. */
    'nuvra.trade.screens.home': { direction?: TradeDirection };
    'nuvra.screens.trades.mytrades': Record<never, never>;
    'nuvra.trade.screens.ViewTrade': { tradeId: number };
    'nuvra.trade.screens.ViewTransferRequest': { tradeId: number; direction: TradeDirection };
    /** The general chat or, with `section` and `sectionId`, the chat of one trade. */
    'nuvra.trade.screens.chat': { directToTrade?: boolean; section?: 'trade_offer'; sectionId?: number };
    'nuvra.screens.market.ConfirmAcceptTrade': ConfirmProps & { acceptTrade: () => void };
    'nuvra.screens.market.ConfirmDeclineTrade': ConfirmProps & {
      declineTrade: (answer: { message: string }) => void;
    };
    'nuvra.screens.market.ConfirmWithdrawTrade': ConfirmProps & { withdrawTrade: () => void };

    'nuvra.trade.screens.CreateTrade': BuilderProps;
    'nuvra.collection.screens.SelectCollection': {
      direction: TradeDirection;
      /** The trade that is being put together, to which the user returns. */
      createTradeScreenId: string;
      /** Whose items to show; by default, the signed-in user's. */
      userId?: number;
    };
    'nuvra.collection.screens.trade.SelectCollectionSet': {
      direction: TradeDirection;
      backToTrade: BackToTrade;
      /** Key of the group of collections, such as 'Core'. Missing for the group "Other". */
      type?: string;
      /** Whose items to show; by default, the signed-in user's. */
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
      /** Ids of the copies that the owner has. */
      cardIds: readonly number[];
      /** The owner of the copies. */
      userId: number;
      cardsIn?: readonly number[];
      cardsOut?: readonly number[];
    };
    'nuvra.trade.screens.SelectCategory': { direction: TradeDirection; createTradeScreenId: string };
    'nuvra.trade.screens.SelectPack': { direction: TradeDirection; backToTrade?: BackToTrade };
  }
}

const createTradeTitle = () => t('screenTitle_createTrade', 'Create Trade');

export function pushCreateTrade(componentId: string, props: BuilderProps): void {
  pushTitled(componentId, screen('nuvra.trade.screens.CreateTrade', props), createTradeTitle());
}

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

/** The close button returns to the trade that is being put together. */
export const openOutgoingTrades = () => openTrades('out', { closeButtonId: 'closeTrades' });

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

/*
 * To add cards to a trade, the user goes through several screens, from collections down to single copies. `backToTrade`
 * returns to the trade.
 */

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

/** Lets the user choose among packs with the same name. */
export function selectTradePacks(
  componentId: string,
  title: string,
  props: ScreenProps['nuvra.collection.screens.PackStack'],
): void {
  pushTitled(componentId, screen('nuvra.collection.screens.PackStack', props), title);
}
