// Starts loading the translations immediately.
import '@/translations/i18n';
import { applyNavigationTheme } from '@/core/navigationTheme';
import { buildScreenRegistry } from './registry/buildScreenRegistry';
import type { SectionRecord } from './registry/types';
import { resetToSplash } from './roots';
import { splashCover } from './splashCover';

export function setupApp(sections: SectionRecord[], openOther = () => false): void {
  buildScreenRegistry(sections);
  applyNavigationTheme();
  if (openOther()) splashCover.set(undefined);
  else resetToSplash();
}
