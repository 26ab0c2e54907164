import chevronLeft from '@assets/images/icons/chevron_left.png';
import { Dimensions } from 'react-native';
import { setDefaultOptions } from '@/navigation/navigator';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';

/** How much of the screen beneath stays to be seen beside the open drawer. */
const BESIDE_DRAWER = 30;

/** What all screens, bars and tabs look like. */
export function setLook(): void {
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
}
