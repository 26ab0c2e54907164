import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { RemoteImageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';

interface Props {
  background: RemoteImageSource | null;
  image?: ReactNode;
  children: ReactNode;
}

export function PickerHeader({ background, image, children }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { paddingTop: top + SPACE_FOR_BACK_BUTTON }]}>
      <PlatformImage source={background} contentFit="cover" style={styles.background} />
      {image}
      <LinearGradient
        colors={[colors.transparent, colors.darkerPurple]}
        start={{ x: 0, y: 0.4 }}
        end={{ x: 0, y: 1 }}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.info}>{children}</View>
    </View>
  );
}

const SPACE_FOR_BACK_BUTTON = 64;

const styles = StyleSheet.create({
  header: { overflow: 'hidden', marginBottom: space.l },
  background: { ...StyleSheet.absoluteFill, opacity: 0.2 },
  info: { minHeight: 100, justifyContent: 'flex-end', padding: space.page, paddingTop: 0 },
});
