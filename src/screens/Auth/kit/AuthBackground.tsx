import background from '@assets/images/backgrounds/authBG.jpg';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';

/** The cards behind everything around accounts. */
export function AuthBackground({ opacity = 0.3 }: { opacity?: number }) {
  return (
    <>
      <PlatformImage source={background} contentFit="cover" style={[StyleSheet.absoluteFill, { opacity }]} />
      <LinearGradient
        colors={[colors.transparent, colors.darkPurple]}
        start={{ x: 0, y: 0.5 }}
        end={{ x: 0, y: 1 }}
        style={StyleSheet.absoluteFill}
      />
    </>
  );
}
