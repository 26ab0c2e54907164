import { TranslatedText } from '@/translations/TranslatedText';
import { messageStyles } from './messageStyles';

export const SendingMessage = ({ isOffering }: { isOffering: boolean }) =>
  isOffering ? (
    <TranslatedText translationKey="label_offerOnItsWay" multiline style={messageStyles.message}>
      We’re sending your offer. This only takes a moment.
    </TranslatedText>
  ) : (
    <TranslatedText
      translationKey="label_wouldYouLikeToBuyMarketConfirming"
      multiline
      style={messageStyles.message}
    >
      We are just confirming your market purchase, this will only take a few moments.
    </TranslatedText>
  );
