/*
 * Checks how trades are split by direction and kind, and how trading partners are ranked. `trade`
 * records its first party as the one who made the offer, so the order of its arguments decides the
 * direction.
 */
import type { Trade, TradeParty } from '../records';
import { tradesInOut, tradingPartners } from './selections';

const party = (id: number, username: string): TradeParty => ({
  id,
  userId: id,
  username,
  avatar: '',
  group: 0,
  cards: [],
  stickers: [],
  packs: [],
  tradeBalance: 0,
  count: 0,
});
const [me, ann, bob, cleo] = [party(1, 'me'), party(2, 'ann'), party(3, 'bob'), party(4, 'cleo')] as const;

const trade = (id: number, user1: TradeParty, user2: TradeParty): Trade => ({
  id,
  offeredBy: user1.id,
  status: 'open',
  transfer: false,
  created: '',
  updated: '',
  user1,
  user2,
});

test('open trades are divided by who made them, and transfer requests are separate', () => {
  const [own, theirs, asked] = [trade(1, me, ann), trade(2, bob, me), trade(3, me, bob)] as const;
  // Made by the same user as `own`, so only `transfer` can separate the two.
  const request = { ...asked, transfer: true };
  expect(tradesInOut([own, theirs, request], 1)).toEqual({
    outgoing: { offers: [own], transferRequests: [request] },
    incoming: { offers: [theirs], transferRequests: [] },
  });
});

test('trading partners are sorted by their number of trades, and the user isn’t one of them', () => {
  const trades = [trade(1, me, ann), trade(2, bob, me), trade(3, me, cleo), trade(4, ann, me)];
  // Ann has two trades. Cleo and Bob have one each, and Cleo comes first because she appears later
  // in the list.
  expect(tradingPartners(trades, 'me')).toEqual([ann, cleo, bob]);
  expect(tradingPartners([], 'me')).toEqual([]);
});
