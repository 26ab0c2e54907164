import chevronLeft from '@assets/images/icons/chevron_left.png';
import { Dimensions } from 'react-native';
import { sessionEnd } from '@/data/jwt';
import { onAppLaunched, setDefaultOptions } from '@/navigation/navigator';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { buildScreenRegistry } from './registry/buildScreenRegistry';
import type { SectionRecord } from './registry/types';
import { resetToSplash } from './roots';
import { endSession } from './session/operations';

/** How much of the screen beneath stays to be seen beside the open drawer. */
const BESIDE_DRAWER = 30;

/**
 * At every launch: fresh screens and store, the look that all screens share, and the splash screen, unless
 * `openOther` opens something else.
 */
export function setupApp(sections: SectionRecord[], openOther = () => false): void {
  onAppLaunched(() => {
    const { dispatch } = buildScreenRegistry(sections);
    sessionEnd.endSession = () => dispatch(endSession());
    setDefaultOptions({
      background: colors.darkerPurple,
      topBar: {
        background: colors.darkerPurple,
        titleStyle: { ...fontNumberBold(), fontSize: 16, color: colors.white },
        buttonColor: colors.inactive,
        backIcon: chevronLeft,
      },
      bottomTabs: { background: colors.darkPurple },
      drawer: { width: Dimensions.get('window').width - BESIDE_DRAWER },
    });
    if (!openOther()) resetToSplash();
  });
}
