/*
 * Puts together the default shop: balances, bundles and products that add funds, with `ShopPage`
 * starting the requests. Funds and bundles come from the same request, so a single `LoadedContent`
 * around the funds handles loading, errors and retrying for both. The bundles stand outside it and
 * simply disappear while their list is empty.
 */
import { LoadedContent } from '@/components/ui/LoadedContent';
import { PageSection } from '@/components/ui/PageSection';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { Balances } from './Balances';
import { FundsBundlesList } from './FundsBundlesList';
import { FundsProductSections } from './FundsProductSections';
import { ShopPage } from './ShopPage';
import { fetchProducts, withStoreDetails } from './slice';

export default function AddFunds() {
  const dispatch = useAppDispatch();
  // `productDetails` arrive later than the lists. Each product is merged with them on rendering,
  // so prices appear as soon as the details are stored.
  const { funds, bundles, productDetails, loading } = useAppSelector(({ screens }) => screens.funds.Home);
  return (
    <ShopPage>
      <PageSection title="Active Funds">
        <Balances costTypes={['usd', 'silvercoins', 'deruduvi']} />
      </PageSection>
      <FundsBundlesList bundles={bundles.map((product) => withStoreDetails(product, productDetails))} />
      <LoadedContent
        data={funds.map((product) => withStoreDetails(product, productDetails))}
        // The shop always sells something, so an empty list counts as an error.
        error="No products"
        isLoading={loading > 0}
        onRetry={() => dispatch(fetchProducts())}
      >
        {(products) => <FundsProductSections funds={products} />}
      </LoadedContent>
    </ShopPage>
  );
}
