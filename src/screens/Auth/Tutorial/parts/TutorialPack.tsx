/*
 * Shows a pack that grows in and is opened by tapping it, with a hand near its lower right corner
 * and, on request, a looping arrow above. The window's width sets the largest size;
 * FlexibleImageArea then shrinks the pack if the page leaves less height. Picture, button and hand
 * follow that area, so they shrink together.
 */
import arrow from '@assets/animations/arrow.json';
import { type ImageRequireSource, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { growIn } from '@/components/ui/entrances';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { space } from '@/theme/scale';
import { t } from '@/translations/t';
import { FlexibleImageArea } from './FlexibleImageArea';
import { TapHand } from './TapHand';

interface Props {
  image: ImageRequireSource;
  hasArrow?: boolean;
  onPress: () => void;
}

/**
 * Height divided by width: in a window 400 points wide the pack is at most 280 wide and 280 *
 * 1.637 = 458 high.
 */
const RATIO = 1.637;

export function TutorialPack({ image, hasArrow = false, onPress }: Props) {
  const { width } = useWindowDimensions();
  const packWidth = width * 0.7;
  return (
    <>
      {hasArrow && (
        <View style={styles.arrowPlace}>
          <VectorAnimation source={arrow} loop speed={0.75} style={styles.arrow} />
        </View>
      )}
      <FlexibleImageArea width={packWidth} height={packWidth * RATIO}>
        <Animated.View style={[styles.pack, growIn(500)]}>
          <DebouncedButton
            shortCooldown
            accessibilityLabel={t('button_openPack', 'OPEN PACK')}
            onPress={onPress}
            style={styles.pack}
          >
            <PlatformImage source={image} contentFit="contain" style={styles.image} />
            <TapHand size="44%" style={styles.hand} />
          </DebouncedButton>
        </Animated.View>
      </FlexibleImageArea>
    </>
  );
}

/**
 * The hand's offsets are percentages, like its size, so it keeps its place on a shrunken pack. The
 * 90-point arrow sticks out of its 44-point place by 23 points above and below.
 */
const styles = StyleSheet.create({
  pack: { flex: 1 },
  image: { width: '100%', height: '100%' },
  hand: { right: '-8%', bottom: '-3%' },
  // The arrow only fills the middle of its animation, so the rest may overflow this area.
  arrowPlace: { height: 44, alignItems: 'center', justifyContent: 'center', marginTop: -space.s },
  arrow: { width: 90, height: 90, pointerEvents: 'none' },
});
