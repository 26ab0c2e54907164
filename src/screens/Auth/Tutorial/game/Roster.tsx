import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Rise } from '@/components/ui/Rise';
import type { ShownScreenProps } from '@/navigation/types';
import { openGameStep } from '@/routes/auth';
import { space } from '@/theme/scale';
import { Line } from '../parts/Line';
import { TutorialPage } from '../parts/TutorialPage';
import { tutorialTexts } from '../parts/tutorialTexts';
import { WayOn } from '../parts/WayOn';
import { useGameLook } from './looks';
import { EmphasizedText } from './parts/EmphasizedText';
import { RoleSlot } from './parts/RoleSlot';

const CREATION = { key: 'onboardingLabel_RosterCreation', text: 'Roster Creation' };
const NEEDED = {
  key: 'onboardingLabel_FirstCreateRoster',
  text: 'To play Nuvra Zarn you need to first create a roster.',
};
const ROLES = {
  key: 'onboardingLabel_RosterInstructions',
  text: 'A roster composes of 4 positions marked above with the additions of the FLEX role. Any player of the other 4 roles can fit here, each offering different benefits.',
};
const POPULATE = {
  key: 'onboardingLabel_RosterContinue',
  text: 'Hit CONTINUE to populate your roster.',
};
const BOOM = { key: 'onboardingLabel_Boom', text: 'Boom!' };
const FULL = { key: 'onboardingLabel_FullRoster', text: 'There we go, a full roster' };
const PLAY = { key: 'onboardingLabel_LetsGoPlay', text: 'Let’s go play a match!' };

/** Five roles, and then the cards that fill them. */
export default function Roster({
  componentId,
  username,
  emailVerified = false,
}: ShownScreenProps<'nuvra.auth.onboarding.csgo.CsgoRoster'>) {
  const { userRoster } = useGameLook();
  const [isFilled, setIsFilled] = useState(false);
  const goOn = () => {
    if (isFilled) openGameStep(componentId, 'BattleMatchup', { username, emailVerified });
    else setIsFilled(true);
  };
  /** Both states come in as a whole. */
  const state = isFilled ? 'filled' : 'empty';
  return (
    <TutorialPage foot={<WayOn key={state} label="CONTINUE" delay={1700} onContinue={goOn} />}>
      <View style={styles.slots}>
        {userRoster.map((place, index) => (
          <RoleSlot key={place.role} place={place} isFilled={isFilled} delay={50 * index + 400} />
        ))}
      </View>
      <Rise key={state} delay={1200} style={styles.words}>
        {isFilled ? (
          <>
            <Line of={BOOM} role="heading" style={tutorialTexts.gameTitle} />
            <Line of={FULL} style={tutorialTexts.subtitle} />
            <Line of={PLAY} style={tutorialTexts.text} />
          </>
        ) : (
          <>
            <Line of={CREATION} role="heading" style={tutorialTexts.subtitle} />
            <Line of={NEEDED} style={tutorialTexts.text} />
            <EmphasizedText of={ROLES} word="FLEX" />
            <EmphasizedText of={POPULATE} word="CONTINUE" />
          </>
        )}
      </Rise>
    </TutorialPage>
  );
}

const styles = StyleSheet.create({
  slots: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: space.l,
    marginBottom: space.l,
  },
  words: { gap: space.m },
});
