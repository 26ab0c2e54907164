import { useEffect } from 'react';
import { Rise } from '@/components/ui/Rise';
import { sendEvent } from '@/core/analytics/sendEvent';
import { openTutorialStep } from '@/routes/auth';
import { Text } from '@/theme/Text';
import { Line } from '../parts/Line';
import { ProgressBar } from '../parts/ProgressBar';
import { TutorialPage } from '../parts/TutorialPage';
import { tutorialTexts } from '../parts/tutorialTexts';
import { WayOn } from '../parts/WayOn';
import type { TutorialScript } from '../script';

/** One card is still missing. */
export default function CollectionProgress({
  componentId,
  script: { flow, progress, texts },
}: {
  componentId: string;
  script: TutorialScript;
}) {
  useEffect(() => sendEvent('Onboarding Pre Market', ''), []);
  return (
    <TutorialPage
      foot={
        <WayOn
          label="VIEW MARKET"
          translationKey="button_ViewMarket"
          delay={750}
          onContinue={() => openTutorialStep(componentId, flow, 'Marketplace')}
        />
      }
    >
      <Rise>
        <Text role="heading" style={tutorialTexts.title}>
          {'Onboarding\nCollection'}
        </Text>
      </Rise>
      <Rise delay={300}>
        <ProgressBar progress={progress.beforeMarket} unit="% COMPLETE" />
      </Rise>
      <Rise delay={450}>
        <Line of={texts.almostThere} style={tutorialTexts.text} />
      </Rise>
      <Rise delay={600}>
        <Line of={texts.checkTheMarket} style={tutorialTexts.text} />
      </Rise>
    </TutorialPage>
  );
}
