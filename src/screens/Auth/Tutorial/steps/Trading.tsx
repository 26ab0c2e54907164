/*
 * Introduces trading by showing the user's spare card, gently pulsing, between texts that explain
 * the offer. The script supplies the card and the texts. One event is logged when the step appears
 * and another when the user continues to TradingAccept, so the two can be compared.
 */
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated from 'react-native-reanimated';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { openTutorialStep } from '@/routes/auth';
import { ContinueButton } from '../parts/ContinueButton';
import { FlexibleImageArea } from '../parts/FlexibleImageArea';
import { ScriptText } from '../parts/ScriptText';
import { TutorialPage } from '../parts/TutorialPage';
import { tutorialTextStyles } from '../parts/tutorialTextStyles';
import type { TutorialScript } from '../script';
import { useLogStep } from '../useLogStep';

export default function Trading({
  componentId,
  script: { flow, spareCard, texts },
}: {
  componentId: string;
  script: TutorialScript;
}) {
  const log = useLogStep();
  const { width } = useWindowDimensions();
  // The card area takes 70% of the window width, and its height follows from a width-to-height
  // ratio of 0.6. A window 390 wide gives a card of 273 by 455.
  const cardWidth = width * 0.7;
  useEffect(() => log('Pre Trade'), []);

  const viewTrade = () => {
    log('View Trade');
    openTutorialStep(componentId, flow, 'TradingAccept');
  };
  return (
    <TutorialPage
      footer={
        <ContinueButton
          label={texts.viewTrade.text}
          translationKey={texts.viewTrade.key}
          onContinue={viewTrade}
        />
      }
    >
      <ScriptText text={texts.spareCard} role="heading" style={tutorialTextStyles.title} />
      <ScriptText text={texts.tradeSpares} style={tutorialTextStyles.text} />
      <FlexibleImageArea width={cardWidth} height={cardWidth / 0.6}>
        <Animated.View style={[styles.card, pulseAnimation]}>
          <PlatformImage source={spareCard} contentFit="contain" style={styles.image} />
        </Animated.View>
      </FlexibleImageArea>
      <ScriptText text={texts.wantsToTrade} style={tutorialTextStyles.text} />
    </TutorialPage>
  );
}

/**
 * Each pass takes 2.5 seconds, and alternating directions make a full swell and return last 5
 * without a jump. At its peak a card 273 wide looks about 284 wide, while its layout size stays
 * the same. The const assertion keeps literal types such as 'alternate', which would otherwise
 * widen to string.
 */
const pulseAnimation = {
  animationName: { from: { transform: [{ scale: 1 }] }, to: { transform: [{ scale: 1.04 }] } },
  animationDuration: 2500,
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
} as const;

const styles = StyleSheet.create({ card: { flex: 1 }, image: { width: '100%', height: '100%' } });
