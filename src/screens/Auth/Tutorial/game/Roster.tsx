/*
 * Explains the roster and then fills it, as two states of one screen. The same button serves both:
 * the first press fills the slots and changes the texts, the second opens `BattleMatchup`.
 * `isFilled` drives all of this. The cards come from `useGameAssets`, so the user picks nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Rise } from '@/components/ui/Rise';
import type { ShownScreenProps } from '@/navigation/types';
import { openGameStep } from '@/routes/auth';
import { space } from '@/theme/scale';
import { ContinueButton } from '../parts/ContinueButton';
import { ScriptText } from '../parts/ScriptText';
import { TutorialPage } from '../parts/TutorialPage';
import { tutorialTextStyles } from '../parts/tutorialTextStyles';
import { useGameAssets } from './gameAssets';
import { EmphasizedText } from './parts/EmphasizedText';
import { RoleSlot } from './parts/RoleSlot';

const CREATION = { key: 'onboardingLabel_RosterCreation', text: 'Roster Creation' };
const NEEDED = {
  key: 'onboardingLabel_FirstCreateRoster',
  text: 'To play Nuvra Zarn you need to first create a roster.',
};
/**
 * The word "FLEX" is also passed to `EmphasizedText` below, in the same capitals. Change both
 * together; the same goes for "CONTINUE" in the next text.
 */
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

export default function Roster({
  componentId,
  username,
  emailVerified = false,
}: ShownScreenProps<'nuvra.auth.onboarding.csgo.CsgoRoster'>) {
  const { userRoster } = useGameAssets();
  // Goes from false to true once and never back. It lives in this component, so a newly mounted
  // screen starts with an empty roster.
  const [isFilled, setIsFilled] = useState(false);
  const handleContinue = () => {
    if (isFilled) openGameStep(componentId, 'BattleMatchup', { username, emailVerified });
    else setIsFilled(true);
  };
  /** As a `key`, this replays the entrance animations when the roster has been filled. */
  const state = isFilled ? 'filled' : 'empty';
  // A changed `key` makes React mount the button and the texts anew. The slots are keyed by role
  // instead, so they stay mounted and just receive the new `isFilled`; this needs each role to
  // occur once in the roster. Their delays grow by 50 per slot: 400 for the first, 450 for the
  // second, 500 for the third.
  return (
    <TutorialPage
      footer={<ContinueButton key={state} label="CONTINUE" delay={1700} onContinue={handleContinue} />}
    >
      <View style={styles.slots}>
        {userRoster.map((slot, index) => (
          <RoleSlot key={slot.role} slot={slot} isFilled={isFilled} delay={50 * index + 400} />
        ))}
      </View>
      <Rise key={state} delay={1200} style={styles.texts}>
        {isFilled ? (
          <>
            <ScriptText text={BOOM} role="heading" style={tutorialTextStyles.gameTitle} />
            <ScriptText text={FULL} style={tutorialTextStyles.subtitle} />
            <ScriptText text={PLAY} style={tutorialTextStyles.text} />
          </>
        ) : (
          <>
            <ScriptText text={CREATION} role="heading" style={tutorialTextStyles.subtitle} />
            <ScriptText text={NEEDED} style={tutorialTextStyles.text} />
            <EmphasizedText text={ROLES} word="FLEX" />
            <EmphasizedText text={POPULATE} word="CONTINUE" />
          </>
        )}
      </Rise>
    </TutorialPage>
  );
}

/**
 * Slots that don't fit next to each other wrap onto a further row, which is centered as well.
 */
const styles = StyleSheet.create({
  slots: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: space.l,
    marginBottom: space.l,
  },
  texts: { gap: space.m },
});
