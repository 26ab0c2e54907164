/*
 * Covers its parent with a dark layer that shows a text and a looping swipe animation, and reports
 * through `onClose` that the user is done with it. It doesn't hide itself: the parent has to stop
 * rendering it.
 */
import swipe from '@assets/animations/swipe.json';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { fadeIn } from '@/components/ui/entrances';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { colors } from '@/theme/colors';
import type { TutorialText } from '../script';
import { ScriptText } from './ScriptText';
import { tutorialTextStyles } from './tutorialTextStyles';

interface Props {
  text: TutorialText;
  onClose: () => void;
}

/**
 * A tap anywhere closes the hint, unless the user has kept tapping since opening the pack. A swipe closes it too: users
 * try out right away what the hint says.
 */
export function SwipeHint({ text, onClose }: Props) {
  const { width } = useWindowDimensions();
  // Becomes active only after the finger has moved far enough to count as a pan, so a plain tap is
  // left to the button. `runOnJS` calls `onClose` on the JavaScript thread, where a callback that
  // sets React state has to run.
  const swiping = usePanGesture({ testID: 'hint', runOnJS: true, onDeactivate: onClose });
  return (
    <GestureDetector gesture={swiping}>
      <Animated.View style={[StyleSheet.absoluteFill, fadeIn(500)]}>
        <DebouncedButton onPress={onClose} style={styles.layer}>
          <ScriptText text={text} style={tutorialTextStyles.title} />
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
