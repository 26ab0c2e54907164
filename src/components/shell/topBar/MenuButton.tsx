import menuIcon from '@assets/images/icons/menu_icon.png';
import { setDrawerOpen } from '@/navigation/navigator';
import { BarButton } from './BarButton';

/** Slides in the account's menu. */
export function MenuButton() {
  return <BarButton label="Menu" icon={menuIcon} onPress={() => setDrawerOpen(true)} />;
}
