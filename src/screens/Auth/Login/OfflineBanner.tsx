import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { fadeIn } from '@/components/ui/entrances';
import { useIsOnline } from '@/platform/network';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

/** Waits a little: a connection is often back at once. */
export function OfflineBanner() {
  const isOnline = useIsOnline();
  if (isOnline) return null;
  return (
    <Animated.View role="status" style={[styles.banner, fadeIn(300, 2000)]}>
      <TranslatedText translationKey="label_noInternetConnection" style={styles.text}>
        NO INTERNET CONNECTION DETECTED
      </TranslatedText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  banner: { paddingVertical: space.s, backgroundColor: colors.darkPink50 },
  // The pink of other errors can't be read on this ground.
  text: { ...texts.note, color: colors.white, textAlign: 'center' },
});
