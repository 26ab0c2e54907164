import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

interface Props {
  text: string;
  translationKey?: string;
  color?: string;
  background: string;
}

export function PackPill({ text, translationKey, color = colors.white, background }: Props) {
  return (
    <View style={[styles.pill, { backgroundColor: background }]}>
      <TranslatedText translationKey={translationKey} style={[styles.text, { color }]}>
        {text}
      </TranslatedText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    paddingVertical: 3,
    paddingHorizontal: space.s,
    borderRadius: corner.round,
  },
  text: { ...texts.label, ...fontNumberBold(), textTransform: 'none' },
});
