import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { Loader } from '@/components/ui/Loader';
import { useTimeout } from '@/components/ui/useTimeout';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { openTutorialPack, openTutorialStep, type TutorialUser } from '@/routes/auth';
import { space } from '@/theme/scale';
import { Text, useFontScale } from '@/theme/Text';
import { t } from '@/translations/t';
import { fetchSettings } from '../../Welcome/slice';
import { Line } from '../parts/Line';
import { TutorialPack } from '../parts/TutorialPack';
import { TutorialPage } from '../parts/TutorialPage';
import { tutorialTexts } from '../parts/tutorialTexts';
import type { TutorialScript } from '../script';
import { useLogStep } from '../useLogStep';

/** Nobody waits longer for the settings, which the tutorial itself can do without. */
const PATIENCE = 5000;

/** The largest letters that keep a name on one line; it has no place to break. */
function useNameSize(name = '') {
  const { width } = useWindowDimensions();
  const scale = useFontScale();
  const { fontSize } = tutorialTexts.title;
  return Math.min(fontSize, (width - 2 * space.page) / (0.74 * scale * Math.max(1, name.length)));
}

/** The first step: a free pack. */
export default function OpenPack({
  componentId,
  username,
  script,
}: TutorialUser & { componentId: string; script: TutorialScript }) {
  const dispatch = useAppDispatch();
  const log = useLogStep();
  const fontSize = useNameSize(username);
  const isLoading = useAppSelector(({ screens }) => screens.auth.Welcome.loading > 0);
  const [hasAsked, setHasAsked] = useState(false);
  const [isLate, setIsLate] = useState(false);
  const isWaiting = !isLate && (isLoading || !hasAsked);
  useTimeout(isWaiting, () => setIsLate(true), PATIENCE);

  useEffect(() => {
    dispatch(fetchSettings());
    setHasAsked(true);
  }, [dispatch]);

  const { flow, pack, firstPack, texts } = script;
  const open = () => {
    log('Pack Open 1');
    openTutorialPack(flow, {
      cards: firstPack,
      onFinishHandler: () => {
        log('Post Pack Open 1');
        openTutorialStep(componentId, flow, 'AnotherPack');
      },
    });
  };

  if (isWaiting) return <Loader />;
  const { key, text } = texts.welcome;
  const welcome = key ? t(key, text) : text;
  return (
    <TutorialPage>
      <Text role="heading" style={[tutorialTexts.title, { fontSize }]}>
        {username ? `${welcome}, ${username}` : `${welcome}!`}
      </Text>
      <Line of={texts.getStarted} style={tutorialTexts.text} />
      <Line of={texts.tapThePack} style={tutorialTexts.text} />
      <TutorialPack picture={pack} hasArrow onPress={open} />
    </TutorialPage>
  );
}
