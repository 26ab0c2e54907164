/*
 * Draws a logo centred on a background image, over which a gradient runs from transparent to dark
 * purple.
 */
import background from '@assets/images/backgrounds/loadoutBG.png';
import logo from '@assets/images/logos/zuqcollectibles.png';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';

/** The image continues behind the list and fades out there. */
export function PartnersHeader() {
  return (
    <View style={styles.header}>
      <View pointerEvents="none" style={styles.background}>
        <PlatformImage source={background} contentFit="cover" style={StyleSheet.absoluteFill} />
        <LinearGradient
          colors={[colors.transparent, colors.darkerPurple, colors.darkerPurple]}
          style={StyleSheet.absoluteFill}
        />
      </View>
      <PlatformImage
        source={logo}
        accessibilityLabel="Zuq Collectibles"
        contentFit="contain"
        style={styles.logo}
      />
    </View>
  );
}

/**
 * The background is 450 high in a header of 90, so it reaches 360 below the header without pushing
 * the following content down, and 20 past each side. Because it covers that much of the page, it
 * has to let touches through.
 */
const styles = StyleSheet.create({
  header: { height: 90, alignItems: 'center', justifyContent: 'center' },
  background: { position: 'absolute', top: 0, left: -20, right: -20, height: 450 },
  logo: { width: 140, height: 34 },
});
