/*
 * Shows the shortcut to the user's packs in the current category with their number in a badge, and
 * renders nothing while that number is 0 or undefined.
 */
import packsIcon from '@assets/images/icons/packs_icon.png';
import { useCategoryId } from '@/core/store';
import { useUserPacksCount } from '@/data/queryHooks';
import { viewOwnedPacks } from '@/routes/packs';
import { ShortcutButton } from './ShortcutButton';

export function MyPacksButton() {
  const categoryId = useCategoryId();
  const { data: count = 0 } = useUserPacksCount(categoryId);
  if (count === 0) return null;
  return (
    <ShortcutButton
      icon={packsIcon}
      translationKey="label_packs"
      label="MY PACKS"
      count={count}
      onPress={viewOwnedPacks}
    />
  );
}
