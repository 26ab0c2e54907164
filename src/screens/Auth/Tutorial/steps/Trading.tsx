import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated from 'react-native-reanimated';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { openTutorialStep } from '@/routes/auth';
import { Line } from '../parts/Line';
import { RestOfPage } from '../parts/RestOfPage';
import { TutorialPage } from '../parts/TutorialPage';
import { tutorialTexts } from '../parts/tutorialTexts';
import { WayOn } from '../parts/WayOn';
import type { TutorialScript } from '../script';
import { useLogStep } from '../useLogStep';

/** Shows the spare card, which somebody else wants. */
export default function Trading({
  componentId,
  script: { flow, spareCard, texts },
}: {
  componentId: string;
  script: TutorialScript;
}) {
  const log = useLogStep();
  const { width } = useWindowDimensions();
  const across = width * 0.7;
  useEffect(() => log('Pre Trade'), []);

  const viewTrade = () => {
    log('View Trade');
    openTutorialStep(componentId, flow, 'TradingAccept');
  };
  return (
    <TutorialPage
      foot={
        <WayOn label={texts.viewTrade.text} translationKey={texts.viewTrade.key} onContinue={viewTrade} />
      }
    >
      <Line of={texts.spareCard} role="heading" style={tutorialTexts.title} />
      <Line of={texts.tradeSpares} style={tutorialTexts.text} />
      <RestOfPage width={across} height={across / 0.6}>
        <Animated.View style={[styles.card, breathing]}>
          <PlatformImage source={spareCard} contentFit="contain" style={styles.picture} />
        </Animated.View>
      </RestOfPage>
      <Line of={texts.wantsToTrade} style={tutorialTexts.text} />
    </TutorialPage>
  );
}

const breathing = {
  animationName: { from: { transform: [{ scale: 1 }] }, to: { transform: [{ scale: 1.04 }] } },
  animationDuration: 2500,
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
} as const;

const styles = StyleSheet.create({ card: { flex: 1 }, picture: { width: '100%', height: '100%' } });
