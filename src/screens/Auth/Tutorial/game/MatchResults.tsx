import particles from '@assets/animations/particles.json';
import reward from '@assets/images/onboarding/csgo-2021/pack_purple.png';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Outcome } from '@/components/match/Outcome';
import { growIn } from '@/components/ui/entrances';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { Rise } from '@/components/ui/Rise';
import { resetToSplash } from '@/core/roots';
import { useAppSelector } from '@/core/store';
import type { ShownScreenProps } from '@/navigation/types';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { openConfirmEmail } from '@/routes/auth';
import { space } from '@/theme/scale';
import { enterApp } from '../../finishSignIn';
import { Earned } from '../parts/Earned';
import { Line } from '../parts/Line';
import { TutorialPage } from '../parts/TutorialPage';
import { tutorialTexts } from '../parts/tutorialTexts';
import { WayOn } from '../parts/WayOn';

const FIRST_BLOOD = { key: 'onboardingLabel_FirstBlood', text: 'First Blood!' };
const GO_FORTH = {
  key: 'onboardingLabel_YouWonGoForth',
  text: 'Now you’ve won your first match, you are ready for Nuvra! Go forth and slay thy foes!',
};
const REWARD = { key: 'label_Reward', text: 'REWARD' };
const FREE_PACKS = { key: 'label_FreePacks', text: 'Free Packs' };

/** The end: the match is won, and the app is open. */
export default function MatchResults({
  componentId,
  emailVerified = false,
}: ShownScreenProps<'nuvra.auth.onboarding.csgo.CsgoMatchResults'>) {
  const user = useAppSelector(({ auth }) => auth.user);
  const goOn = () => {
    // Only a developer comes here without a session.
    if (!user) resetToSplash();
    else if (emailVerified) enterApp({ user });
    else openConfirmEmail(componentId);
  };
  return (
    <TutorialPage
      foot={<WayOn label="ENTER NUVRA" delay={2550} onContinue={goOn} />}
      fireworks={
        <View style={styles.particles}>
          <VectorAnimation source={particles} fit="cover" style={styles.filling} />
        </View>
      }
    >
      <View style={styles.outcome}>
        <Outcome isWon />
      </View>
      <Rise delay={1350} duration={400} style={styles.words}>
        <Line of={FIRST_BLOOD} role="heading" style={tutorialTexts.gameTitle} />
        <Line of={GO_FORTH} style={tutorialTexts.text} />
      </Rise>
      <Rise delay={1700} duration={400} style={styles.reward}>
        <Earned kind={REWARD} name={FREE_PACKS}>
          <Animated.View style={[styles.filling, growIn(500, 1700)]}>
            <PlatformImage source={reward} contentFit="contain" style={styles.filling} />
          </Animated.View>
        </Earned>
      </Rise>
    </TutorialPage>
  );
}

const styles = StyleSheet.create({
  particles: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  // What is free lies above, between and below.
  outcome: { marginTop: 'auto' },
  words: { gap: space.m, marginTop: space.l },
  reward: { marginVertical: 'auto' },
  filling: { width: '100%', height: '100%' },
});
