import menuIcon from '@assets/images/icons/menu_icon.png';
import { dismissAllModals, setDrawerOpen } from '@/navigation/navigator';
import { t } from '@/translations/t';
import { BarButton } from './BarButton';

/** Slides in the account's menu, which lies beneath a modal: the trades can be one. */
function openMenu() {
  void dismissAllModals();
  setDrawerOpen(true);
}

export const MenuButton = () => (
  <BarButton label={t('label_menu', 'Menu')} icon={menuIcon} onPress={openMenu} freeSide="left" />
);
