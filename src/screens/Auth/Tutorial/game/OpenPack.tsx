import { useEffect } from 'react';
import { Pressable, StyleSheet, useWindowDimensions } from 'react-native';
import Animated from 'react-native-reanimated';
import { growIn } from '@/components/ui/entrances';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useProceedOnce } from '@/components/ui/useProceedOnce';
import { useAppDispatch } from '@/core/store';
import type { ShownScreenProps } from '@/navigation/types';
import { openGameStep, openTutorialPack } from '@/routes/auth';
import { fetchSettings } from '../../Welcome/slice';
import { Line } from '../parts/Line';
import { RestOfPage } from '../parts/RestOfPage';
import { TapHand } from '../parts/TapHand';
import { TutorialPage } from '../parts/TutorialPage';
import { tutorialTexts } from '../parts/tutorialTexts';
import { WayOn } from '../parts/WayOn';
import { useGameLook } from './looks';

const WELCOME = { text: 'Welcome to Nuvra' };
const WHAT_IT_IS = {
  text: 'In the app you can collect cards, build your ultimate team and battle other players, and compete on leaderboards.',
};
const WHAT_COMES = { text: 'We’re going to walk you through setting up your first team.' };
const FIRST_CARDS = { text: 'But first, we need some cards' };
const FIRST_PACK = { text: 'Cards are found in packs. Here’s your first one!\nLet’s open it.' };

/** The first step: a free pack. */
export default function OpenPack({
  componentId,
  username,
  emailVerified = false,
}: ShownScreenProps<'nuvra.auth.onboarding.csgo.CsgoOpenPack'>) {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  const { pack, cards } = useGameLook();
  const { proceed } = useProceedOnce();
  useEffect(() => void dispatch(fetchSettings()), [dispatch]);

  const open = () =>
    proceed(() =>
      openTutorialPack('game', {
        cards,
        onFinishHandler: () => openGameStep(componentId, 'Summary', { username, emailVerified }),
      }),
    );
  return (
    <TutorialPage foot={<WayOn label="OPEN PACK" onContinue={open} />}>
      <Line of={WELCOME} role="heading" style={tutorialTexts.gameTitle} />
      <Line of={WHAT_IT_IS} style={tutorialTexts.text} />
      <Line of={WHAT_COMES} style={tutorialTexts.text} />
      <RestOfPage width={width * 0.6} height={width}>
        <Animated.View style={[styles.pack, growIn(500)]}>
          {/* Many tap the pack itself. Screen readers have the button. */}
          <Pressable accessible={false} tabIndex={-1} onPress={open} style={styles.pack}>
            <PlatformImage source={pack} contentFit="contain" style={styles.picture} />
            <TapHand size="44%" style={styles.hand} />
          </Pressable>
        </Animated.View>
      </RestOfPage>
      <Line of={FIRST_CARDS} role="heading" style={tutorialTexts.subtitle} />
      <Line of={FIRST_PACK} style={tutorialTexts.text} />
    </TutorialPage>
  );
}

const styles = StyleSheet.create({
  pack: { flex: 1 },
  picture: { width: '100%', height: '100%' },
  hand: { right: '-8%', bottom: '-3%' },
});
