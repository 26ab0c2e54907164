import arrow from '@assets/animations/arrow.json';
import { type ImageRequireSource, StyleSheet, useWindowDimensions } from 'react-native';
import Animated from 'react-native-reanimated';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { growIn } from '@/components/ui/entrances';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { t } from '@/translations/t';
import { TapHand } from './TapHand';

interface Props {
  picture: ImageRequireSource;
  hasArrow?: boolean;
  onPress: () => void;
}

const RATIO = 1.637;

/** A pack that wants to be opened. */
export function TutorialPack({ picture, hasArrow = false, onPress }: Props) {
  const { width, height } = useWindowDimensions();
  // On low screens the words above it need their room.
  const across = Math.min(width * 0.7, (height * 0.5) / RATIO);
  return (
    <Animated.View style={[styles.place, growIn(500)]}>
      <DebouncedButton
        accessibilityLabel={t('button_openPack', 'OPEN PACK')}
        onPress={onPress}
        style={{ width: across, height: across * RATIO }}
      >
        <PlatformImage source={picture} contentFit="contain" style={styles.picture} />
        <TapHand size={120} style={styles.hand} />
      </DebouncedButton>
      {hasArrow && <VectorAnimation source={arrow} loop speed={0.75} style={styles.arrow} />}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', marginTop: 60 },
  picture: { width: '100%', height: '100%' },
  hand: { right: -20, bottom: -10 },
  arrow: { position: 'absolute', top: -62, width: 90, height: 90, pointerEvents: 'none' },
});
