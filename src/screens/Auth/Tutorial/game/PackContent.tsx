/*
 * Shows the shared pack content step with the texts of the game flow, and passes the screen's
 * props on unchanged.
 */
import type { ShownScreenProps } from '@/navigation/types';
import PackContentStep from '../steps/PackContent';

const TEXTS = {
  newCard: { key: 'onboardingLabel_NewCard', text: 'NEW CARD' },
  swipe: { key: 'onboardingLabel_SwipeToView', text: 'Swipe to view cards' },
};

export default function PackContent(props: ShownScreenProps<'nuvra.auth.onboarding.csgo.CsgoPackContent'>) {
  return <PackContentStep {...props} script={{ texts: TEXTS }} />;
}
