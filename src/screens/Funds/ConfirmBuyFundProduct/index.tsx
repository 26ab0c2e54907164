/*
 * Asks the user to confirm buying a coin product and shows its price. Pressing PURCHASE dispatches
 * the order, which closes the sheet through `onSuccess`. Cancelling closes it in the same way but
 * sends nothing.
 */
import { StyleSheet } from 'react-native';
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { PriceView } from '@/components/ui/PriceView';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { texts } from '@/theme/scale';
import { priceOf, purchaseFundProduct } from './purchaseFundProduct';

export default function ConfirmBuyFundProduct({
  componentId,
  fundProduct: shownProduct,
}: ShownScreenProps<'nuvra.screens.funds.ConfirmBuyFundProduct'>) {
  const dispatch = useAppDispatch();
  // `purchaseFundProduct` hands this screen's slice to `sendOrder`, and its `loading` is read here
  // as a counter.
  const isBuying = useAppSelector(({ screens }) => screens.funds.ConfirmBuyFundProduct.loading > 0);
  const products = useAppSelector(({ screens }) => screens.funds.Home);
  // Prefers the store's record over the one the sheet was opened with. If a refresh changes the
  // price from 100 to 120, the sheet shows 120 and the next press sends 120. A product that is in
  // neither list keeps the record from the props.
  const fundProduct =
    [...products.silvercoins, ...products.craftingcoins].find(({ id }) => id === shownProduct.id) ??
    shownProduct;
  const close = () => dismissOverlay(componentId);
  return (
    <BottomActionSheet
      title="Confirm Buy Product"
      message={`Are you sure you want to buy ${fundProduct.name}?`}
      actions={[
        {
          label: 'PURCHASE',
          primary: true,
          loading: isBuying,
          handlePress: () => dispatch(purchaseFundProduct({ fundProduct, onSuccess: close })),
        },
      ]}
      onCancel={close}
      isSending={isBuying}
    >
      <PriceView
        price={priceOf(fundProduct)}
        costType="deruduvi"
        whole
        priceStyle={texts.largeFigure}
        imageStyle={styles.coin}
      />
    </BottomActionSheet>
  );
}

const styles = StyleSheet.create({ coin: { width: 20, height: 20, marginRight: 6 } });
