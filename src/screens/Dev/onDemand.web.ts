import { screen, setRoot } from '@/navigation/navigator';
import { HIDDEN_TOP_BAR } from '@/navigation/open';
import { isForDevelopers } from '@/platform/config';
import { offerOpenScreen } from './openScreen';

const PAGES = new Map([
  ['picture-book', () => screen('nuvra.screens.dev.pictureBook')],
  ['card-backs', () => screen('nuvra.screens.dev.cardBacks')],
  ['item-states', () => screen('nuvra.screens.dev.itemStates')],
  ['kit', () => screen('nuvra.screens.dev.kit')],
  ['card-grid', () => screen('nuvra.screens.dev.cardGrid', { hasBoxes: false })],
  // Nothing else leads there.
  ['tier-one', () => screen('nuvra.auth.onboarding.tierOne.TierOneOpenPack', {})],
  ['box-grid', () => screen('nuvra.screens.dev.cardGrid', { hasBoxes: true })],
]);

/** While developing or testing, `?screen=picture-book` behind the page's address starts with that page. */
export function openOnDemand(): boolean {
  offerOpenScreen();
  const page = isForDevelopers && PAGES.get(new URLSearchParams(window.location.search).get('screen') ?? '');
  if (!page) return false;
  setRoot({ stack: { screens: [{ ...page(), options: HIDDEN_TOP_BAR }] } });
  return true;
}
