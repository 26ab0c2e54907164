/*
 * Draws a small outlined pill that tells whether an event is live or still to come. One color,
 * picked from `isLive`, paints both the border and the text. The dot appears only while the event
 * is live.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

/**
 * Just the 'COMING SOON' text comes with a translation key; for 'NOW LIVE' the key is undefined.
 */
export function PhaseBubble({ isLive }: { isLive: boolean }) {
  const color = isLive ? colors.darkGreen : colors.inactive;
  return (
    <View style={[styles.bubble, { borderColor: color }]}>
      {isLive && <View style={styles.light} />}
      <TranslatedText
        translationKey={isLive ? undefined : 'label_comingSoon'}
        style={[texts.label, { color }]}
      >
        {isLive ? 'NOW LIVE' : 'COMING SOON'}
      </TranslatedText>
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: corner.round,
  },
  light: { width: 5, height: 5, borderRadius: corner.round, backgroundColor: colors.darkGreen },
});
