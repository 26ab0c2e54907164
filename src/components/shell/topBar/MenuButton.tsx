import menuIcon from '@assets/images/icons/menu_icon.png';
import { dismissAllModals, setDrawerOpen } from '@/navigation/navigator';
import { BarButton } from './BarButton';

/** Slides in the account's menu, which lies beneath a modal: the trades can be one. */
function openMenu() {
  void dismissAllModals();
  setDrawerOpen(true);
}

export const MenuButton = () => <BarButton label="Menu" icon={menuIcon} onPress={openMenu} />;
