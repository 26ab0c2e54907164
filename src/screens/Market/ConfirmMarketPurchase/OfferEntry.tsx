import type { Amount } from '@/data/records';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { PriceField } from '../PriceField';
import { priceText } from '../prices';
import { messageStyles } from './messageStyles';

interface Props {
  price: Amount;
  /** The offer as typed, in dollars. */
  offer: string;
  onChange: (offer: string) => void;
}

export const OfferEntry = ({ price, offer, onChange }: Props) => (
  <>
    <TranslatedText translationKey="label_howMuchWouldYouOffer" multiline style={messageStyles.heading}>
      HOW MUCH WOULD YOU LIKE TO OFFER?
    </TranslatedText>
    <PriceField
      autoFocus
      label={t('label_yourOffer', 'Your offer in dollars')}
      placeholder={priceText(price)}
      value={offer}
      onChange={onChange}
    />
  </>
);
