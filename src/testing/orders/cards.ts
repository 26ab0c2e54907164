import { shelves } from '@service/domains/showcase';
import { tradeBook } from '@service/domains/trades/book';
import type { Card } from '@service/records';
import { RIVAL } from '@service/world/seedUsers';
import type { TradeEntity } from '@/data/records';
import { disableTrading, enableTrading, tokenizeCard } from '@/screens/Blockchain/tokenSteps';
import { redeemItem } from '@/screens/Collection/ConfirmRedeemItem/redeemItem';
import { toggleShowcase } from '@/screens/Collection/ConfirmShowcaseList/toggleShowcase';
import { redeemQRCode } from '@/screens/Nav/RedeemCard/requests';
import { sendTrade } from '@/screens/Trade/CreateTrade/sendTrade';
import * as offers from '@/screens/Trade/ViewTrade/slice';
import * as requests from '@/screens/Trade/ViewTransferRequest/slice';
import type { Prepare, Scenarios, Started } from './scenario';

const noop = () => undefined;

function cardOf({ connection: { world } }: Started, userId: number, isWanted: (card: Card) => boolean): Card {
  const card = world.items.cards.of(userId).find(isWanted);
  if (!card) throw new Error('No such card');
  return card;
}

const isFree = ({ status, ethStatus }: Card) => status === 'available' && ethStatus === 'none';

function openTrade({ connection, user }: Started, isOwn: boolean, transfer = false) {
  const trade = tradeBook(connection.world)
    .of(user.id, 'open')
    .find((one) => (one.offeredBy === user.id) === isOwn && one.transfer === transfer);
  if (!trade) throw new Error('No such trade');
  return {
    answer: { tradeId: trade.id, userId: user.id, close: noop },
    countOf: (status: typeof trade.status) => () => Number(trade.status === status),
  };
}

/**
 * The user turns a card into an Ethereum token, or changes whether it can be traded. `from` and `to` are the card's
 * fields before and after that.
 */
const tokenStep =
  (path: string, step: typeof tokenizeCard, from: Partial<Card>, to: Partial<Card>, done: string): Prepare =>
  (started) => {
    const card = Object.assign(cardOf(started, started.user.id, isFree), from);
    const isSo = (state: Partial<Card>) =>
      Object.entries(state).every(([name, value]) => card[name as keyof Card] === value);
    return {
      path: `cards/ethereum/${path}`,
      press: () => step(card),
      count: () => Number(isSo(to)),
      done,
    };
  };

export const cardOrders = {
  'send trade': (started) => {
    const { connection, user } = started;
    const { world } = connection;
    const user2Id = world.users.named(RIVAL.username).id;
    const [own, theirs] = [user.id, user2Id].map(
      (id): TradeEntity => ({ type: 'card', id: cardOf(started, id, isFree).id }),
    );
    if (!own || !theirs) throw new Error('Nothing to trade');
    const count = () => tradeBook(world).of(user2Id, 'open').length;
    const before = count();
    const offer = { userId: user.id, user2Id, entities: [theirs, own], given: [own] };
    return {
      path: 'trade/create-offer',
      press: () => sendTrade({ ...offer, handleSuccess: noop, handleEarlier: noop }),
      count: () => count() - before,
      done: 'Trade offer sent',
    };
  },

  'accept trade': (started) => {
    const { answer, countOf } = openTrade(started, false);
    return {
      path: 'trade/accept-offer',
      press: () => offers.acceptOffer(answer),
      count: countOf('accepted'),
      done: 'You have accepted the trade',
    };
  },

  'decline trade': (started) => {
    const { answer, countOf } = openTrade(started, false);
    return {
      path: 'trade/decline-offer',
      press: () => offers.declineOffer({ ...answer, message: 'No' }),
      count: countOf('declined'),
      done: 'Trade Declined',
    };
  },

  'withdraw trade': (started) => {
    const { answer, countOf } = openTrade(started, true);
    return {
      path: 'trade/decline-offer',
      press: () => offers.declineOffer({ ...answer, withdrawing: true }),
      count: countOf('cancelled'),
      done: 'Trade Withdrawn',
    };
  },

  'accept trade: a transfer request': (started) => {
    const { answer, countOf } = openTrade(started, false, true);
    return {
      path: 'trade/accept-offer',
      press: () => requests.acceptOffer(answer),
      count: countOf('accepted'),
      done: 'Transfer request accepted',
    };
  },

  'change showcase': (started) => {
    const { world } = started.connection;
    const shown = () => shelves(world).get(started.user.id)?.cards ?? [];
    const card = cardOf(started, started.user.id, (one) => !shown().includes(one));
    return {
      path: 'showcase/update2',
      press: () => toggleShowcase({ type: 'card', id: card.id, direction: 'in', onDone: noop }),
      count: () => shown().filter((one) => one === card).length,
      done: 'Successfully added card',
    };
  },

  'tokenize card': tokenStep(
    'create',
    tokenizeCard,
    {},
    { ethStatus: 'creating' },
    'Tokenization successfully started',
  ),

  'enable trading': tokenStep(
    'enable-trading',
    enableTrading,
    { ethStatus: 'created' },
    { status: 'eth_locking' },
    'Tokenized card enabled',
  ),

  'disable trading': tokenStep(
    'disable-trading',
    disableTrading,
    { ethStatus: 'created', status: 'eth_locked' },
    { status: 'eth_unlocking' },
    'Tokenized card disabled',
  ),

  'redeem card': (started) => {
    const { catalogue } = started.connection.world;
    const card = cardOf(started, started.user.id, (one) => {
      const { insert, properties } = catalogue.cardTemplate(one.cardTemplateId);
      return isFree(one) && insert?.isRedeemable === true && !properties.external_item;
    });
    return {
      path: `cards/redeem/${card.id}`,
      press: () => redeemItem({ card, onSuccess: noop }),
      count: () => Number(card.status === 'redeeming'),
      done: 'Redeem Success',
    };
  },

  'redeem code': ({ connection, user }) => {
    const { items } = connection.world;
    const before = items.cards.of(user.id).length;
    const { signal } = new AbortController();
    return {
      path: 'qr-codes/claim/BOX-FREE-1',
      press: (tell) => redeemQRCode({ code: 'BOX-FREE-1', signal, onDone: tell, onError: noop }),
      count: () => items.cards.of(user.id).length - before,
      done: 'claimed',
    };
  },
} satisfies Partial<Scenarios>;
