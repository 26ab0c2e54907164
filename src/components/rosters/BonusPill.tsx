/*
 * Shows a label next to a small filled pill with a value. The colors come from `MOODS`, but an
 * `accent` replaces those of the label and the value. The text is rendered as given, so callers do
 * the formatting and choose the mood.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { PrintedText } from '@/theme/Text';

interface Props {
  label: string;
  /** Already formatted, such as "+5.0%". */
  value: string;
  mood?: keyof typeof MOODS;
  /** Colors the label and the value's pill, and tints the background. By default, `mood` does. */
  accent?: string;
  style?: StyleProp<ViewStyle>;
}

const MOODS = {
  neutral: { background: colors.darkPurple, label: colors.white, value: colors.darkermorePurple },
  good: { background: colors.darkGreen20, label: colors.white, value: colors.darkGreen },
  bad: { background: colors.darkPink20, label: colors.darkPink, value: colors.darkPink },
} as const;

/**
 * The accent doesn't replace the mood's background: it is laid over it at an opacity of 0.2. The
 * tint comes first, so that the label and value are painted on top of it, and the pill's
 * `overflow: 'hidden'` cuts it to the rounded ends. `style` comes last, so callers can override
 * the background too.
 */
export function BonusPill({ label, value, mood = 'neutral', accent, style }: Props) {
  const moodColors = MOODS[mood];
  return (
    <View style={[styles.pill, { backgroundColor: moodColors.background }, style]}>
      {accent !== undefined && <View style={[styles.tint, { backgroundColor: accent }]} />}
      <PrintedText style={[styles.label, { color: accent ?? moodColors.label }]}>{label}</PrintedText>
      <View style={[styles.value, { backgroundColor: accent ?? moodColors.value }]}>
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
  tint: { ...StyleSheet.absoluteFill, opacity: 0.2 },
  label: { ...fontNumberBold(), fontSize: 10, textTransform: 'uppercase' },
  value: { height: 16, justifyContent: 'center', paddingHorizontal: 6, borderRadius: corner.round },
  valueText: { ...fontNumberBold(), fontSize: 10, color: colors.white },
});
