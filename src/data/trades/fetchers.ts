/*
 * Requests trades, singly, by page or all open ones at once, as well as a user's packs, and sends
 * trade offers. Lists go through `recordsOf` before they are returned; `fetchAllOpenTrades` gets
 * this by building on `fetchTrades`.
 */
import { fetchAllPages, fetchData } from '../fetchData';
import type { Pack, Trade, TradeEntity, TradesPage } from '../records';
import { recordsOf } from '../recordsOf';

export type TradeStatus = 'open' | 'accepted';

export async function fetchTrades(jwt: string, page: number, status: TradeStatus): Promise<TradesPage> {
  const response = await fetchData<TradesPage>(jwt, 'trade/', { query: { page, status } });
  // `count`, `total` and the other fields stay as received. Only the list is replaced.
  return { ...response, trades: recordsOf(response.trades, 'user1', 'user2') };
}

export const fetchTrade = (jwt: string, tradeId: number) => fetchData<Trade>(jwt, `trade/${tradeId}`);

export const fetchAllOpenTrades = (jwt: string) =>
  fetchAllPages(async (page) => {
    // `fetchAllPages` takes the entries of a page as `items`, whatever they are, along with the
    // two numbers.
    const { trades, count, total } = await fetchTrades(jwt, page, 'open');
    return { items: trades, count, total };
  });

/** @deprecated Doesn't handle lost responses. Use `sendTrade`, or `pushCreateTrade` from other sections. */
export const createTrade = (jwt: string, user2Id: number, entities: readonly TradeEntity[]) =>
  fetchData<unknown>(jwt, 'trade/create-offer', {
    method: 'POST',
    body: { user2Id, entities, user1Balance: 0, user2Balance: 0 },
  });

export const fetchPacksOfUser = async (jwt: string, userId: number) =>
  recordsOf((await fetchData<{ packs: Pack[] }>(jwt, `packs/user/${userId}`)).packs);
