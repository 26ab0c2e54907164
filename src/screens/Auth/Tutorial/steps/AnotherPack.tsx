import { useState } from 'react';
import { openTutorialPack, openTutorialStep } from '@/routes/auth';
import { CollectionGoal } from '../parts/CollectionGoal';
import { Line } from '../parts/Line';
import { ProgressBlock } from '../parts/ProgressBlock';
import { TutorialPack } from '../parts/TutorialPack';
import { TutorialPage } from '../parts/TutorialPage';
import { tutorialTexts } from '../parts/tutorialTexts';
import type { TutorialScript } from '../script';
import { useLogStep } from '../useLogStep';

/** Names the goal, then offers the second pack. */
export default function AnotherPack({
  componentId,
  script,
}: {
  componentId: string;
  script: TutorialScript;
}) {
  const log = useLogStep();
  const [hasGoal, setHasGoal] = useState(true);
  const { flow, pack, secondPack, texts } = script;
  const open = () => {
    log('Pack Open 2');
    openTutorialPack(flow, {
      cards: secondPack,
      onFinishHandler: () => {
        log('Post Pack Open 2');
        openTutorialStep(componentId, flow, 'Trading');
      },
    });
  };
  return (
    <TutorialPage
      isFromTop
      layer={hasGoal && <CollectionGoal script={script} onPress={() => setHasGoal(false)} />}
    >
      <ProgressBlock script={script} />
      <Line of={texts.openAnother} style={tutorialTexts.text} />
      <TutorialPack picture={pack} onPress={open} />
    </TutorialPage>
  );
}
