/*
 * Shows a shaking "+N% BONUS" label next to an offer, or nothing if there is no bonus.
 */
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

interface Props {
  /** In percent. If it is 0, there is no badge. */
  bonus?: number;
  /**
   * Used for both the number and the word, so they stay the same size.
   */
  fontSize: number;
}

export function BonusBadge({ bonus = 0, fontSize }: Props) {
  // A missing bonus defaults to 0, so it also ends here, as does a negative one.
  if (bonus <= 0) return null;
  // One run of `shaking` lasts 6500 ms. The movement ends at 23%, after about 1495 ms, and the
  // other 77% is the rest.
  return (
    <Animated.View style={[styles.badge, shaking]}>
      <Text style={[styles.text, { fontSize, color: colors.gold }]}>{`+${bonus}% `}</Text>
      <TranslatedText translationKey="label_bonus" style={[styles.text, { fontSize }]}>
        BONUS
      </TranslatedText>
    </Animated.View>
  );
}

/** Animation: shakes for 1.5 seconds, then rests for 5 seconds. */
const shaking = {
  animationName: {
    '0%': { transform: [{ translateX: 0 }] },
    '3%': { transform: [{ translateX: -5 }] },
    '7%': { transform: [{ translateX: 5 }] },
    '11%': { transform: [{ translateX: -5 }] },
    '15%': { transform: [{ translateX: 5 }] },
    '19%': { transform: [{ translateX: -2 }] },
    '23%': { transform: [{ translateX: 0 }] },
    '100%': { transform: [{ translateX: 0 }] },
  },
  animationDuration: 6500,
  animationIterationCount: 'infinite',
} as const;

/**
 * The white here holds for the word; the number's inline gold comes later in its style array and
 * wins.
 */
const styles = StyleSheet.create({
  badge: { flexDirection: 'row', marginTop: space.xs },
  text: { ...fontNumberBold(), color: colors.white },
});
