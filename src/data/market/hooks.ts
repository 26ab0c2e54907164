import type { InfiniteData } from '@tanstack/react-query';
import { CACHE_TIMES } from '../cacheTimes';
import { queryClient } from '../queryClient';
import type { MarketItemType, OwnMarketListing, UserListingsPage } from '../records';
import {
  nextPageUntilTotal,
  type PagedOptions,
  useInfiniteRequestWithJWT,
  usePostWithJWT,
  useRequestWithJWT,
} from '../requests';
import { SHOWS_ITEMS, userItemsChanged } from '../userItems';
import {
  fetchMarketCounterOffers,
  fetchMarketListing,
  fetchMarketPriceHistory,
  fetchMarketResults,
  fetchMarketResultsByTemplate,
  fetchMarketUserListings,
  fetchStickerOnSale,
  type MarketParams,
  postMarketItemCounterOffer,
  postPurchaseMarketItem,
  type UserListingsParams,
} from './fetchers';

export const marketResultsKey = (...rest: [params?: MarketParams]) => ['marketResults', ...rest];

/** The listings of one template. */
export const useMarketResults = (params: MarketParams) =>
  useInfiniteRequestWithJWT(marketResultsKey(params), (jwt, page) => fetchMarketResults(jwt, page, params), {
    meta: SHOWS_ITEMS,
    enabled: Boolean(params.templateId),
  });

/** Offers that are still open: those that the user has made (`self`), or received. */
export const useMarketCounterOffers = (params: { self: boolean }) =>
  useRequestWithJWT(
    [...marketResultsKey(params), 'counterOffers'],
    (jwt) => fetchMarketCounterOffers(jwt, params),
    { meta: SHOWS_ITEMS },
  );

export const marketResultsByTemplateKey = (...rest: [params?: MarketParams]) => [
  'marketResultsByTemplate',
  ...rest,
];

/** Templates of which at least one item is for sale. */
export const useMarketResultsByTemplate = (params: MarketParams) =>
  useInfiniteRequestWithJWT(
    marketResultsByTemplateKey(params),
    (jwt, page) => fetchMarketResultsByTemplate(jwt, page, params),
    { meta: SHOWS_ITEMS },
  );

/** A sticker template, or null if no copy is for sale. */
export const useStickerOnSale = (templateId: number | undefined, categoryId: number) =>
  useRequestWithJWT(
    ['stickerOnSale', templateId, categoryId],
    (jwt) => fetchStickerOnSale(jwt, { templateId: Number(templateId), categoryId }),
    { enabled: Boolean(templateId) },
  );

export const marketListingsUserKey = (...rest: [params?: UserListingsParams]) => [
  'marketListingsUser',
  ...rest,
];

export const useMarketUserListings = (
  params: UserListingsParams,
  options: PagedOptions<UserListingsPage> = {},
) =>
  useInfiniteRequestWithJWT(
    marketListingsUserKey(params),
    (jwt, page) => fetchMarketUserListings(jwt, page, params),
    { ...CACHE_TIMES.start, meta: SHOWS_ITEMS, getNextPageParam: nextPageUntilTotal, ...options },
  );

export const useMarketUserListingsTotal = (params: UserListingsParams) =>
  useRequestWithJWT(
    [...marketListingsUserKey(params), 'total'],
    (jwt) => fetchMarketUserListings(jwt, 1, params),
    { meta: SHOWS_ITEMS, select: ({ total }) => total },
  );

/** Removes a listing from its seller's cached lists immediately, because long lists take a while to refetch. */
export function removeCachedListing(marketId: number): void {
  const isOther = (listing: OwnMarketListing) => listing.marketId !== marketId;
  queryClient.setQueriesData<InfiniteData<UserListingsPage>>(
    { queryKey: marketListingsUserKey() },
    (data) => {
      // `useMarketUserListingsTotal` has a key that begins in the same way, but its data has no pages. Leave it alone.
      if (!data?.pages || data.pages.every(({ market }) => market.every(isOther))) return undefined;
      const pages = data.pages.map((page) => {
        const market = page.market.filter(isOther);
        return { market, count: page.count - page.market.length + market.length, total: page.total - 1 };
      });
      return { ...data, pages };
    },
  );
}

export const marketListingKey = (...rest: [marketId?: number]) => ['marketListing', ...rest];

/**
 * The current price of a listing. Set `isEnding` to stop refetching it, for example while the listing is being removed.
 * Doesn't retry, because the service may let only the seller load a listing.
 */
export const useMarketListing = (marketId: number, isEnding = false) =>
  useRequestWithJWT(marketListingKey(marketId), (jwt) => fetchMarketListing(jwt, marketId), {
    meta: SHOWS_ITEMS,
    enabled: !isEnding,
    retry: false,
  });

interface ListedItem {
  type: MarketItemType;
  templateId: number | undefined;
  id: number | undefined;
}

/**
 * The seller's price for an item that has an offer. Offers don't include it, so this looks for the item among the
 * template's cheapest listings. Not refetched when items change, because an offer disappears along with its listing.
 */
export const useAskingPrice = ({ type, templateId, id }: ListedItem) =>
  useRequestWithJWT(
    ['askedPrice', type, templateId, id],
    async (jwt) => {
      const listings = await fetchMarketResults(jwt, 1, { type, templateId, sort: 'price' });
      return listings.find((listing) => listing[type]?.id === id)?.price ?? null;
    },
    { enabled: Boolean(templateId) },
  );

export const useMarketPriceHistory = (value: number) =>
  useRequestWithJWT(
    [...marketListingKey(value), 'priceHistory'],
    (jwt) => fetchMarketPriceHistory(jwt, value),
    { meta: SHOWS_ITEMS },
  );

/** Refetches items after a failure too: the listing may have changed, or only the response was lost. */
const dealCallbacks = (onSuccess?: () => void, onError?: (error: string) => void) =>
  [
    () => {
      userItemsChanged();
      onSuccess?.();
    },
    (error: string) => {
      userItemsChanged();
      onError?.(error);
    },
  ] as const;

/** @deprecated Doesn't handle lost responses. Use `confirmMarketPurchase`. */
export const useHandlePurchaseMarketItem = (onSuccess?: () => void, onError?: (error: string) => void) =>
  usePostWithJWT(postPurchaseMarketItem, ...dealCallbacks(onSuccess, onError));

/** @deprecated Doesn't handle lost responses. Use `confirmMarketPurchase`: its sheet also sends offers. */
export const useHandleCounterOfferMarketItem = (onSuccess?: () => void, onError?: (error: string) => void) =>
  usePostWithJWT(postMarketItemCounterOffer, ...dealCallbacks(onSuccess, onError));
