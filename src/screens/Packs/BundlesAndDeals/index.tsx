import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Carousel } from '@/components/ui/Carousel';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { showAlert } from '@/platform/alert';
import { purchaseProduct, type ShownProduct, withStoreDetails } from '@/screens/Funds/shared';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { BundleItem } from './BundleItem';

/** The platform store's bundles, in a circle; nothing while there are none. */
export function BundlesAndDeals() {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  const { bundles, productDetails } = useAppSelector(({ screens }) => screens.funds.Home);
  const items = bundles.map((bundle) => withStoreDetails(bundle, productDetails));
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

  const tileWidth = width / 2.7;
  const lookAt = (steps: number) => {
    'worklet';
    return {
      transform: [{ translateX: steps * tileWidth }, { scale: 1 - 0.1 * Math.min(1, Math.abs(steps)) }],
    };
  };

  return (
    <View style={styles.block}>
      <Text style={styles.heading}>Bundles & Deals</Text>
      <Carousel
        isRing
        items={items}
        keyOf={({ id }) => id}
        itemWidth={tileWidth}
        height={width / 4.5 + 130}
        lookAt={lookAt}
        renderItem={(item) => <BundleItem item={item} confirmPurchase={confirmPurchase} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginBottom: 12 },
  heading: {
    marginBottom: 12,
    marginLeft: 20,
    color: colors.white,
    fontSize: 14,
    textTransform: 'uppercase',
    ...fontNumberBold(),
  },
});
