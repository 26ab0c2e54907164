import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { TranslatedText } from '@/translations/TranslatedText';

interface Props {
  text: string;
  translationKey?: string;
  color?: string;
  background: string;
  /** As on the pack's own page. */
  large?: boolean;
}

/** A word about how a pack is sold. */
export function PackPill({ text, translationKey, color = colors.white, background, large = false }: Props) {
  return (
    <View style={[styles.pill, large && styles.largePill, { backgroundColor: background }]}>
      <TranslatedText
        translationKey={translationKey}
        style={[styles.text, large && styles.largeText, { color }]}
      >
        {text}
      </TranslatedText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    height: 20,
    paddingHorizontal: 9,
    borderRadius: 10,
  },
  largePill: { alignSelf: 'center', height: 24, paddingHorizontal: 14, borderRadius: 12 },
  text: { fontSize: 8, textTransform: 'uppercase', ...fontNumberBold() },
  largeText: { fontSize: 10 },
});
