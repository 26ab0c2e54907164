import { PillButton } from '@/components/ui/PillButton';
import { useIsOpen } from '@/components/ui/useIsOpen';
import { useAppDispatch } from '@/core/store';
import { dismissAllModals } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { hideKeyboard } from '@/platform/keyboard';
import { confirmMarketListing } from '@/routes/market';
import { useItemTemplate } from '../itemTemplate';
import { PriceForm } from '../PriceForm';
import { usePrices } from '../PriceForm/usePrices';
import { itemKeyOf, listItemForSale } from './listItemForSale';

/** Puts a card, sticker or pack up for sale, at a price and perhaps for offers. */
export default function SellItemModal({
  card,
  sticker,
  pack,
}: ShownScreenProps<'nuvra.screens.market.sellItemModal'>) {
  const dispatch = useAppDispatch();
  const isOpen = useIsOpen();
  const item = { card, sticker, pack };
  const type = card ? 'card' : sticker ? 'sticker' : 'pack';
  const id = (card ?? sticker ?? pack)?.id ?? 0;
  const template = useItemTemplate(item);
  const prices = usePrices();
  const { isValid, sentPrice: price, sentMinOffer: minOffer } = prices;

  const submit = () => {
    hideKeyboard();
    confirmMarketListing({
      title: template && ('title' in template ? template.title : template.name),
      price,
      itemKey: itemKeyOf({ type, id }),
      listItem: (close) => {
        const onListed = () => {
          close();
          // A link may have led elsewhere: what it has opened stays.
          if (isOpen()) void dismissAllModals();
        };
        dispatch(listItemForSale(item, { id, type, price, minOffer }, { onListed, onRefused: close }));
      },
    });
  };

  return (
    <PriceForm item={item} type={type} prices={prices}>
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
