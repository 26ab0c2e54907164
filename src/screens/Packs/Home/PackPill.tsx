/*
 * Draws one short word as a small rounded label. The caller sets the background and may set the
 * text color, which is white otherwise. The word goes to TranslatedText together with its optional
 * translation key.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { TranslatedText } from '@/translations/TranslatedText';

interface Props {
  text: string;
  translationKey?: string;
  color?: string;
  background: string;
}

/** A word about a pack in the store. */
export function PackPill({ text, translationKey, color = colors.white, background }: Props) {
  return (
    <View style={[styles.pill, { backgroundColor: background }]}>
      <TranslatedText translationKey={translationKey} style={[styles.text, { color }]}>
        {text}
      </TranslatedText>
    </View>
  );
}

/**
 * The radius is half the height, 10 of 20, which makes the ends round.
 */
const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    height: 20,
    paddingHorizontal: 9,
    borderRadius: 10,
  },
  text: { fontSize: 8, textTransform: 'uppercase', ...fontNumberBold() },
});
