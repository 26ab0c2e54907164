import type { ShownScreenProps } from '@/navigation/types';
import { openGameStep } from '@/routes/auth';
import { Line } from '../parts/Line';
import { TutorialPage } from '../parts/TutorialPage';
import { tutorialTexts } from '../parts/tutorialTexts';
import { WayOn } from '../parts/WayOn';
import { useGameLook } from './looks';
import { Fan } from './parts/Fan';

const NICE = { key: 'onboardingLabel_NiceWork', text: 'Nice work!' };
const CARDS = { key: 'onboardingLabel_YouHaveCards', text: 'You now have some cards' };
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

/** What the pack has brought, and what it is good for. */
export default function Summary({
  componentId,
  username,
  emailVerified = false,
}: ShownScreenProps<'nuvra.auth.onboarding.csgo.CsgoSummary'>) {
  const { cards } = useGameLook();
  const goOn = () => openGameStep(componentId, 'Roster', { username, emailVerified });
  return (
    <TutorialPage foot={<WayOn label="CONTINUE" onContinue={goOn} />}>
      <Fan cards={cards} />
      <Line of={NICE} role="heading" style={tutorialTexts.gameTitle} />
      <Line of={CARDS} style={tutorialTexts.subtitle} />
      {SENTENCES.map((sentence) => (
        <Line key={sentence.key} of={sentence} style={tutorialTexts.text} />
      ))}
    </TutorialPage>
  );
}
