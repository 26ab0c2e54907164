import scoreIcon from '@assets/images/icons/score_icon.png';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

const STEPS = 100;
const LONGEST_WAIT = 15;

/** Slow at both ends, fast in the middle. */
const waitBefore = (step: number) => LONGEST_WAIT * (1 - Math.sin((Math.PI * step) / STEPS));

/** Counts up to the score that the new items bring. */
export function ScoreLine({ score }: { score: number }) {
  const [step, setStep] = useState(0);
  useEffect(() => {
    if (step >= STEPS) return;
    const timer = setTimeout(() => setStep(step + 1), waitBefore(step));
    return () => clearTimeout(timer);
  }, [step]);

  // Before the last step parts of a decimal score would show as a point too many.
  const counted = Math.round(Number(((score * step) / STEPS).toFixed(4)));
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
