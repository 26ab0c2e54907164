import { TranslatedText } from '@/translations/TranslatedText';
import { words } from './words';

/** While the service has not answered. */
export const SendingWords = ({ isOffering }: { isOffering: boolean }) =>
  isOffering ? (
    <TranslatedText translationKey="label_offerOnItsWay" multiline style={words.message}>
      We’re sending your offer. This only takes a moment.
    </TranslatedText>
  ) : (
    <TranslatedText translationKey="label_wouldYouLikeToBuyMarketConfirming" multiline style={words.message}>
      We are just confirming your market purchase, this will only take a few moments.
    </TranslatedText>
  );
