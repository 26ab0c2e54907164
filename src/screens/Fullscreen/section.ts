/*
 * Registers the full-screen notification by path, with its module imported on demand.
 */
import type { SectionRecord } from '@/core/registry/types';

export const fullscreenSection: SectionRecord = {
  name: 'fullscreen',
  screens: {
    Home: { path: 'nuvra.screens.fullscreen.home', load: () => import('./Home') },
  },
};
