/*
 * Welcomes the user and offers the first pack, which opens by the button or by a tap on the pack
 * itself. Both run `open`, which starts the pack flow with the cards from `useGameAssets` and
 * leaves it a handler for afterwards. That handler leads to `Summary`, so this screen decides what
 * follows the pack.
 */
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
import { ContinueButton } from '../parts/ContinueButton';
import { FlexibleImageArea } from '../parts/FlexibleImageArea';
import { ScriptText } from '../parts/ScriptText';
import { TapHand } from '../parts/TapHand';
import { TutorialPage } from '../parts/TutorialPage';
import { tutorialTextStyles } from '../parts/tutorialTextStyles';
import { useGameAssets } from './gameAssets';

const WELCOME = { text: 'Welcome to Nuvra' };
const WHAT_IT_IS = {
  text: 'In the app you can collect cards, build your ultimate team and battle other players, and compete on leaderboards.',
};
const WHAT_COMES = { text: 'We’re going to walk you through setting up your first team.' };
const FIRST_CARDS = { text: 'But first, we need some cards' };
const FIRST_PACK = { text: 'Cards are found in packs. Here’s your first one!\nLet’s open it.' };

export default function OpenPack({
  componentId,
  username,
  emailVerified = false,
}: ShownScreenProps<'nuvra.auth.onboarding.csgo.CsgoOpenPack'>) {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  const { pack, cards } = useGameAssets();
  // The button and the pack share this one `proceed`. With one for each, a press on both could
  // open the pack flow twice.
  const { proceed } = useProceedOnce();
  // `void` drops what `dispatch` returns, because an effect may only return a cleanup function or
  // nothing.
  useEffect(() => void dispatch(fetchSettings()), [dispatch]);

  const open = () =>
    proceed(() =>
      openTutorialPack('game', {
        cards,
        // Keeps this screen's `componentId`, `username` and `emailVerified`, so the pack flow
        // isn't given them and doesn't have to hand them back.
        onFinishHandler: () => openGameStep(componentId, 'Summary', { username, emailVerified }),
      }),
    );
  // The pack's area follows the window: 400 points wide gives an area of 240 by 400.
  return (
    <TutorialPage footer={<ContinueButton label="OPEN PACK" onContinue={open} />}>
      <ScriptText text={WELCOME} role="heading" style={tutorialTextStyles.gameTitle} />
      <ScriptText text={WHAT_IT_IS} style={tutorialTextStyles.text} />
      <ScriptText text={WHAT_COMES} style={tutorialTextStyles.text} />
      <FlexibleImageArea width={width * 0.6} height={width}>
        <Animated.View style={[styles.pack, growIn(500)]}>
          {/* Users may tap the pack instead of the button. Hide it from screen readers, which have the button. */}
          <Pressable accessible={false} tabIndex={-1} onPress={open} style={styles.pack}>
            <PlatformImage source={pack} contentFit="contain" style={styles.image} />
            <TapHand size="44%" style={styles.hand} />
          </Pressable>
        </Animated.View>
      </FlexibleImageArea>
      <ScriptText text={FIRST_CARDS} role="heading" style={tutorialTextStyles.subtitle} />
      <ScriptText text={FIRST_PACK} style={tutorialTextStyles.text} />
    </TutorialPage>
  );
}

/**
 * The negative offsets push the hand slightly beyond the pack's lower right corner. They are
 * percentages, so they grow with the pack.
 */
const styles = StyleSheet.create({
  pack: { flex: 1 },
  image: { width: '100%', height: '100%' },
  hand: { right: '-8%', bottom: '-3%' },
});
