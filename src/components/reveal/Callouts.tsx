/*
 * Shows animated texts over a revealed item: one if it is new and, for cards only, one for a great
 * mint number. Both can appear together, the second with a longer delay. The layer is positioned
 * absolutely within its parent and lets touches through.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { colors } from '@/theme/colors';
import { TranslatedText } from '@/translations/TranslatedText';
import { isGreatMint, isNew, isSticker, type RevealedItem } from './items';
import { calloutAnimation } from './motion';

/**
 * By default, the first text has a delay of 250 and the second one of 750. The second keeps its
 * 750 even if the card isn't new and the first is missing.
 */
export function Callouts({ item, delay = 250 }: { item: RevealedItem; delay?: number }) {
  const sticker = isSticker(item);
  // For stickers, the later style overrides `top`, which moves the text up from 55% to 40%. For
  // cards, the entry is `false`, which React Native ignores.
  return (
    <View pointerEvents="none" style={[styles.texts, sticker && styles.middle]}>
      {isNew(item) && (
        <Animated.View style={calloutAnimation(delay)}>
          <TranslatedText
            allowFontScaling={false}
            translationKey={sticker ? 'label_newSticker' : 'label_newCard'}
            style={[styles.text, styles.large]}
          >
            {sticker ? 'NEW STICKER' : 'NEW CARD'}
          </TranslatedText>
        </Animated.View>
      )}
      {!sticker && isGreatMint(item) && (
        <Animated.View style={calloutAnimation(delay + 500)}>
          <TranslatedText
            allowFontScaling={false}
            translationKey="label_greatMint"
            style={[styles.text, styles.small]}
          >
            GREAT MINT NUMBER
          </TranslatedText>
        </Animated.View>
      )}
    </View>
  );
}

/**
 * The -60 on both sides add 120 points: over an item 200 wide, the texts get 320.
 */
const styles = StyleSheet.create({
  // Wider than the item, which is too narrow for the text on small phones.
  texts: { position: 'absolute', top: '55%', left: -60, right: -60, alignItems: 'center' },
  middle: { top: '40%' },
  text: {
    color: colors.white,
    fontFamily: 'Russo One',
    textAlign: 'center',
    textShadowColor: colors.transblack70,
    textShadowOffset: { width: 0, height: 2 },
    textShadowRadius: 8,
  },
  large: { fontSize: 40, lineHeight: 48 },
  small: { fontSize: 20, lineHeight: 26 },
});
