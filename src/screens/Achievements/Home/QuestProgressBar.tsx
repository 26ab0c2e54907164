/*
 * Draws a quest's progress as a colored bar with the count beside it. Here `min` is the amount
 * reached and `max` the goal.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import type { Achievement } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontWeightMedium } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { progressColorsOf } from './levelColors';

export function QuestProgressBar({ quest }: { quest: Achievement }) {
  // The bar stops at full width, but the text doesn't: 3 of 4 fills 75%, while 6 of 4 fills 100%
  // and still reads 6/4. For 0 of 0 the division gives NaN, which `|| 0` turns into an empty bar.
  const { min, max } = quest.progress;
  return (
    <View style={styles.row}>
      <View style={styles.track}>
        <LinearGradient
          colors={[...progressColorsOf(quest)]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={[styles.progress, { width: `${Math.min(100, (min / max) * 100) || 0}%` }]}
        />
      </View>
      <Text style={styles.count}>
        {min}/{max}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: space.s },
  track: {
    flex: 1,
    height: 5,
    overflow: 'hidden',
    borderRadius: corner.round,
    backgroundColor: colors.transblack20,
  },
  progress: { height: 5, borderRadius: corner.round },
  count: { ...fontWeightMedium(), marginLeft: 10, fontSize: 10, lineHeight: 16, color: colors.white },
});
