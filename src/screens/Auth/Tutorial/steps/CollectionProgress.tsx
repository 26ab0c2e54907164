/*
 * Shows how complete the collection is before the market step, then leads on to that step. The
 * parts come in one after another: the bar at 300 ms, the two texts at 450 and 600, and the button
 * at 750, so there is something to read before the way forward appears.
 */
import { useEffect } from 'react';
import { Rise } from '@/components/ui/Rise';
import { sendEvent } from '@/core/analytics/sendEvent';
import { openTutorialStep } from '@/routes/auth';
import { Text } from '@/theme/Text';
import { ContinueButton } from '../parts/ContinueButton';
import { ProgressBar } from '../parts/ProgressBar';
import { ScriptText } from '../parts/ScriptText';
import { TutorialPage } from '../parts/TutorialPage';
import { tutorialTextStyles } from '../parts/tutorialTextStyles';
import type { TutorialScript } from '../script';

export default function CollectionProgress({
  componentId,
  script: { flow, progress, texts },
}: {
  componentId: string;
  script: TutorialScript;
}) {
  // The empty dependency list sends this when the screen mounts, not on later renders. It calls
  // sendEvent directly, so the name spells out the "Onboarding" prefix that useLogStep would add.
  useEffect(() => sendEvent('Onboarding Pre Market', ''), []);
  return (
    <TutorialPage
      footer={
        <ContinueButton
          label="VIEW MARKET"
          translationKey="button_ViewMarket"
          delay={750}
          onContinue={() => openTutorialStep(componentId, flow, 'Marketplace')}
        />
      }
    >
      <Rise>
        <Text role="heading" style={tutorialTextStyles.title}>
          {'Onboarding\nCollection'}
        </Text>
      </Rise>
      <Rise delay={300}>
        <ProgressBar progress={progress.beforeMarket} unit="% COMPLETE" />
      </Rise>
      <Rise delay={450}>
        <ScriptText text={texts.almostThere} style={tutorialTextStyles.text} />
      </Rise>
      <Rise delay={600}>
        <ScriptText text={texts.checkTheMarket} style={tutorialTextStyles.text} />
      </Rise>
    </TutorialPage>
  );
}
