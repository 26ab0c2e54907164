/*
 * Shows the leaderboard points of a match in a pill, with a number that counts up. A gain is green
 * with a plus sign, a loss is pink, and zero has a smaller grey number without a pill colour.
 */
import { StyleSheet, View } from 'react-native';
import { CountUp } from '@/components/ui/CountUp';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

/**
 * Missing points are shown as 0.
 */
export function Points({ points = 0 }: { points?: number }) {
  const backgroundColor = points > 0 ? colors.darkGreen : points < 0 ? colors.darkPink : undefined;
  // The plus sign depends on the final points, not on the running count, so it doesn't appear
  // midway. Negative numbers bring their own sign.
  return (
    <View style={styles.row}>
      <TranslatedText translationKey="label_leaderboardPoints" allowFontScaling={false} style={styles.label}>
        LEADERBOARD POINTS
      </TranslatedText>
      <View style={[styles.pill, { backgroundColor }]}>
        <CountUp
          value={points}
          format={(count) => `${points > 0 ? '+' : ''}${count}`}
          style={points === 0 ? styles.none : styles.points}
        />
      </View>
    </View>
  );
}

/**
 * Both number styles share a line height, so the pill is equally high for zero.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.m },
  label: { ...texts.section, color: colors.inactive },
  pill: { minWidth: 40, alignItems: 'center', paddingHorizontal: space.m, borderRadius: corner.round },
  points: { fontFamily: 'Russo One', fontSize: 20, lineHeight: 30, color: colors.white },
  none: { fontFamily: 'Russo One', fontSize: 14, lineHeight: 30, color: colors.inactive },
});
