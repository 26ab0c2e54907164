import swipe from '@assets/animations/swipe.json';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { fadeIn } from '@/components/ui/entrances';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { colors } from '@/theme/colors';
import type { TutorialText } from '../script';
import { Line } from './Line';
import { tutorialTexts } from './tutorialTexts';

interface Props {
  text: TutorialText;
  onSeen: () => void;
}

/**
 * Shows how the deck is used. A tap anywhere puts it away, but not the rest of the burst that opened the pack.
 * So does a swipe: whoever reads that word does it at once.
 */
export function SwipeHint({ text, onSeen }: Props) {
  const { width } = useWindowDimensions();
  const swiping = usePanGesture({ testID: 'hint', runOnJS: true, onDeactivate: onSeen });
  return (
    <GestureDetector gesture={swiping}>
      <Animated.View style={[StyleSheet.absoluteFill, fadeIn(500)]}>
        <DebouncedButton onPress={onSeen} style={styles.layer}>
          <Line of={text} style={tutorialTexts.title} />
          <VectorAnimation
            source={swipe}
            loop
            speed={0.8}
            style={{ width: width * 0.95, aspectRatio: 1.2 }}
          />
        </DebouncedButton>
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.transblack90 },
});
