import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, ReduceMotion } from 'react-native-reanimated';
import { useIsOnline } from '@/platform/network';
import { colors } from '@/theme/colors';
import { fontWeightMedium } from '@/theme/fonts';
import { texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

/** Milliseconds before the banner appears, so that short interruptions don't show it. */
const DELAY = 2000;

interface Props {
  top: number;
}

export function OfflineNotice({ top }: Props) {
  if (useIsOnline()) return null;
  return (
    <Animated.View
      // With reduced motion, Reanimated would skip the delay too.
      entering={FadeIn.delay(DELAY).reduceMotion(ReduceMotion.Never)}
      pointerEvents="none"
      accessibilityRole="alert"
      style={[styles.banner, { top }]}
    >
      <View style={styles.tint}>
        <TranslatedText translationKey="label_noInternetConnectionDetected" style={styles.text}>
          No Internet Connection Detected
        </TranslatedText>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: 40,
    backgroundColor: colors.darkPurple,
  },
  tint: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.darkPink50,
  },
  text: { ...texts.body, ...fontWeightMedium(), color: colors.white },
});
