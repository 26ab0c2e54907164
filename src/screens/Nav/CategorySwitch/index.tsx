/*
 * Applies the category that the user picks from the list, then closes the switch and goes to the
 * home tab. Leaving without a choice only closes it.
 */
import { setCategory } from '@/core/app/operations';
import { changeTabs } from '@/core/roots';
import { MAIN_TABS } from '@/core/roots/tabs';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { dismissModal, selectTab } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { CategoryList } from './CategoryList';

/** Selecting any category, even the current one, rebuilds the tabs. */
export default function CategorySwitch({ componentId }: ShownScreenProps<'nuvra.nav.screens.Category'>) {
  const dispatch = useAppDispatch();
  const user = useAppSelector(({ auth }) => auth.user);

  const switchTo = (categoryId: number) => {
    dispatch(setCategory(categoryId));
    dismissModal(componentId);
    selectTab(MAIN_TABS, 'HomeTab');
    // The tabs are built for a user, so this step is skipped without one. The new ID is passed
    // along explicitly.
    if (user) changeTabs(user, { categoryId });
  };
  return <CategoryList setActiveCategory={switchTo} onLeave={() => dismissModal(componentId)} />;
}
