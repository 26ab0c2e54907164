import { LoadedContent } from '@/components/ui/LoadedContent';
import { PageSection } from '@/components/ui/PageSection';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { Balances } from './Balances';
import { FundsBundlesList } from './FundsBundlesList';
import { FundsProductSections } from './FundsProductSections';
import { ShopPage } from './ShopPage';
import { fetchProducts, withStoreDetails } from './slice';

/** The shop of what is paid with money: dollars and coins for the balance, and packs. */
export default function AddFunds() {
  const dispatch = useAppDispatch();
  const { funds, bundles, productDetails, loading } = useAppSelector(({ screens }) => screens.funds.Home);
  return (
    <ShopPage>
      <PageSection title="Active Funds">
        <Balances costTypes={['usd', 'silvercoins', 'deruduvi']} />
      </PageSection>
      <FundsBundlesList bundles={bundles.map((product) => withStoreDetails(product, productDetails))} />
      <LoadedContent
        data={funds.map((product) => withStoreDetails(product, productDetails))}
        // A shop without anything to sell has failed, whatever the service says.
        error="No products"
        isLoading={loading > 0}
        onRetry={() => dispatch(fetchProducts())}
      >
        {(products) => <FundsProductSections funds={products} />}
      </LoadedContent>
    </ShopPage>
  );
}
