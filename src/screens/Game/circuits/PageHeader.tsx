import backIcon from '@assets/images/icons/chevron_left.png';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackButton } from '@/components/ui/BackButton';
import type { RemoteImageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { pop } from '@/navigation/navigator';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

interface Props {
  componentId: string;
  title?: string;
  background?: RemoteImageSource | null;
  children?: ReactNode;
}

/** The header of the screens for a circuit and its stages, which hide the navigator's top bar. */
export function PageHeader({ componentId, title, background, children }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <>
      {background && (
        <View style={styles.art}>
          <PlatformImage source={background} contentFit="cover" style={StyleSheet.absoluteFill} />
          <LinearGradient
            colors={[colors.transparent, colors.darkerPurple]}
            style={StyleSheet.absoluteFill}
          />
        </View>
      )}
      <View style={[styles.row, { marginTop: top }]}>
        <BackButton onPress={() => pop(componentId)} style={styles.back}>
          <PlatformImage
            source={backIcon}
            contentFit="contain"
            tintColor={colors.white}
            style={styles.backIcon}
          />
        </BackButton>
        <Text role="heading" numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        {children}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  art: { position: 'absolute', top: 0, left: 0, right: 0, height: 200 },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: space.s, paddingRight: space.page },
  back: { width: 44, height: 48, alignItems: 'center', justifyContent: 'center' },
  backIcon: { width: 16, height: 16 },
  title: { ...texts.heading, ...fontNumberBold(), flex: 1, textTransform: 'uppercase' },
});
