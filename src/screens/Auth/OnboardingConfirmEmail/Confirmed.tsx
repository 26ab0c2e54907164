/*
 * Draws one of two animations in the middle of the auth background, chosen by a single flag. It
 * keeps no state or timer of its own: the confirm-email screen renders it in place of the form and
 * flips the flag when the first animation has had its time.
 */
import finishedAnimation from '@assets/animations/finished.json';
import successAnimation from '@assets/animations/success.json';
import { StyleSheet, View } from 'react-native';
import Animated, { BounceIn, FadeIn } from 'react-native-reanimated';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { colors } from '@/theme/colors';
import { fontWeightExtraBold } from '@/theme/fonts';
import { space } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { AuthBackground } from '../kit/AuthBackground';

interface Props {
  /**
   * False shows the success animation with its text, true the finished animation alone.
   */
  isFinished: boolean;
}

/** Shown after the right code: two success animations, one after the other. */
export function Confirmed({ isFinished }: Props) {
  // The two branches need different keys. Without them, React would reuse the same Animated.View
  // when the flag flips, and BounceIn, which plays when a view mounts, would not run.
  return (
    <View style={styles.screen}>
      <AuthBackground opacity={0.12} />
      {isFinished ? (
        <Animated.View key="finished" entering={BounceIn}>
          <VectorAnimation source={finishedAnimation} style={styles.finished} />
        </Animated.View>
      ) : (
        <Animated.View key="confirmed" entering={FadeIn} style={styles.confirmed}>
          <VectorAnimation source={successAnimation} style={styles.success} />
          <TranslatedText
            translationKey="onboardingLabel_EmailConfirmed"
            multiline
            role="status"
            style={styles.text}
          >
            Email Confirmed
          </TranslatedText>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.darkerPurple },
  confirmed: { alignItems: 'center' },
  success: { width: 150, height: 150 },
  finished: { width: 200, height: 200 },
  text: {
    ...fontWeightExtraBold(),
    marginTop: space.l,
    fontSize: 22,
    lineHeight: 26.4,
    color: colors.white,
    textAlign: 'center',
  },
});
