import craftingIcon from '@assets/images/icons/crafting_icon.png';
import { openCrafting } from '@/routes/crafting';
import { t } from '@/translations/t';
import { BarButton } from './BarButton';

export function CraftingButton() {
  const label = t('screenTitle_crafting', 'Crafting');
  return <BarButton label={label} icon={craftingIcon} onPress={() => openCrafting('sheet')} />;
}
