import type { Trade, TradeParty } from '../records';

/** A side without trades is absent. */
export interface TradesInOut {
  incoming?: Trade[];
  outgoing?: Trade[];
}

export function tradesInOut(trades: readonly Trade[], userId: number | undefined): TradesInOut {
  const sides: TradesInOut = {};
  for (const trade of trades) {
    const side = trade.offeredBy === userId ? 'outgoing' : 'incoming';
    sides[side] = [...(sides[side] ?? []), trade];
  }
  return sides;
}

/** The other users of these trades, those with the most trades first; of equals the one met last. */
export function tradingPartners(trades: readonly Trade[], ownUsername: string | undefined): TradeParty[] {
  const partners = new Map<string, { party: TradeParty; trades: number }>();
  for (const party of trades.flatMap(({ user1, user2 }) => [user1, user2])) {
    if (!party || party.username === ownUsername) continue;
    const partner = partners.get(party.username) ?? { party, trades: 0 };
    partners.set(party.username, partner);
    partner.trades += 1;
  }
  return [...partners.values()]
    .reverse()
    .sort((one, other) => other.trades - one.trades)
    .map(({ party }) => party);
}
