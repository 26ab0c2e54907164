import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { PrintedText } from '@/theme/Text';

interface Props {
  label: string;
  /** As it is shown: "+5.0%". */
  value: string;
  mood?: keyof typeof MOODS;
  /** Takes the mood's place. */
  accent?: string;
  style?: StyleProp<ViewStyle>;
}

const MOODS = {
  neutral: { ground: colors.darkPurple, label: colors.white, value: colors.darkermorePurple },
  good: { ground: colors.darkGreen20, label: colors.white, value: colors.darkGreen },
  bad: { ground: colors.darkPink20, label: colors.darkPink, value: colors.darkPink },
} as const;

/** What something does for a roster: a word and, in a pill of its own, a figure. */
export function BonusPill({ label, value, mood = 'neutral', accent, style }: Props) {
  const colorsOfMood = MOODS[mood];
  return (
    <View style={[styles.pill, { backgroundColor: colorsOfMood.ground }, style]}>
      {accent !== undefined && <View style={[styles.veil, { backgroundColor: accent }]} />}
      <PrintedText style={[styles.label, { color: accent ?? colorsOfMood.label }]}>{label}</PrintedText>
      <View style={[styles.value, { backgroundColor: accent ?? colorsOfMood.value }]}>
        <PrintedText style={styles.valueText}>{value}</PrintedText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: space.s,
    height: 24,
    paddingLeft: space.m,
    paddingRight: space.xs,
    borderRadius: corner.round,
    overflow: 'hidden',
  },
  veil: { ...StyleSheet.absoluteFill, opacity: 0.2 },
  label: { ...fontNumberBold(), fontSize: 10, textTransform: 'uppercase' },
  value: { height: 16, justifyContent: 'center', paddingHorizontal: 6, borderRadius: corner.round },
  valueText: { ...fontNumberBold(), fontSize: 10, color: colors.white },
});
