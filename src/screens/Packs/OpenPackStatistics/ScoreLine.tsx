/*
 * Shows the score of a summary counting up from zero in a fixed number of steps, whatever its
 * size. Each render schedules the next step until the last one is reached.
 */
import scoreIcon from '@assets/images/icons/score_icon.png';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

/**
 * The delays run from 15 ms at the first step down to 0 at step 50 and add up to about 545 ms,
 * plus the time for rendering.
 */
const STEPS = 100;
const MAX_DELAY = 15;

/** Returns the milliseconds before the next step. The count is slow at both ends and fast in the middle. */
const delayBefore = (step: number) => MAX_DELAY * (1 - Math.sin((Math.PI * step) / STEPS));

export function ScoreLine({ score }: { score: number }) {
  const [step, setStep] = useState(0);
  // The cleanup cancels the pending timer when the component unmounts. A changed score doesn't
  // restart the count, it only rescales it.
  useEffect(() => {
    if (step >= STEPS) return;
    const timer = setTimeout(() => setStep(step + 1), delayBefore(step));
    return () => clearTimeout(timer);
  }, [step]);

  // Remove floating-point errors before rounding: 116.5 may be calculated as 116.49999999999999.
  const counted = Math.round(Number(((score * step) / STEPS).toFixed(4)));
  // The label has the final sum from the start, so a screen reader doesn't get a half-finished
  // count.
  return (
    <View style={styles.line}>
      <PlatformImage source={scoreIcon} contentFit="contain" style={styles.icon} />
      <Text accessibilityLabel={`+${Math.round(score)}`} style={styles.score}>
        {`+${counted}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 24, marginRight: space.s, tintColor: colors.darkGreen },
  score: { ...texts.display, ...fontNumberBold() },
});
