/*
 * Ends the tutorial's match with a win, a reward and the way into the app. The result is fixed:
 * nothing from the replay reaches this screen. The parts appear one after another through their
 * delays, and the button leads on according to the stored user and `emailVerified`.
 */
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
import { ContinueButton } from '../parts/ContinueButton';
import { EarnedReward } from '../parts/EarnedReward';
import { ScriptText } from '../parts/ScriptText';
import { TutorialPage } from '../parts/TutorialPage';
import { tutorialTextStyles } from '../parts/tutorialTextStyles';

const FIRST_BLOOD = { key: 'onboardingLabel_FirstBlood', text: 'First Blood!' };
const GO_FORTH = {
  key: 'onboardingLabel_YouWonGoForth',
  text: 'Now you’ve won your first match, you are ready for Nuvra! Go forth and slay thy foes!',
};
const REWARD = { key: 'label_Reward', text: 'REWARD' };
const FREE_PACKS = { key: 'label_FreePacks', text: 'Free Packs' };

/**
 * Without `emailVerified`, the address counts as unconfirmed, so the user is sent to confirm it
 * and doesn't enter the app directly.
 */
export default function MatchResults({
  componentId,
  emailVerified = false,
}: ShownScreenProps<'nuvra.auth.onboarding.csgo.CsgoMatchResults'>) {
  const user = useAppSelector(({ auth }) => auth.user);
  // The user is checked first because `enterApp` needs one. A verified address without a user
  // therefore still goes back to the splash screen.
  const finish = () => {
    // The session is only missing if a developer has opened this screen directly.
    if (!user) resetToSplash();
    else if (emailVerified) enterApp({ user });
    else openConfirmEmail(componentId);
  };
  // The texts rise at 1350 and the reward at 1700, which takes until 1700 + 400 = 2100. The
  // button's 2550 comes after that, so keep it the latest when changing a delay. The 1700 in
  // `growIn` repeats the delay of the `Rise` around it, so change both together.
  return (
    <TutorialPage
      footer={<ContinueButton label="ENTER NUVRA" delay={2550} onContinue={finish} />}
      fireworks={
        <View style={styles.particles}>
          <VectorAnimation source={particles} fit="cover" style={styles.filling} />
        </View>
      }
    >
      <View style={styles.outcome}>
        <Outcome isWon />
      </View>
      <Rise delay={1350} duration={400} style={styles.texts}>
        <ScriptText text={FIRST_BLOOD} role="heading" style={tutorialTextStyles.gameTitle} />
        <ScriptText text={GO_FORTH} style={tutorialTextStyles.text} />
      </Rise>
      <Rise delay={1700} duration={400} style={styles.reward}>
        <EarnedReward kind={REWARD} name={FREE_PACKS}>
          <Animated.View style={[styles.filling, growIn(500, 1700)]}>
            <PlatformImage source={reward} contentFit="contain" style={styles.filling} />
          </Animated.View>
        </EarnedReward>
      </Rise>
    </TutorialPage>
  );
}

/**
 * The particles fill their whole layer, and `pointerEvents: 'none'` lets touches through to what
 * lies beneath. The `auto` margins share out the spare height above the outcome and around the
 * reward.
 */
const styles = StyleSheet.create({
  particles: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  outcome: { marginTop: 'auto' },
  texts: { gap: space.m, marginTop: space.l },
  reward: { marginVertical: 'auto' },
  filling: { width: '100%', height: '100%' },
});
