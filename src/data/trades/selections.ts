/*
 * Prepares trades for display: `tradesInOut` divides them by direction and kind, and
 * `tradingPartners` ranks the people in them. Neither changes the lists it is given, so both can
 * run on cached data.
 */
import type { Trade, TradeParty } from '../records';

export interface OpenTrades {
  offers: Trade[];
  /** Requests for the digital twins of physical cards. */
  transferRequests: Trade[];
}

export interface TradesInOut {
  incoming: OpenTrades;
  outgoing: OpenTrades;
}

const newestFirst = (one: Trade, other: Trade) => Date.parse(other.updated) - Date.parse(one.updated);

/**
 * `filter` makes new arrays, so sorting in place doesn't reorder the caller's.
 */
const byKind = (trades: Trade[]): OpenTrades => ({
  offers: trades.filter(({ transfer }) => !transfer).sort(newestFirst),
  transferRequests: trades.filter(({ transfer }) => transfer).sort(newestFirst),
});

/**
 * Every trade not offered by `userId` counts as incoming, so with an undefined id all of them do.
 */
export const tradesInOut = (trades: readonly Trade[], userId: number | undefined): TradesInOut => ({
  incoming: byKind(trades.filter(({ offeredBy }) => offeredBy !== userId)),
  outgoing: byKind(trades.filter(({ offeredBy }) => offeredBy === userId)),
});

/** The other users in these trades, starting with the one with the most trades. */
export function tradingPartners(trades: readonly Trade[], ownUsername: string | undefined): TradeParty[] {
  const partners = new Map<string, { party: TradeParty; trades: number }>();
  for (const party of trades.flatMap(({ user1, user2 }) => [user1, user2])) {
    if (!party || party.username === ownUsername) continue;
    // The first record seen for a username is kept. Later trades only raise its count.
    const partner = partners.get(party.username) ?? { party, trades: 0 };
    partners.set(party.username, partner);
    partner.trades += 1;
  }
  // The sort is stable, so reversing first puts whoever turned up later ahead among equals: ann 2,
  // bob 1, cleo 1 becomes ann, cleo, bob.
  return [...partners.values()]
    .reverse()
    .sort((one, other) => other.trades - one.trades)
    .map(({ party }) => party);
}
