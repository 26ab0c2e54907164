/*
 * Serves trades, trading partners and users' packs from the query cache. Each shape of data has
 * its own key: a first page is stored under its status, the endless list under the status plus
 * 'pages', and the complete list of open trades under 'allOpen'. Hooks pick what they need with
 * `select`, which leaves the cached data as it was.
 */
import { useSelector } from 'react-redux';
import type { RootState } from '@/network/types';
import { CACHE_TIMES } from '../cacheTimes';
import { allOwnedPacksKey } from '../packs/hooks';
import { groupOwnedPacks } from '../packs/selections';
import { queryClient } from '../queryClient';
import type { Pack, TradesPage } from '../records';
import {
  nextPageUntilTotal,
  type SharedQuery,
  useInfiniteRequestWithJWT,
  useRequestWithJWT,
} from '../requests';
import { SHOWS_ITEMS } from '../userItems';
import { fetchAllOpenTrades, fetchPacksOfUser, fetchTrade, fetchTrades, type TradeStatus } from './fetchers';
import { tradesInOut, tradingPartners } from './selections';

/** All query keys about trades start with this. */
export const tradesKey = (...rest: [idOrStatus?: number | TradeStatus | 'allOpen']) => ['trades', ...rest];

/**
 * Key, fetcher and options together, so that all users of the first page of open trades agree on
 * them. Spread the options to add a `select`, as `useOpenTradesTotal` does.
 */
export const openTradesQuery: SharedQuery<TradesPage> = [
  tradesKey('open'),
  (jwt) => fetchTrades(jwt, 1, 'open'),
  { ...CACHE_TIMES.progress, meta: SHOWS_ITEMS },
];

export function useOpenTradesTotal() {
  const [key, fetcher, options] = openTradesQuery;
  return useRequestWithJWT(key, fetcher, { ...options, select: ({ total }) => total });
}

/**
 * Counts only the first page of accepted trades, so partners from later pages don't appear.
 */
export function useRecentTradingPartners() {
  const username = useSelector(({ auth }: RootState) => auth.user?.username);
  return useRequestWithJWT(tradesKey('accepted'), (jwt) => fetchTrades(jwt, 1, 'accepted'), {
    ...CACHE_TIMES.catalogue,
    meta: SHOWS_ITEMS,
    select: ({ trades }) => tradingPartners(trades, username),
  });
}

export const useTrade = (tradeId: number) =>
  useRequestWithJWT(tradesKey(tradeId), (jwt) => fetchTrade(jwt, tradeId), { meta: SHOWS_ITEMS });

/** Trades, page by page. Cached separately from the first page, which other hooks use. */
export const useTrades = (status: TradeStatus = 'open') =>
  useInfiniteRequestWithJWT(
    [...tradesKey(status), 'pages'],
    (jwt, page = 1) => fetchTrades(jwt, page, status),
    { meta: SHOWS_ITEMS, getNextPageParam: nextPageUntilTotal },
  );

export const useTradesInOut = (userId: number | undefined) =>
  useRequestWithJWT(tradesKey('allOpen'), fetchAllOpenTrades, {
    meta: SHOWS_ITEMS,
    select: (trades) => tradesInOut(trades, userId),
  });

export const packsOfUserKey = (...rest: [userId?: number]) => ['packsOfUser', ...rest];

export const usePacksOfUser = (userId: number) =>
  useRequestWithJWT(packsOfUserKey(userId), (jwt) => fetchPacksOfUser(jwt, userId), {
    meta: SHOWS_ITEMS,
    select: groupOwnedPacks,
  });

/**
 * Looks for a pack without sending a request, first in the lists under `allOwnedPacksKey`, then in
 * those of all users: `packsOfUserKey()` without an id is a prefix that matches each of them. The
 * cache holds the lists from before `select` groups them, so single packs can be found. Undefined
 * if no loaded list has the pack.
 */
export const knownPack = (packId: number): Pack | undefined =>
  [allOwnedPacksKey(), packsOfUserKey()]
    .flatMap((queryKey) => queryClient.getQueriesData<Pack[]>({ queryKey }))
    .flatMap(([, packs]) => packs ?? [])
    .find(({ id }) => id === packId);
