import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/ui/PillButton';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { messageStyles } from './messageStyles';

interface Props {
  /** Missing if the seller doesn't accept offers. */
  onMakeOffer?: () => void;
}

export function BuyQuestion({ onMakeOffer }: Props) {
  const question = (
    <TranslatedText translationKey="label_wouldYouLikeToBuyMarket" multiline style={messageStyles.message}>
      Would you like to buy this item from the market?
    </TranslatedText>
  );
  if (!onMakeOffer) return question;
  return (
    <>
      <TranslatedText
        translationKey="label_twoOptionsForBuyingPriceSetOrOffer"
        multiline
        style={messageStyles.message}
      >
        You now have 2 options for buying this item from this collector. You can either buy it now at the
        price set by the collector or you can make an offer.
      </TranslatedText>
      {question}
      <PillButton
        shortCooldown
        look="outline"
        label="I'D LIKE TO MAKE AN OFFER"
        translationKey="button_likeToMakeAnOffer"
        onPress={onMakeOffer}
      />
      <View style={styles.or}>
        <View style={styles.line} />
        <TranslatedText translationKey="label_or" style={styles.word}>
          OR
        </TranslatedText>
        <View style={styles.line} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  or: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  line: { flex: 1, height: 1, backgroundColor: colors.lightestPurple },
  word: texts.label,
});
