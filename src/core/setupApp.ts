// Begins at once to ask for the translations.
import '@/translations/i18n';
import { applyNavigationTheme } from '@/core/navigationTheme';
import { sessionEnd } from '@/data/jwt';
import { buildScreenRegistry } from './registry/buildScreenRegistry';
import type { SectionRecord } from './registry/types';
import { resetToSplash } from './roots';
import { endSession } from './session/operations';
import { splashCover } from './splashCover';

/** At every launch: fresh screens and store, and the splash screen, unless `openOther` opens something else. */
export function setupApp(sections: SectionRecord[], openOther = () => false): void {
  const { dispatch } = buildScreenRegistry(sections);
  sessionEnd.endSession = () => dispatch(endSession());
  applyNavigationTheme();
  if (openOther()) splashCover.set(undefined);
  else resetToSplash();
}
