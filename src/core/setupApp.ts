import { sessionEnd } from '@/data/jwt';
import { onAppLaunched } from '@/navigation/navigator';
import { setLook } from './look';
import { buildScreenRegistry } from './registry/buildScreenRegistry';
import type { SectionRecord } from './registry/types';
import { resetToSplash } from './roots';
import { endSession } from './session/operations';

/** At every launch: fresh screens and store, and the splash screen, unless `openOther` opens something else. */
export function setupApp(sections: SectionRecord[], openOther = () => false): void {
  onAppLaunched(() => {
    const { dispatch } = buildScreenRegistry(sections);
    sessionEnd.endSession = () => dispatch(endSession());
    setLook();
    if (!openOther()) resetToSplash();
  });
}
