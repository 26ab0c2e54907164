import successAnimation from '@assets/animations/success.json';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { Text } from '@/theme/Text';

/** Covers the form once the new password holds. */
export function ResetDone() {
  return (
    <Animated.View entering={FadeIn} role="alert" style={styles.cover}>
      <VectorAnimation source={successAnimation} speed={0.75} style={styles.animation} />
      <Text style={styles.title}>Password Reset Successful</Text>
      <Text style={styles.text}>You can now use your new password to log in.</Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 24,
    backgroundColor: colors.transblack90,
  },
  animation: { width: 120, height: 120 },
  title: { ...fontWeightBlack(), color: colors.white, fontSize: 24, textAlign: 'center' },
  text: { fontSize: 16, textAlign: 'center' },
});
