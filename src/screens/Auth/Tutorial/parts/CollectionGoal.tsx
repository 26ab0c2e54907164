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
import { Line } from './Line';
import { ProgressBlock } from './ProgressBlock';
import { tutorialTexts } from './tutorialTexts';
import { WayOn } from './WayOn';

/** What the tutorial is after, over its page. */
export function CollectionGoal({ script, onPress }: { script: TutorialScript; onPress: () => void }) {
  const { top, bottom } = useSafeAreaInsets();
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
        {/* Any larger, its longest word would break on a small phone. */}
        <Line
          of={script.texts.goal}
          role="heading"
          allowFontScaling={false}
          style={[tutorialTexts.title, styles.goal]}
        />
        <Line of={script.texts.moreCards} style={tutorialTexts.text} />
      </ScrollView>
      <View style={[styles.foot, { paddingBottom: bottom + space.page }]}>
        <WayOn label="OPEN ANOTHER PACK" translationKey="button_OpenAnotherPack" onContinue={onPress} />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: colors.transblack90 },
  content: { gap: space.l, paddingHorizontal: space.page, paddingBottom: space.l },
  foot: { paddingTop: space.s, paddingHorizontal: space.page },
  // Its drawing fills the middle of its square.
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
