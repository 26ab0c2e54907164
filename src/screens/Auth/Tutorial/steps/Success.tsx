/*
 * Ends the tutorial by celebrating and listing what the user has earned, then sends them on. The
 * texts and rewards come in between 200 and 1200 ms, and the button follows at 1600. Pressing it
 * picks the destination from the user in the store at that time: the splash screen, the email
 * confirmation or the app.
 */
import celebration from '@assets/animations/celebration.json';
import trophy from '@assets/animations/trophy.json';
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { Rise } from '@/components/ui/Rise';
import { mustConfirmEmail, resetToSplash } from '@/core/roots';
import { useAppSelector } from '@/core/store';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { openConfirmEmail } from '@/routes/auth';
import { space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { enterApp } from '../../finishSignIn';
import { ContinueButton } from '../parts/ContinueButton';
import { EarnedReward } from '../parts/EarnedReward';
import { TutorialPage } from '../parts/TutorialPage';
import { tutorialTextStyles } from '../parts/tutorialTextStyles';
import type { TutorialScript } from '../script';
import { useLogStep } from '../useLogStep';

export default function Success({
  componentId,
  script: { reward, texts },
}: {
  componentId: string;
  script: TutorialScript;
}) {
  const log = useLogStep();
  const { width } = useWindowDimensions();
  // Subscribes to the store, so if the email gets confirmed while this screen is mounted, the next
  // press takes the other branch.
  const user = useAppSelector(({ auth }) => auth.user);
  // Logs the achievement when the screen mounts, whether or not the user goes on to press the
  // button.
  useEffect(() => log('Onboarding Achievement'), []);

  // The check for a missing user must come first, since the other branches need one. This can run
  // more than once, because the user may come back from the email confirmation and press the
  // button again.
  const finish = () => {
    // The session is only missing if a developer has opened this screen directly.
    if (!user) resetToSplash();
    else if (mustConfirmEmail(user)) openConfirmEmail(componentId);
    else enterApp({ user });
  };
  // The animation is a square wider than the screen: at a width of 400 it measures 700 by 700. The
  // surrounding view centers it and clips what sticks out.
  const fireworks = (
    <View style={styles.fireworks}>
      <VectorAnimation source={celebration} speed={0.75} style={{ width: width * 1.75, aspectRatio: 1 }} />
    </View>
  );
  return (
    <TutorialPage
      footer={
        <ContinueButton
          label={texts.next.text}
          translationKey={texts.next.key}
          delay={1600}
          onContinue={finish}
        />
      }
      fireworks={fireworks}
    >
      <Rise delay={200}>
        <Text role="heading" style={tutorialTextStyles.title}>
          Success!
        </Text>
      </Rise>
      <Rise delay={400}>
        <Text style={tutorialTextStyles.text}>You completed your first collection!</Text>
      </Rise>
      <Rise delay={600} style={styles.earned}>
        <Text style={tutorialTextStyles.title}>You earned:</Text>
      </Rise>
      <Rise delay={1000}>
        <EarnedReward kind={texts.achievement} name={{ text: 'Onboarding Pro' }}>
          <VectorAnimation source={trophy} speed={0.5} style={styles.trophy} />
        </EarnedReward>
      </Rise>
      <Rise delay={1200}>
        <EarnedReward kind={texts.reward} name={texts.freePacks}>
          <PlatformImage source={reward} contentFit="contain" style={styles.reward} />
        </EarnedReward>
      </Rise>
    </TutorialPage>
  );
}

/**
 * Without pointerEvents set to none, the fireworks layer, which fills its parent, could catch
 * presses meant for the content. The trophy is drawn at 145% of its container's width, so it
 * extends past the container's sides.
 */
const styles = StyleSheet.create({
  fireworks: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  earned: { marginTop: space.xl },
  trophy: { width: '145%', aspectRatio: 1 },
  reward: { width: '100%', height: '100%' },
});
