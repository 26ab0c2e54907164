/*
 * Covers the screen with a dark layer that shows the progress so far, an arrow, the goal and a
 * button for another pack. The texts scroll while the button stays in a footer below them, so it
 * remains in reach on small screens. The script supplies the progress, goal and explanation, and
 * the parent decides through `onPress` what comes next.
 */
import arrow from '@assets/animations/arrow.json';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fadeIn } from '@/components/ui/entrances';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import type { TutorialScript } from '../script';
import { ContinueButton } from './ContinueButton';
import { ProgressBlock } from './ProgressBlock';
import { ScriptText } from './ScriptText';
import { tutorialTextStyles } from './tutorialTextStyles';

export function CollectionGoal({ script, onPress }: { script: TutorialScript; onPress: () => void }) {
  // The top inset pads the scrolled content, and the bottom inset pads the footer, so neither
  // starts out under the system's bars.
  const { top, bottom } = useSafeAreaInsets();
  // Without `alwaysBounceVertical={false}`, iOS would let the content bounce even when it fits.
  // The button gets no delay, so it can be pressed from the first render, while the layer is still
  // fading in.
  return (
    <Animated.View style={[styles.layer, fadeIn(500)]}>
      <ScrollView
        alwaysBounceVertical={false}
        contentContainerStyle={[styles.content, { paddingTop: top + space.page }]}
      >
        <ProgressBlock script={script} />
        <VectorAnimation source={arrow} loop speed={0.75} style={styles.arrow} />
        <TranslatedText translationKey="onboardingLabel_YourGoal" style={styles.label}>
          YOUR GOAL
        </TranslatedText>
        {/* In a larger font, the longest word wouldn't fit on small phones. */}
        <ScriptText
          text={script.texts.goal}
          role="heading"
          allowFontScaling={false}
          style={[tutorialTextStyles.title, styles.goal]}
        />
        <ScriptText text={script.texts.moreCards} style={tutorialTextStyles.text} />
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: bottom + space.page }]}>
        <ContinueButton
          label="OPEN ANOTHER PACK"
          translationKey="button_OpenAnotherPack"
          onContinue={onPress}
        />
      </View>
    </Animated.View>
  );
}

/**
 * The arrow's negative margins are as large as the gap of the content, so they cancel it: its
 * 120-point box touches the blocks above and below. Change `gap` and `marginVertical` together.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: colors.transblack90 },
  content: { gap: space.l, paddingHorizontal: space.page, paddingBottom: space.l },
  footer: { paddingTop: space.s, paddingHorizontal: space.page },
  // The arrow only fills the middle of its animation. Negative margins remove the empty space.
  arrow: {
    alignSelf: 'center',
    width: 120,
    height: 120,
    marginVertical: -space.l,
    transform: [{ rotate: '180deg' }],
  },
  label: { ...texts.heading, textAlign: 'center' },
  goal: { color: colors.darkGreen },
});
