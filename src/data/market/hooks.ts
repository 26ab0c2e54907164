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

/** What changes when something is bought or an offer made. */
export const marketResultsKey = (...rest: [params?: MarketParams]) => ['marketResults', ...rest];

/** The listings of one template; without its id nothing is asked for. */
export const useMarketResults = (params: MarketParams) =>
  useInfiniteRequestWithJWT(marketResultsKey(params), (jwt, page) => fetchMarketResults(jwt, page, params), {
    meta: SHOWS_ITEMS,
    enabled: Boolean(params.templateId),
  });

/** The offers that still wait: those that the user has made (`self`), or received. */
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

/** The templates on sale. */
export const useMarketResultsByTemplate = (params: MarketParams) =>
  useInfiniteRequestWithJWT(
    marketResultsByTemplateKey(params),
    (jwt, page) => fetchMarketResultsByTemplate(jwt, page, params),
    { meta: SHOWS_ITEMS },
  );

/** A sticker's template, if one of it is for sale; else null. Without its id nothing is asked for. */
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

/** Takes a listing out of its seller's lists at once: long ones take a while to be read again. */
export function listingEnded(marketId: number): void {
  const isOther = (listing: OwnMarketListing) => listing.marketId !== marketId;
  queryClient.setQueriesData<InfiniteData<UserListingsPage>>(
    { queryKey: marketListingsUserKey() },
    (data) => {
      // What holds the total alone has no pages.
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
 * What a listing costs now. `isOver`: it is about to end, and not to be asked for again. Perhaps only its seller may
 * read it, so a refusal is taken at once.
 */
export const useMarketListing = (marketId: number, isOver = false) =>
  useRequestWithJWT(marketListingKey(marketId), (jwt) => fetchMarketListing(jwt, marketId), {
    meta: SHOWS_ITEMS,
    enabled: !isOver,
    retry: false,
  });

interface ListedItem {
  type: MarketItemType;
  templateId: number | undefined;
  id: number | undefined;
}

/**
 * What a seller asks, for an offer's row, if it is among the lowest prices: an offer doesn't name its listing. Not
 * read again by itself: with the listing the offer goes too.
 */
export const useAskedPrice = ({ type, templateId, id }: ListedItem) =>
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

/**
 * Out of date before the caller hears of it, so that what it shows next is read anew. After a failure too: the
 * listing had changed, or the answer to a deal was lost.
 */
const afterDeal = (onSuccess?: () => void, onError?: (error: string) => void) =>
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

/**
 * Returns a callback that buys a listed item.
 * @deprecated It has no protection against a lost response. Use `confirmMarketPurchase`.
 */
export const useHandlePurchaseMarketItem = (onSuccess?: () => void, onError?: (error: string) => void) =>
  usePostWithJWT(postPurchaseMarketItem, ...afterDeal(onSuccess, onError));

/**
 * Returns a callback that offers the seller another price.
 * @deprecated It has no protection against a lost response. Use `confirmMarketPurchase`, which also takes offers.
 */
export const useHandleCounterOfferMarketItem = (onSuccess?: () => void, onError?: (error: string) => void) =>
  usePostWithJWT(postMarketItemCounterOffer, ...afterDeal(onSuccess, onError));
