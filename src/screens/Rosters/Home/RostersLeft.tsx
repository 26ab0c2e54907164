import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

const MAX_ROSTERS = 6;

export function RostersLeft({ count }: { count: number }) {
  if (count < MAX_ROSTERS - 1) return null;
  const look = count === MAX_ROSTERS ? looks.full : looks.almost;
  return (
    <View style={[styles.pill, { backgroundColor: look.background }]}>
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
  almost: { text: colors.fusionYellow, background: colors.fusionYellow20 },
  full: { text: colors.darkPink, background: colors.darkPink20 },
};

const styles = StyleSheet.create({
  pill: { marginBottom: space.m, padding: space.s, borderRadius: corner.round },
  text: { ...texts.note, textAlign: 'center' },
});
