/*
 * Opens the screen that belongs to an event, chosen by its type and, for 'iap' and 'pack', by
 * whether a pack was passed in. A type without a branch, such as 'reward', does nothing.
 */
import { MAIN_TABS } from '@/core/roots/tabs';
import type { CalendarEvent, PackTemplate } from '@/data/records';
import { selectTab } from '@/navigation/navigator';
import { pushCrafting } from '@/routes/crafting';
import { openFunds } from '@/routes/funds';
import { openSpinner } from '@/routes/home';
import { openPackPage } from '@/routes/packs';

/** `componentId`: pushed screens go onto this screen's stack. */
export function openEvent(
  { type }: Pick<CalendarEvent, 'type'>,
  pack: PackTemplate | undefined,
  componentId: string,
): void {
  if (type === 'spinner') openSpinner(componentId);
  else if (type === 'crafting') pushCrafting(componentId);
  else if (type === 'iap' || type === 'pack') {
    // A given pack wins for both types; the type matters only without one.
    if (pack) openPackPage(pack.id, pack);
    else if (type === 'iap') openFunds();
    else selectTab(MAIN_TABS, 'PacksTab');
  }
}
