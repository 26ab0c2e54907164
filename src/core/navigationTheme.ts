import chevronLeft from '@assets/images/icons/chevron_left.png';
import { ScreenLoader } from '@/core/registry/ScreenLoader';
import { setDefaultOptions } from '@/navigation/navigator';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { t } from '@/translations/t';

export function applyNavigationTheme(): void {
  setDefaultOptions({
    background: colors.darkerPurple,
    topBar: {
      background: colors.darkerPurple,
      titleStyle: { ...fontNumberBold(), fontSize: 16, color: colors.white },
      buttonColor: colors.inactive,
      backIcon: chevronLeft,
      // Getters, because the language may change.
      get backLabel() {
        return t('label_back', 'Back');
      },
      get closeLabel() {
        return t('label_close', 'Close');
      },
    },
    bottomTabs: { background: colors.darkPurple },
    drawer: { beside: 30 },
    screenLoader: ScreenLoader,
  });
}
