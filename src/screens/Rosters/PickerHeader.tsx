import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { RemoteImageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';

interface Props {
  /** Lies faintly behind. */
  background: RemoteImageSource | null;
  /** Before the background, such as a portrait. */
  picture?: ReactNode;
  children: ReactNode;
}

/** The top of a picker that has no top bar: what one is choosing from. It scrolls with the list. */
export function PickerHeader({ background, picture, children }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { paddingTop: top + BESIDE_BACK_BUTTON }]}>
      <PlatformImage source={background} contentFit="cover" style={styles.background} />
      {picture}
      <LinearGradient
        colors={[colors.transparent, colors.darkerPurple]}
        start={{ x: 0, y: 0.4 }}
        end={{ x: 0, y: 1 }}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.words}>{children}</View>
    </View>
  );
}

const BESIDE_BACK_BUTTON = 64;

const styles = StyleSheet.create({
  header: { overflow: 'hidden', marginBottom: space.l },
  background: { ...StyleSheet.absoluteFill, opacity: 0.2 },
  words: { minHeight: 100, justifyContent: 'flex-end', padding: space.page, paddingTop: 0 },
});
