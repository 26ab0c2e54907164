/*
 * Shows the tutorial's second pack, at first covered by the collection goal, which a press removes
 * for good. Pressing the pack logs the opening and hands secondPack to the pack overlay together
 * with a handler. That handler runs after the last card has been swiped away and leads on to the
 * trading step.
 */
import { useState } from 'react';
import { openTutorialPack, openTutorialStep } from '@/routes/auth';
import { CollectionGoal } from '../parts/CollectionGoal';
import { ProgressBlock } from '../parts/ProgressBlock';
import { ScriptText } from '../parts/ScriptText';
import { TutorialPack } from '../parts/TutorialPack';
import { TutorialPage } from '../parts/TutorialPage';
import { tutorialTextStyles } from '../parts/tutorialTextStyles';
import type { TutorialScript } from '../script';
import { useLogStep } from '../useLogStep';

export default function AnotherPack({
  componentId,
  script,
}: {
  componentId: string;
  script: TutorialScript;
}) {
  const log = useLogStep();
  const [isGoalOpen, setIsGoalOpen] = useState(true);
  const { flow, pack, secondPack, texts } = script;
  const open = () => {
    log('Pack Open 2');
    openTutorialPack(flow, {
      cards: secondPack,
      // PackContent calls this from the overlay, so the captured componentId is what tells
      // openTutorialStep to move on from this page.
      onFinishHandler: () => {
        log('Post Pack Open 2');
        openTutorialStep(componentId, flow, 'Trading');
      },
    });
  };
  return (
    <TutorialPage
      isFromTop
      layer={isGoalOpen && <CollectionGoal script={script} onPress={() => setIsGoalOpen(false)} />}
    >
      <ProgressBlock script={script} />
      <ScriptText text={texts.openAnother} style={tutorialTextStyles.text} />
      <TutorialPack image={pack} onPress={open} />
    </TutorialPage>
  );
}
