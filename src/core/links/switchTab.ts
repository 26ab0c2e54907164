import { CSGOMainTabs, MAIN_TABS, tabsOf } from '@/core/roots/tabs';
import { selectTab } from '@/navigation/navigator';
import { logInfo } from '@/platform/log';

const MAIN_TABS_LABEL_MAP = new Map([
  ['home', 'HomeTab'],
  ['packs', 'PacksTab'],
  ['collections', 'LibraryTab'],
  ['library', 'LibraryTab'],
  ['crafting', 'CraftingTab'],
  ['market', 'MarketTab'],
  ['trades', 'TradingTab'],
  ['trading', 'TradingTab'],
  ['game', 'GameTab'],
]);

/**
 * Selects a bottom tab and returns its id, which is also its stack's id. Returns undefined if the category has no such
 * tab.
 */
export function switchTab(label: string, categoryId?: number): string | undefined {
  const tabId = MAIN_TABS_LABEL_MAP.get(label);
  const tabs = categoryId === undefined ? CSGOMainTabs : tabsOf(categoryId);
  if (!tabId || !tabs.some(({ id }) => id === tabId)) {
    logInfo(`Invaild tab: ${label}`);
    return undefined;
  }
  logInfo(`Switching tab: ${label} (${tabId})`);
  selectTab(MAIN_TABS, tabId);
  return tabId;
}
