import mobileEpic from '@assets/images/animation/sequences/glow/2021/epic-glow.webp';
import mobileLegendary from '@assets/images/animation/sequences/glow/2021/legendary-glow.webp';
import mobileSuperior from '@assets/images/animation/sequences/glow/2021/superior-glow.webp';
import epic from '@assets/images/animation/sequences/glow/epic-glow.webp';
import legendary from '@assets/images/animation/sequences/glow/legendary-glow.webp';
import superior from '@assets/images/animation/sequences/glow/superior-glow.webp';
import type { ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { CardTemplate } from '@/data/records';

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
  width: number;
  height: number;
}

const glowOf = ({ categoryId, treatment }: CardTemplate) =>
  (categoryId === MOBILE_CATEGORY ? MOBILE_GLOWS : GLOWS).get(treatment?.tier);

/** Where the light lies around a card: the shapes of the seasons differ. */
function glowPlace({ categoryId, treatment }: CardTemplate, width: number, height: number) {
  if (categoryId !== 1 && categoryId !== MOBILE_CATEGORY) {
    return { top: '-10%', bottom: 0, width: '121%', height: '114%' } satisfies ViewStyle;
  }
  const isNewest = String(treatment?.season) === '2022';
  return { width: 1.2 * width, height: (isNewest ? 1.14 : 1.1225) * height };
}

/** The light of the higher tiers behind a card that is shown large. */
export function TierGlow({ template, width, height }: Props) {
  const glow = glowOf(template);
  if (!glow) return null;
  const place = glowPlace(template, width, height);
  return (
    <Animated.View style={[{ position: 'absolute', alignSelf: 'center', zIndex: -1 }, place, rising]}>
      <PlatformImage
        source={glow}
        contentFit={'top' in place ? 'contain' : 'fill'}
        style={{ width: '100%', height: '100%' }}
      />
    </Animated.View>
  );
}

const rising = {
  animationName: {
    from: { opacity: 0, transform: [{ scale: 0.95 }] },
    to: { opacity: 1, transform: [{ scale: 1 }] },
  },
  animationDelay: 2500,
  animationDuration: 1000,
  animationTimingFunction: 'ease',
  animationFillMode: 'both',
} as const;
