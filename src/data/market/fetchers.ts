/*
 * Talks to the market endpoints: searches, a seller's listings, offers, prices and purchases.
 * Loaders of lists take the rows out of the response and pass them through `recordsOf`. Paged
 * loaders treat an absent page as page 1. `fetchStickerOnSale` builds on the template search, and
 * both kinds of deal are posted through `postInQueryAndBody`.
 */
import { fetchAllPages, fetchData } from '../fetchData';
import type {
  ListedPrice,
  MarketCounterOffer,
  MarketItemType,
  MarketListing,
  MarketTemplateListing,
  PriceHistory,
  StickerTemplate,
  UserListingsPage,
} from '../records';
import { recordsOf } from '../recordsOf';

export interface MarketParams {
  type?: MarketItemType;
  templateId?: number;
  sort?: 'price';
  /**
   * Lets callers add any other filter, which is sent in the query under its own name.
   */
  [filter: string]: unknown;
}

/**
 * `userId` becomes part of the path, and the other fields are sent in the query.
 */
export interface UserListingsParams {
  userId: number;
  categoryId: number;
  type: MarketItemType;
}

/**
 * `page` comes after the spread, so a filter of the same name can't replace it.
 */
export const fetchMarketResults = async (jwt: string, page: number | undefined, params: MarketParams) =>
  recordsOf(
    (
      await fetchData<{ market: MarketListing[] }>(jwt, 'market/buy', {
        query: { ...params, page: page ?? 1 },
      })
    ).market,
  );

export const fetchMarketResultsByTemplate = async (
  jwt: string,
  page: number | undefined,
  params: MarketParams,
) =>
  recordsOf(
    (
      await fetchData<{ templates: MarketTemplateListing[] }>(jwt, 'market/templates', {
        query: { ...params, page: page ?? 1 },
      })
    ).templates,
  );

/** Finds a sticker template among all that are for sale, because the service can't return one by its id. */
export async function fetchStickerOnSale(
  jwt: string,
  { templateId, categoryId }: { templateId: number; categoryId: number },
): Promise<StickerTemplate | null> {
  // `as const` keeps 'sticker' as a literal type. As a plain string it wouldn't fit
  // `MarketItemType`.
  const onSale = { type: 'sticker', categoryId, price: 'asc' } as const;
  // The search begins only after this has finished loading, even if the template is on the first
  // page.
  const templates = await fetchAllPages(
    async (page) => {
      const rows = await fetchMarketResultsByTemplate(jwt, page, onSale);
      // Each row describes an offer of a template, so the template itself is taken out before the
      // pages are joined.
      return { items: recordsOf(rows.map(({ stickerTemplate }) => stickerTemplate)) };
    },
    { initialPageCount: 2 },
  );
  // Returns null instead of undefined because React Query treats undefined from a query function
  // as an error.
  return templates.find(({ id }) => id === templateId) ?? null;
}

export async function fetchMarketUserListings(
  jwt: string,
  page: number | undefined,
  { userId, ...params }: UserListingsParams,
): Promise<UserListingsPage> {
  // `userId` was split off above, so the query contains only the category, type and page.
  const response = await fetchData<UserListingsPage>(jwt, `market/listed/users/${userId}/`, {
    query: { ...params, page: page ?? 1 },
  });
  // Replaces only the rows. `count` and `total` stay as the service sent them, and paging in the
  // hooks relies on the total.
  return { ...response, market: recordsOf(response.market) };
}

/**
 * `self` chooses between offers that the user made and those received.
 */
export const fetchMarketCounterOffers = async (jwt: string, query: { self: boolean }) =>
  recordsOf(await fetchData<MarketCounterOffer[]>(jwt, 'market/counter-offers', { query }));

export const fetchMarketListing = (jwt: string, marketId: number) =>
  fetchData<ListedPrice>(jwt, `market/listed/${marketId}`);

/**
 * The value is sent as a single query parameter named `params`.
 */
export const fetchMarketPriceHistory = (jwt: string, value: unknown) =>
  fetchData<PriceHistory>(jwt, 'market/price-history', { query: { params: value } });

interface Purchase {
  marketId: number;
  price: number | string;
}

interface CounterOffer {
  marketId: number;
  currentPrice: number | string;
  counterPrice: number | string;
}

/** When a user buys an item or makes an offer, the service expects the values in both the query and the body. */
const postInQueryAndBody = (jwt: string, path: string, values: Purchase | CounterOffer) =>
  fetchData<unknown>(jwt, path, { method: 'POST', query: { ...values }, body: values });

/**
 * Copies the fields by name, so extra properties on the caller's object aren't sent.
 */
export const postPurchaseMarketItem = (jwt: string, { marketId, price }: Purchase) =>
  postInQueryAndBody(jwt, 'market/buy', { marketId, price });

/**
 * Sends the current price along with the offered one, so callers must know both.
 */
export const postMarketItemCounterOffer = (
  jwt: string,
  { marketId, currentPrice, counterPrice }: CounterOffer,
) => postInQueryAndBody(jwt, 'market/counter-offers', { marketId, currentPrice, counterPrice });
