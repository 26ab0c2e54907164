import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { Creator, FundProduct, IapProduct, IapProducts } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { AppAction, Thunk } from '@/network/types';
import { platformName } from '@/platform/device';
import { loadProductDetails, type StoreProductDetails } from '@/platform/purchases';

/** A product from the service, with its id in this phone's store. */
export type StoreProduct = Omit<IapProduct, 'cost'> & { cost: number; identifier: string };

/** A product with its details from the phone's store. Until these have loaded, it has no `priceString`. */
export type ShownProduct = StoreProduct &
  Partial<Omit<StoreProductDetails, 'description'>> & { storeDescription?: string };

type FundProducts = Partial<Record<FundProduct['fundCategory'], FundProduct[]>>;

interface ProductLists {
  funds: StoreProduct[];
  bundles: StoreProduct[];
}

/** A paid purchase. `waiting`: the service hasn't credited it, and the app has stopped trying for now. */
export interface Payment {
  identifier: string;
  state: 'sending' | 'waiting' | 'credited' | 'refunded';
}

export interface FundsState extends ScreenSlice, ProductLists {
  /** The creator credited with the user's purchases. */
  selectedStreamer?: number;
  streamers: Creator[];
  /** By the product's identifier. */
  productDetails: Record<string, StoreProductDetails>;
  silvercoins: FundProduct[];
  craftingcoins: FundProduct[];
  /** Identifier of the product that the user is buying in the phone's store. */
  productInCheckout?: string;
  /** By the id of the purchase. */
  payments: Record<string, Payment>;
}

declare module '@/core/state' {
  interface ScreenStates {
    'funds/Home': FundsState;
  }
}

const start: FundsState = {
  ...initialState,
  funds: [],
  bundles: [],
  streamers: [],
  productDetails: {},
  silvercoins: [],
  craftingcoins: [],
  payments: {},
};

export const fundsSlice = createScreenSlice({
  name: 'nuvramobile/screens/funds/Home',
  initialState: start,
  ofCategory: ['funds', 'bundles'],
  reducers: {
    SET_PRODUCTS: (state, { payload }: PayloadAction<ProductLists>) => ({
      ...state,
      funds: payload.funds,
      bundles: payload.bundles,
    }),
    SET_STREAMERS: (state, { payload }: PayloadAction<Pick<IapProducts, 'streamers'>>) => ({
      ...state,
      streamers: recordsOf(payload.streamers),
    }),
    SET_PRODUCT_DETAILS: (state, { payload }: PayloadAction<StoreProductDetails[]>) => ({
      ...state,
      productDetails: Object.fromEntries(payload.map((details) => [details.identifier, details])),
    }),
    SET_FUND_PRODUCTS: (state, { payload }: PayloadAction<FundProducts>) => ({
      ...state,
      silvercoins: recordsOf(payload.silvercoin),
      craftingcoins: recordsOf(payload.craftingcoin),
    }),
    SET_STREAMER_CODE: (state, { payload }: PayloadAction<number | undefined>) => ({
      ...state,
      selectedStreamer: payload,
    }),
    SET_AT_TILL: (state, { payload }: PayloadAction<string | undefined>) => ({
      ...state,
      productInCheckout: payload,
    }),
    SET_PAYMENT: (state, { payload: { id, ...payment } }: PayloadAction<Payment & { id: string }>) => ({
      ...state,
      payments: { ...state.payments, [id]: payment },
    }),
  },
});

const actions = fundsSlice.actions;

/** Without `streamer`, no creator is credited with the user's purchases. */
export const setStreamerCode = ({ streamer }: { streamer?: number }) => actions.SET_STREAMER_CODE(streamer);

const withIdentifier = (product: IapProduct): StoreProduct => ({
  ...product,
  cost: Number(product.cost),
  identifier: platformName === 'ios' ? product.productIdApple : product.productIdGoogle,
});

export const fetchProductDetails =
  ({ funds, bundles }: ProductLists): Thunk =>
  async (dispatch, getState) => {
    const { category } = getState().app;
    dispatch(fundsSlice.incrementLoading());
    try {
      const details = await loadProductDetails([...funds, ...bundles]);
      dispatch(fundsSlice.decrementLoading());
      // If the user has switched to another category while the details were loading, drop them.
      if (getState().app.category === category) dispatch(actions.SET_PRODUCT_DETAILS(details));
    } catch (error) {
      dispatch(fundsSlice.decrementLoading());
      dispatch(fundsSlice.setError(error instanceof Error ? error.message : String(error)));
    }
  };

export const CREATORS_CATEGORY = 2;

/** Loads the products that are paid for with real money in the current category. */
export const fetchProducts = (): AppAction =>
  fundsSlice.request<IapProducts>({
    url: 'iaps',
    ofCategory: true,
    query: { device: platformName },
    onSuccess: (response) => (dispatch, getState) => {
      const lists = {
        funds: recordsOf(response.funds).map(withIdentifier),
        bundles: recordsOf(response.bundles).map(withIdentifier),
      };
      if (getState().app.category === CREATORS_CATEGORY) dispatch(actions.SET_STREAMERS(response));
      dispatch(actions.SET_PRODUCTS(lists));
      dispatch(fetchProductDetails(lists));
    },
  });

const byCategory = (products: FundProduct[]): FundProducts => ({
  silvercoin: products.filter(({ fundCategory }) => fundCategory === 'silvercoin'),
  craftingcoin: products.filter(({ fundCategory }) => fundCategory === 'craftingcoin'),
});

/** Loads the products that are paid for with nuvcoins. */
export const fetchFundProducts = (): AppAction =>
  fundsSlice.request<FundProduct[] | FundProducts>({
    url: 'balance/fund-costs',
    onSuccess: (products) =>
      actions.SET_FUND_PRODUCTS(Array.isArray(products) ? byCategory(products) : products),
  });

/** The store's title replaces the service's, but the service's description is kept. */
export function withStoreDetails(
  product: StoreProduct,
  productDetails: FundsState['productDetails'],
): ShownProduct {
  const details = productDetails[product.identifier];
  if (!details) return product;
  const { description: storeDescription, ...shown } = details;
  return { ...product, ...shown, storeDescription };
}
