/*
 * Covers its parent with the message that the password was changed, and announces it. It has no
 * button and no timer, so the parent decides how long it stays. The parent must render it after
 * the form, or the form would lie on top.
 */
import successAnimation from '@assets/animations/success.json';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { fadeIn } from '@/components/ui/entrances';
import { useAnnouncement } from '@/platform/useAnnouncement';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { space } from '@/theme/scale';
import { Text } from '@/theme/Text';

/**
 * Used for both the announcement and the visible title, so the two can't differ.
 */
const TITLE = 'Password Reset Successful';

export function ResetDone() {
  useAnnouncement(TITLE);
  return (
    <Animated.View role="alert" accessibilityLiveRegion="polite" style={[styles.cover, fadeIn(300)]}>
      <VectorAnimation source={successAnimation} speed={0.75} style={styles.animation} />
      <Text style={styles.title}>{TITLE}</Text>
      <Text style={styles.text}>You can now use your new password to log in.</Text>
    </Animated.View>
  );
}

/**
 * `absoluteFill` takes the cover out of the layout, so the form below keeps its size and position.
 */
const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    padding: space.page,
    backgroundColor: colors.transblack90,
  },
  animation: { width: 120, height: 120 },
  title: { ...fontWeightBlack(), fontSize: 24, lineHeight: 34, color: colors.white, textAlign: 'center' },
  text: { maxWidth: 291, fontSize: 16, lineHeight: 24, textAlign: 'center' },
});
