/*
 * Greets the user and offers the first pack. Mounting requests the settings, and a loader stands
 * in for the page until they have loaded or five seconds have passed. Pressing the pack opens the
 * overlay with firstPack, whose finish handler moves this screen on to AnotherPack.
 */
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
import { ScriptText } from '../parts/ScriptText';
import { TutorialPack } from '../parts/TutorialPack';
import { TutorialPage } from '../parts/TutorialPage';
import { tutorialTextStyles } from '../parts/tutorialTextStyles';
import type { TutorialScript } from '../script';
import { useLogStep } from '../useLogStep';

/** How long to wait for the settings, in milliseconds. The tutorial works without them. */
const SETTINGS_TIMEOUT = 5000;

/** Returns a font size at which the username fits on one line: without spaces, it can't wrap. */
function useNameFontSize(name = '') {
  const { width } = useWindowDimensions();
  const scale = useFontScale();
  const { fontSize } = tutorialTextStyles.title;
  // Divides the width between the page margins by the estimated width of the name at size 1. With
  // 350 free, a font scale of 1 and 20 letters, 350 / (0.74 × 20) gives about 23.6; short names
  // keep the title's own size. A missing or empty name counts as one letter.
  return Math.min(fontSize, (width - 2 * space.page) / (0.74 * scale * Math.max(1, name.length)));
}

export default function OpenPack({
  componentId,
  username,
  script,
}: TutorialUser & { componentId: string; script: TutorialScript }) {
  const dispatch = useAppDispatch();
  const log = useLogStep();
  const fontSize = useNameFontSize(username);
  const isLoading = useAppSelector(({ screens }) => screens.auth.Welcome.loading > 0);
  const [hasRequested, setHasRequested] = useState(false);
  const [hasTimedOut, setHasTimedOut] = useState(false);
  // Until the effect below has run, loading can still be 0, so hasRequested keeps the page from
  // flashing up before the loader. hasTimedOut stays true once set, so a late response can't bring
  // the loader back.
  const isWaiting = !hasTimedOut && (isLoading || !hasRequested);
  useTimeout(isWaiting, () => setHasTimedOut(true), SETTINGS_TIMEOUT);

  useEffect(() => {
    dispatch(fetchSettings());
    setHasRequested(true);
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
  // A text without a key is used untranslated. "Welcome" becomes "Welcome, robin" with a username
  // and "Welcome!" without one.
  const welcome = key ? t(key, text) : text;
  return (
    <TutorialPage>
      <Text role="heading" style={[tutorialTextStyles.title, { fontSize }]}>
        {username ? `${welcome}, ${username}` : `${welcome}!`}
      </Text>
      <ScriptText text={texts.getStarted} style={tutorialTextStyles.text} />
      <ScriptText text={texts.tapThePack} style={tutorialTextStyles.text} />
      <TutorialPack image={pack} hasArrow onPress={open} />
    </TutorialPage>
  );
}
