import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

const MAX_ROSTERS = 6;

/** Tells that there is room for one more roster, or for none. */
export function RostersLeft({ count }: { count: number }) {
  if (count < MAX_ROSTERS - 1) return null;
  const look = count === MAX_ROSTERS ? looks.full : looks.almost;
  return (
    <View style={[styles.pill, { backgroundColor: look.ground }]}>
      {count === MAX_ROSTERS - 1 ? (
        <TranslatedText
          translationKey="label_youCanMakeOneMoreRoster"
          multiline
          style={[styles.text, { color: look.text }]}
        >
          You can create one more roster.
        </TranslatedText>
      ) : (
        <TranslatedText
          translationKey="label_youHaveMaxRosters"
          multiline
          style={[styles.text, { color: look.text }]}
        >
          You have reached the maximum number of rosters
        </TranslatedText>
      )}
    </View>
  );
}

const looks = {
  almost: { text: colors.fusionYellow, ground: colors.fusionYellow20 },
  full: { text: colors.darkPink, ground: colors.darkPink20 },
};

const styles = StyleSheet.create({
  pill: { marginBottom: space.m, padding: space.s, borderRadius: corner.round },
  text: { ...texts.note, textAlign: 'center' },
});
