import { screen, setRoot } from '@/navigation/navigator';
import { HIDDEN_TOP_BAR } from '@/navigation/open';
import { isForDevelopers } from '@/platform/config';
import { exposeOpenScreen } from './openScreen';

const PAGES = new Map([
  ['picture-book', () => screen('nuvra.screens.dev.pictureBook')],
  ['card-backs', () => screen('nuvra.screens.dev.cardBacks')],
  ['item-states', () => screen('nuvra.screens.dev.itemStates')],
  ['kit', () => screen('nuvra.screens.dev.kit')],
  ['card-grid', () => screen('nuvra.screens.dev.cardGrid', { hasBoxes: false })],
  // The app has no button that opens this tutorial.
  ['tier-one', () => screen('nuvra.auth.onboarding.tierOne.TierOneOpenPack', {})],
  ['box-grid', () => screen('nuvra.screens.dev.cardGrid', { hasBoxes: true })],
]);

/**
 * In development and tests, `?screen=picture-book` in the URL opens that page instead of the app. Returns whether the
 * URL named a page.
 */
export function openPageFromUrl(): boolean {
  exposeOpenScreen();
  const page = isForDevelopers && PAGES.get(new URLSearchParams(window.location.search).get('screen') ?? '');
  if (!page) return false;
  setRoot({ stack: { screens: [{ ...page(), options: HIDDEN_TOP_BAR }] } });
  return true;
}
