import menuIcon from '@assets/images/icons/menu_icon.png';
import { dismissAllModals, setDrawerOpen } from '@/navigation/navigator';
import { t } from '@/translations/t';
import { BarButton } from './BarButton';

/** Closes all modals, because they would cover the menu: the trades, for example, can be a modal. */
function openMenu() {
  void dismissAllModals();
  setDrawerOpen(true);
}

export const MenuButton = () => (
  <BarButton label={t('label_menu', 'Menu')} icon={menuIcon} onPress={openMenu} freeSide="left" />
);
