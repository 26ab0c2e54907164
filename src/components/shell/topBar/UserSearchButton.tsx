import searchIcon from '@assets/images/icons/search_icon.png';
import { openSearchModal } from '@/routes/nav';
import { t } from '@/translations/t';
import { BarButton } from './BarButton';

export function UserSearchButton() {
  const label = t('screenTitle_userSearch', 'User Search');
  return <BarButton label={label} icon={searchIcon} onPress={() => openSearchModal()} freeSide="right" />;
}
