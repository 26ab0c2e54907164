/*
 * Draws the backdrop of a redeemed card as layers from back to front: a background that fades in,
 * a burst, particles and a shade at the top. The template decides the look that the background and
 * the burst share. It fills its parent and takes no touches.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { tierLook } from '@/components/cards/tierLook';
import { Burst } from '@/components/reveal/Burst';
import { backgroundOf } from '@/components/reveal/backgrounds';
import { imageOf } from '@/components/reveal/itemReveals';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { particlesAnimation } from '@/components/ui/particlesAnimation';
import type { Card, CardTemplate } from '@/data/records';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { colors } from '@/theme/colors';

/** About how far the card is above the center of the screen, in points, because there are buttons below it. */
const CARD_OFFSET = 40;

/**
 * The caller has to draw this before its own content, since later siblings lie on top. The minus
 * sign turns CARD_OFFSET into a shift of 40 points upward.
 */
export function Celebration({ card, template }: { card: Card; template: CardTemplate }) {
  const look = tierLook(template);
  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      <Animated.View entering={FadeIn} style={StyleSheet.absoluteFill}>
        <PlatformImage source={backgroundOf(look)} contentFit="fill" style={StyleSheet.absoluteFill} />
      </Animated.View>
      <Burst look={look} imageUrl={imageOf(card, template)} offsetY={-CARD_OFFSET} />
      <VectorAnimation source={particlesAnimation} fit="cover" style={styles.particles} />
      <LinearGradient colors={[colors.darkerPurple, colors.darkerPurple00]} style={styles.topShade} />
    </View>
  );
}

/**
 * At 110%, the particles reach past the parent's bottom edge, by 80 points if it is 800 high.
 */
const styles = StyleSheet.create({
  particles: { position: 'absolute', top: 0, left: 0, right: 0, height: '110%' },
  topShade: { position: 'absolute', top: 0, left: 0, right: 0, height: 120 },
});
