// Starts loading the translations immediately.
import '@/translations/i18n';
import { applyNavigationTheme } from '@/core/navigationTheme';
import { buildScreenRegistry } from './registry/buildScreenRegistry';
import type { SectionRecord } from './registry/types';
import { resetToSplash } from './roots';
import { splashCover } from './splashCover';

/**
 * Runs at every launch: creates the store and the screens, then opens the splash screen unless `openOther` opens
 * another.
 */
export function setupApp(sections: SectionRecord[], openOther = () => false): void {
  buildScreenRegistry(sections);
  applyNavigationTheme();
  if (openOther()) splashCover.set(undefined);
  else resetToSplash();
}
