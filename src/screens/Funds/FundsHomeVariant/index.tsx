/*
 * Arranges the shop's sections inside `ShopPage`, which starts the loading, while this component
 * reads the results from the `funds.Home` state. Bundles are merged with the details from the
 * phone's store before they are shown, but silver coins are passed on as they are, because they
 * are priced in `deruduvi`. The creator bar appears only in the creators' category.
 */
import { LoadedContent } from '@/components/ui/LoadedContent';
import { PageSection } from '@/components/ui/PageSection';
import { useAppDispatch, useAppSelector, useCategoryId } from '@/core/store';
import { Balances } from '../Home/Balances';
import { ShopPage } from '../Home/ShopPage';
import { CREATORS_CATEGORY, fetchFundProducts, fetchProducts, withStoreDetails } from '../Home/slice';
import { CreatorBar } from './CreatorBar';
import { FundsBundleRows } from './FundsBundleRows';
import { SilverCoinFundProductList } from './SilverCoinFundProductList';

/** Another layout of the shop. Currently not used. */
export function FundsHomeVariant() {
  const dispatch = useAppDispatch();
  const categoryId = useCategoryId();
  const { bundles, silvercoins, productDetails, loading } = useAppSelector(
    ({ screens }) => screens.funds.Home,
  );
  // Both lists share one counter of running loads, so either section counts as loading while the
  // other's request is still under way. Retrying, however, reloads just the section's own list.
  const loadingState = { error: 'No products', isLoading: loading > 0 };
  return (
    <ShopPage>
      {categoryId === CREATORS_CATEGORY && <CreatorBar />}
      <PageSection title="Bundles & Deals" titleTranslationKey="label_bundlesAndDeals">
        <LoadedContent
          {...loadingState}
          data={bundles.map((bundle) => withStoreDetails(bundle, productDetails))}
          onRetry={() => dispatch(fetchProducts())}
        >
          {(shown) => <FundsBundleRows bundles={shown} />}
        </LoadedContent>
      </PageSection>
      <PageSection title="Buy Silver Coins" titleTranslationKey="label_buySilverCoins">
        <LoadedContent {...loadingState} data={silvercoins} onRetry={() => dispatch(fetchFundProducts())}>
          {(products) => <SilverCoinFundProductList products={products} />}
        </LoadedContent>
      </PageSection>
      <PageSection title="Active Funds">
        <Balances costTypes={['silvercoins', 'deruduvi']} />
      </PageSection>
    </ShopPage>
  );
}
