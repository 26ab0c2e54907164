/*
 * Draws a card image with a gradient over it, both filling the parent, so it belongs before the
 * content that should appear on top. The `opacity` applies to the image alone; the gradient stays
 * clear down to half the height and then darkens towards the bottom.
 */
import cards from '@assets/images/backgrounds/authBG.jpg';
import { LinearGradient } from 'expo-linear-gradient';
import { type ImageRequireSource, StyleSheet } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';

interface Props {
  image?: ImageRequireSource;
  opacity?: number;
}

export function AuthBackground({ image = cards, opacity = 0.3 }: Props) {
  return (
    <>
      <PlatformImage
        source={image}
        contentFit="cover"
        // Moves the cards up on short screens, where the logo would cover their names.
        contentPosition={{ top: '80%' }}
        style={[StyleSheet.absoluteFill, { opacity }]}
      />
      <LinearGradient
        colors={[colors.transparent, colors.darkPurple]}
        start={{ x: 0, y: 0.5 }}
        end={{ x: 0, y: 1 }}
        style={StyleSheet.absoluteFill}
      />
    </>
  );
}
