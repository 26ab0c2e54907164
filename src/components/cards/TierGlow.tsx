/*
 * Draws an animated glow around a card whose tier has one, and nothing for other tiers. The
 * category chooses between two sets of images and the tier chooses the image, while
 * `relativeSizeOf` tells how far it extends beyond the card. Callers can replace the animation
 * through `entrance`.
 */
import mobileEpic from '@assets/images/animation/sequences/glow/2021/epic-glow.webp';
import mobileLegendary from '@assets/images/animation/sequences/glow/2021/legendary-glow.webp';
import mobileSuperior from '@assets/images/animation/sequences/glow/2021/superior-glow.webp';
import epic from '@assets/images/animation/sequences/glow/epic-glow.webp';
import legendary from '@assets/images/animation/sequences/glow/legendary-glow.webp';
import superior from '@assets/images/animation/sequences/glow/superior-glow.webp';
import type { ComponentProps } from 'react';
import Animated from 'react-native-reanimated';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { GAME_CATEGORY } from '@/data/format/categories';
import type { CardTemplate } from '@/data/records';

/**
 * The keys must equal `treatment.tier` exactly: a tier that isn't found here, or a missing
 * treatment, means no glow.
 */
const GLOWS = new Map([
  ['Tier 3 Legendary', legendary],
  ['Tier 2 Epic', epic],
  ['Tier 1 Superior', superior],
]);
const MOBILE_GLOWS = new Map([
  ['Tier 3 Legendary', mobileLegendary],
  ['Tier 2 Epic', mobileEpic],
  ['Tier 1 Superior', mobileSuperior],
]);

const MOBILE_CATEGORY = 4;

interface Props {
  template: CardTemplate;
  /** Width of the card. */
  width: number;
  height: number;
  /** By default, the glow grows and fades in immediately. */
  entrance?: ComponentProps<typeof Animated.View>['style'];
}

/** Size of the glow relative to the card. Depends on the category and season, since the shape of cards does too. */
function relativeSizeOf({ categoryId, treatment }: CardTemplate) {
  if (categoryId !== GAME_CATEGORY && categoryId !== MOBILE_CATEGORY)
    return { x: 1.21, y: 1.14, fit: 'contain' } as const;
  // `fill` stretches the image to exactly this box, so these ratios also decide its shape.
  // `String` makes the comparison work for a season stored as a number or as text.
  return { x: 1.2, y: String(treatment?.season) === '2022' ? 1.14 : 1.1225, fit: 'fill' } as const;
}

/** Render this before the card, in a view of the card's size. */
export function TierGlow({ template, width, height, entrance = rising }: Props) {
  const { categoryId, treatment } = template;
  const glow = (categoryId === MOBILE_CATEGORY ? MOBILE_GLOWS : GLOWS).get(treatment?.tier);
  if (!glow) return null;
  const { x, y, fit } = relativeSizeOf(template);
  const size = { width: x * width, height: y * height };
  // The offsets are negative because the glow is larger than the card. At a width of 100 and `x`
  // of 1.2, the glow is 120 wide and `left` is -10, so it sticks out by 10 on both sides.
  const position = { left: (width - size.width) / 2, top: (height - size.height) / 2 };
  return (
    <Animated.View pointerEvents="none" style={[{ position: 'absolute' }, size, position, entrance]}>
      <PlatformImage source={glow} contentFit={fit} style={{ width: '100%', height: '100%' }} />
    </Animated.View>
  );
}

const rising = {
  animationName: {
    from: { opacity: 0, transform: [{ scale: 0.95 }] },
    to: { opacity: 1, transform: [{ scale: 1 }] },
  },
  animationDuration: 1000,
  animationTimingFunction: 'ease',
  animationFillMode: 'both',
} as const;
