/*
 * Lets the user price a card, sticker or pack and put it on the market. The state from usePrices
 * is shared: PriceForm receives it whole, while this component reads the values to send and
 * whether they are valid. Pressing the button asks for confirmation first, and the listing is
 * dispatched only from the callback handed to that dialog.
 */
import { PillButton } from '@/components/ui/PillButton';
import { useAppDispatch } from '@/core/store';
import { dismissAllModals } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { hideKeyboard } from '@/platform/keyboard';
import { confirmMarketListing } from '@/routes/market';
import { itemIdOf, itemKeyOf, typeOf, useItemLabels } from '../itemTemplate';
import { PriceForm } from '../PriceForm';
import { usePrices } from '../PriceForm/usePrices';
import { listItemForSale } from './listItemForSale';

export default function SellItemModal({
  card,
  sticker,
  pack,
}: ShownScreenProps<'nuvra.screens.market.sellItemModal'>) {
  const dispatch = useAppDispatch();
  const item = { card, sticker, pack };
  const { title } = useItemLabels(item);
  const prices = usePrices();
  const { isValid, sentPrice, sentMinOffer } = prices;
  const price = String(sentPrice);
  // A missing minimum offer becomes null. Number would turn an empty string into 0 and undefined
  // into NaN.
  const minOffer = sentMinOffer ? Number(sentMinOffer) : null;

  const submit = () => {
    hideKeyboard();
    confirmMarketListing({
      title,
      price,
      itemKey: itemKeyOf(item),
      // A refusal runs only close, so this form and its prices stay open for another try.
      listItem: (close) => {
        const onListed = () => {
          // If the user has closed the dialog while the item was being listed, keep the current screen open.
          if (close()) void dismissAllModals();
        };
        const listing = { id: itemIdOf(item), type: typeOf(item), price, minOffer };
        dispatch(listItemForSale(item, listing, { onListed, onRefused: close }));
      },
    });
  };

  return (
    <PriceForm item={item} prices={prices}>
      <PillButton
        look="success"
        size="large"
        label="LIST ON MARKET"
        translationKey="button_listOnMarket"
        disabled={!isValid}
        onPress={submit}
      />
    </PriceForm>
  );
}
