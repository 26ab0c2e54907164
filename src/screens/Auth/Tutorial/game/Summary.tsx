/*
 * Follows the opened pack: fans out the cards the user got, tells what they are for and leads on
 * to `Roster`. The cards are read from `useGameAssets` again and aren't passed on by the pack
 * flow.
 */
import type { ShownScreenProps } from '@/navigation/types';
import { openGameStep } from '@/routes/auth';
import { ContinueButton } from '../parts/ContinueButton';
import { ScriptText } from '../parts/ScriptText';
import { TutorialPage } from '../parts/TutorialPage';
import { tutorialTextStyles } from '../parts/tutorialTextStyles';
import { useGameAssets } from './gameAssets';
import { CardFan } from './parts/CardFan';

const NICE = { key: 'onboardingLabel_NiceWork', text: 'Nice work!' };
const CARDS = { key: 'onboardingLabel_YouHaveCards', text: 'You now have some cards' };
/**
 * Shown in this order, one paragraph each. The `key` also serves as the React key in the list, so
 * it must be unique here.
 */
const SENTENCES = [
  {
    key: 'onboardingLabel_AddedToYourLibrary',
    text: 'These cards have been added to your collection, you can check this out from your Library.',
  },
  {
    key: 'onboardingLabel_YouCanTrade',
    text: 'You can trade with other collectors, sell on the market, or use your cards in the Nuvra Zarn game.',
  },
  { key: 'onboardingLabel_LetsLookAtZarn', text: 'Let’s take a look at Nuvra Zarn.' },
];

export default function Summary({
  componentId,
  username,
  emailVerified = false,
}: ShownScreenProps<'nuvra.auth.onboarding.csgo.CsgoSummary'>) {
  const { cards } = useGameAssets();
  // Hands on `username` and `emailVerified`, which this screen doesn't use itself, because later
  // steps read them.
  const openRoster = () => openGameStep(componentId, 'Roster', { username, emailVerified });
  return (
    <TutorialPage footer={<ContinueButton label="CONTINUE" onContinue={openRoster} />}>
      <CardFan cards={cards} />
      <ScriptText text={NICE} role="heading" style={tutorialTextStyles.gameTitle} />
      <ScriptText text={CARDS} style={tutorialTextStyles.subtitle} />
      {SENTENCES.map((sentence) => (
        <ScriptText key={sentence.key} text={sentence} style={tutorialTextStyles.text} />
      ))}
    </TutorialPage>
  );
}
