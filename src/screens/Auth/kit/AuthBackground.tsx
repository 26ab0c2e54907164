import background from '@assets/images/backgrounds/authBG.jpg';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';

interface Props {
  opacity?: number;
  /** Where the cards begin to fade and where they have gone, as shares of the height. */
  fadesFrom?: number;
  fadesTo?: number;
}

/** The cards behind everything around accounts, fading out where the fields stand. */
export function AuthBackground({ opacity = 0.3, fadesFrom = 0.1, fadesTo = 0.45 }: Props) {
  return (
    <>
      <PlatformImage source={background} contentFit="cover" style={[StyleSheet.absoluteFill, { opacity }]} />
      <LinearGradient
        colors={[colors.transparent, colors.darkPurple]}
        start={{ x: 0, y: fadesFrom }}
        end={{ x: 0, y: fadesTo }}
        style={StyleSheet.absoluteFill}
      />
    </>
  );
}
