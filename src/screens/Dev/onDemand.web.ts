import { MAIN_TABS } from '@/core/roots/tabs';
import { screen, setRoot } from '@/navigation/navigator';
import { HIDDEN_TOP_BAR, openBareModal, openModal, openOverlay, pushTitled } from '@/navigation/open';
import type { ScreenId, ScreenLayout } from '@/navigation/types';
import { isForDevelopers } from '@/platform/config';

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

const WAYS = {
  modal: (shown: ScreenLayout) => openModal(shown, { title: shown.name }),
  /** For screens that draw their own top. */
  bare: openBareModal,
  overlay: openOverlay,
  /** Onto the selected tab. */
  push: (shown: ScreenLayout) => pushTitled(MAIN_TABS, shown, shown.name),
};

export type OpenScreen = (name: ScreenId, props: object, way: keyof typeof WAYS) => void;

/**
 * Opens any screen from the browser's console or a journey, before there is a button that leads to it:
 * `openScreen('nuvra.packs.screens.viewPack', { packTemplateId: 1 }, 'modal')`.
 */
const openScreen: OpenScreen = (name, props, way) => WAYS[way]({ name, props, options: {} });

/** While developing or testing, `?screen=picture-book` behind the page's address starts with that page. */
export function openOnDemand(): boolean {
  if (isForDevelopers) Object.assign(globalThis, { openScreen });
  const page = isForDevelopers && PAGES.get(new URLSearchParams(window.location.search).get('screen') ?? '');
  if (!page) return false;
  setRoot({ stack: { screens: [{ ...page(), options: HIDDEN_TOP_BAR }] } });
  return true;
}
