import { MAIN_TABS } from '@/core/roots/tabs';
import { openBareModal, openModal, openOverlay, pushTitled } from '@/navigation/open';
import type { ScreenId, ScreenLayout } from '@/navigation/types';
import { isForDevelopers } from '@/platform/config';

const OPENERS = {
  modal: (shown: ScreenLayout) => openModal(shown, { title: shown.name }),
  /** Opens a modal without a top bar. */
  bare: openBareModal,
  overlay: openOverlay,
  /** Pushes the screen onto the selected tab's stack. */
  push: (shown: ScreenLayout) => pushTitled(MAIN_TABS, shown, shown.name),
};

export type OpenScreen = (name: ScreenId, props: object, way: keyof typeof OPENERS) => void;

const openScreen: OpenScreen = (name, props, way) => OPENERS[way]({ name, props, options: {} });

/**
 * In development and tests, makes `openScreen` global. The console and end-to-end tests can then open any screen, even
 * if no button leads to it yet: `openScreen('nuvra.packs.screens.viewPack', { packTemplateId: 1 }, 'modal')`.
 */
export function exposeOpenScreen(): void {
  if (isForDevelopers) Object.assign(globalThis, { openScreen });
}
