/*
 * Shows the current bundles in a ring-shaped carousel and asks for confirmation before one is
 * bought. Bundles and store details come from the Funds home state and are joined on each render.
 * A tile only passes its product to `confirmPurchase`; the purchase itself is dispatched by the OK
 * button of the alert.
 */
import { useWindowDimensions } from 'react-native';
import { Carousel } from '@/components/ui/Carousel';
import { PageSection } from '@/components/ui/PageSection';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { showAlert } from '@/platform/alert';
import { purchaseProduct, type ShownProduct, withStoreDetails } from '@/screens/Funds/shared';
import { useFontScale } from '@/theme/Text';
import { t } from '@/translations/t';
import { BundleItem } from './BundleItem';

export function BundlesAndDeals() {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  const fontScale = useFontScale();
  const { bundles, productDetails } = useAppSelector(({ screens }) => screens.funds.Home);
  const items = bundles.map((bundle) => withStoreDetails(bundle, productDetails));
  // Stays below the hooks, so that their order is the same with and without bundles.
  if (items.length === 0) return null;

  const confirmPurchase = (product: ShownProduct) =>
    showAlert({
      title: 'Confirm Purchase',
      message: `Are you sure you want to buy ${product.description} for ${product.priceString ?? ''}?`,
      buttons: [
        { text: t('button_cancel', 'Cancel'), style: 'cancel' },
        { text: t('button_ok', 'OK'), onPress: () => dispatch(purchaseProduct(product)) },
      ],
    });

  // One bonus is enough to make the carousel taller, because its tiles share one height.
  const hasBonus = items.some(({ bonus = 0 }) => bonus > 0);
  const tileWidth = width / 2.7;
  const styleAt = (steps: number) => {
    'worklet';
    // At a width of 405 a tile is 150 wide: one step away it is moved by 150 and scaled to 0.9,
    // and two steps away it is moved by 300 but still scaled to 0.9.
    return {
      transform: [{ translateX: steps * tileWidth }, { scale: 1 - 0.1 * Math.min(1, Math.abs(steps)) }],
    };
  };

  return (
    <PageSection isWide title="Bundles & Deals">
      <Carousel
        isRing
        items={items}
        keyOf={({ id }) => id}
        itemWidth={tileWidth}
        height={width / 4.5 + (hasBonus ? 140 : 120) * fontScale}
        styleAt={styleAt}
        renderItem={(item) => <BundleItem item={item} confirmPurchase={confirmPurchase} />}
      />
    </PageSection>
  );
}
