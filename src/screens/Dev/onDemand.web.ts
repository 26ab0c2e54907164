import { screen, setRoot } from '@/navigation/navigator';
import { isForDevelopers } from '@/platform/config';

const PAGES = new Map([
  ['picture-book', () => screen('nuvra.screens.dev.pictureBook')],
  ['card-grid', () => screen('nuvra.screens.dev.cardGrid', { hasBoxes: false })],
  ['box-grid', () => screen('nuvra.screens.dev.cardGrid', { hasBoxes: true })],
]);

/** While developing or testing, `?screen=picture-book` behind the page's address starts with that page. */
export function openOnDemand(): boolean {
  const page = isForDevelopers && PAGES.get(new URLSearchParams(window.location.search).get('screen') ?? '');
  if (!page) return false;
  setRoot({ screen: page() });
  return true;
}
