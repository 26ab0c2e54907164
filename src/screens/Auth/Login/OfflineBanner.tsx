import { StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useIsOnline } from '@/platform/network';
import { colors } from '@/theme/colors';
import { TranslatedText } from '@/translations/TranslatedText';

/** Waits a little: a connection is often back at once. */
export function OfflineBanner() {
  const isOnline = useIsOnline();
  if (isOnline) return null;
  return (
    <Animated.View entering={FadeIn.delay(2000)} role="status" style={styles.banner}>
      <TranslatedText translationKey="label_noInternetConnection" style={styles.text}>
        NO INTERNET CONNECTION DETECTED
      </TranslatedText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  banner: { paddingVertical: 8, backgroundColor: colors.darkPink50 },
  // The pink of other errors can't be read on this ground.
  text: { color: colors.white, fontSize: 12, textAlign: 'center' },
});
