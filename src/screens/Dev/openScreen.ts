import { MAIN_TABS } from '@/core/roots/tabs';
import { openBareModal, openModal, openOverlay, pushTitled } from '@/navigation/open';
import type { ScreenId, ScreenLayout } from '@/navigation/types';
import { isForDevelopers } from '@/platform/config';

const WAYS = {
  modal: (shown: ScreenLayout) => openModal(shown, { title: shown.name }),
  /** For screens that draw their own top. */
  bare: openBareModal,
  overlay: openOverlay,
  /** Onto the selected tab. */
  push: (shown: ScreenLayout) => pushTitled(MAIN_TABS, shown, shown.name),
};

export type OpenScreen = (name: ScreenId, props: object, way: keyof typeof WAYS) => void;

const openScreen: OpenScreen = (name, props, way) => WAYS[way]({ name, props, options: {} });

/**
 * While developing or testing, opens any screen from the console or a journey, before there is a button that leads
 * to it: `openScreen('nuvra.packs.screens.viewPack', { packTemplateId: 1 }, 'modal')`.
 */
export function offerOpenScreen(): void {
  if (isForDevelopers) Object.assign(globalThis, { openScreen });
}
