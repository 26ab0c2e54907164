/*
 * Places three softly pulsing icons on an arc of the wheel. They all hang on one point, the middle
 * of the parent's width at the height `top + MIDDLE`, from which each is turned by its angle and
 * pushed outward. They ignore touches.
 */
import giftIcon from '@assets/images/icons/gift_received_icon.png';
import cardsIcon from '@assets/images/icons/library_icon.png';
import packsIcon from '@assets/images/icons/packs_icon.png';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { MIDDLE } from './WheelLights';

const RADIUS = 480;
/**
 * Angles are in degrees clockwise from straight up. They also serve as React keys, so they must
 * differ.
 */
const ICONS = [
  { icon: packsIcon, angle: -18 },
  { icon: giftIcon, angle: 0 },
  { icon: cardsIcon, angle: 18 },
];

interface Props {
  /** Distance from the top of the parent to the wheel's frame, in points. */
  top: number;
  isGold: boolean;
}

/**
 * The rotation must precede the shift, because it turns the direction of the shift. At 18 degrees,
 * an icon lands about 148 points to the right of the point and 457 above it.
 */
export function PrizeIcons({ top, isGold }: Props) {
  return (
    <View pointerEvents="none" style={[styles.middle, { top: top + MIDDLE }]}>
      {ICONS.map(({ icon, angle }, index) => (
        <View
          key={angle}
          style={[styles.index, { transform: [{ rotate: `${angle}deg` }, { translateY: -RADIUS }] }]}
        >
          <Animated.View style={{ ...glimmering, animationDelay: index * 700 }}>
            <PlatformImage
              source={icon}
              contentFit="contain"
              tintColor={isGold ? colors.fusionYellow : colors.lightSilver}
              style={styles.sign}
            />
          </Animated.View>
        </View>
      ))}
    </View>
  );
}

/**
 * The icons start 0, 700 and 1400 milliseconds late. `backwards` applies the first keyframe during
 * that delay; without it, the late ones would appear at full opacity and then drop to half.
 */
const glimmering = {
  animationName: { '0%': { opacity: 0.5 }, '40%': { opacity: 1 }, '100%': { opacity: 0.5 } },
  animationDuration: 2800,
  animationIterationCount: 'infinite',
  animationFillMode: 'backwards',
  animationTimingFunction: 'ease-in-out',
} as const;

const SIZE = 56;

/**
 * Moving each icon by half its size, 28 points, puts its center on the shared point, around which
 * it then turns.
 */
const styles = StyleSheet.create({
  middle: { position: 'absolute', left: '50%' },
  index: { position: 'absolute', top: -SIZE / 2, left: -SIZE / 2 },
  sign: { width: SIZE, height: SIZE },
});
