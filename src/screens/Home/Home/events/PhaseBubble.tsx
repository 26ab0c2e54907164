import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { TranslatedText } from '@/translations/TranslatedText';

export function PhaseBubble({ isLive }: { isLive: boolean }) {
  const color = isLive ? colors.darkGreen : colors.inactive;
  return (
    <View style={[styles.bubble, { borderColor: color }]}>
      {isLive && <View style={styles.light} />}
      <TranslatedText
        translationKey={isLive ? undefined : 'label_comingSoon'}
        style={[styles.text, { color }]}
      >
        {isLive ? 'NOW LIVE' : 'COMING SOON'}
      </TranslatedText>
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    marginTop: 6,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderWidth: 1,
    borderRadius: 10,
  },
  light: { width: 5, height: 5, borderRadius: 3, backgroundColor: colors.darkGreen },
  text: { fontSize: 8, ...fontNumberBold() },
});
