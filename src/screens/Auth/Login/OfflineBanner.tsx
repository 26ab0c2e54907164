import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { fadeIn } from '@/components/ui/entrances';
import { useIsOnline } from '@/platform/network';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

/** Appears after two seconds without a connection: shorter interruptions aren't worth a warning. */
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
  // The pink of other error messages would be hard to read on this background.
  text: { ...texts.note, color: colors.white, textAlign: 'center' },
});
