/*
 * Defines the main tabs and chooses which of them a category shows. The tabs are built once, when
 * the module loads, and `tabsOf` returns one of three shared arrays instead of a new one. Its
 * caller `tabsRoot` depends on that: it caches drawer layouts by the identity of the array, so a
 * copy would get a new layout, and the navigator wouldn't recognize the root that was prepared.
 */
import exchange from '@assets/images/icons/exchange_icon_blank.png';
import exchangeActive from '@assets/images/icons/exchange_icon_blank_active.png';
import home from '@assets/images/icons/home_icon_blank.png';
import homeActive from '@assets/images/icons/home_icon_blank_active.png';
import library from '@assets/images/icons/library_icon_blank.png';
import libraryActive from '@assets/images/icons/library_icon_blank_active.png';
import packs from '@assets/images/icons/packs_icon_blank.png';
import packsActive from '@assets/images/icons/packs_icon_blank_active.png';
import play from '@assets/images/icons/play_icon_blank.png';
import playActive from '@assets/images/icons/play_icon_blank_active.png';
import { screen } from '@/navigation/navigator';
import type { ScreenId, TabLayout, TabStyle } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { fontWeightMedium } from '@/theme/fonts';
import { t } from '@/translations/t';

export const MAIN_TABS = 'MainTabs';

export const tabStyles: TabStyle = {
  color: colors.inactive,
  selectedColor: colors.white,
  font: { ...fontWeightMedium(), fontSize: 10 },
};

type Icon = TabLayout['icon'];

/** `root`: the tab's first screen. It has its own top bar, and its screen id is also its component id. */
const tab = (
  id: string,
  root: ScreenId,
  [icon, selectedIcon]: [Icon, Icon],
  title: () => string,
  testID: string,
): TabLayout => ({
  id,
  icon,
  selectedIcon,
  // A getter, because the language may change.
  get title() {
    // Copying a tab with a spread would read this once and freeze the text in the language of that
    // moment.
    return title();
  },
  testID,
  style: tabStyles,
  screens: [screen(root, {}, { id: root, options: { topBar: { visible: false, drawBehind: true } } })],
});

const HomeTab = tab(
  'HomeTab',
  'nuvra.home.screens.home',
  [home, homeActive],
  () => t('label_homeTab', 'Home'),
  'HOME_TAB_BAR_BUTTON',
);
const LibraryTab = tab(
  'LibraryTab',
  'nuvra.collection.screens.newHome',
  [library, libraryActive],
  () => t('label_libraryTab', 'Library'),
  'COLLECTION_TAB_BAR_BUTTON',
);
const GameTab = tab(
  'GameTab',
  'nuvra.screens.game.Home',
  [play, playActive],
  () => t('label_playTab', 'Play'),
  'PLAY_TAB_BAR_BUTTON',
);
const PacksTab = tab(
  'PacksTab',
  'nuvra.packs.screens.home',
  [packs, packsActive],
  () => t('label_packsTab', 'Packs'),
  'PACKS_TAB_BAR_BUTTON',
);
const TradingTab = tab(
  'TradingTab',
  'nuvra.trade.screens.home',
  [exchange, exchangeActive],
  () => t('label_tradingTab', 'Trading'),
  'TRADE_TAB_BAR_BUTTON',
);

/**
 * The arrays share their tab objects, so changing `HomeTab` changes it for every category.
 */
export const CSGOMainTabs = [HomeTab, LibraryTab, GameTab, PacksTab, TradingTab];
export const DIZMainTabs = [HomeTab, LibraryTab];
export const StreamerMainTabs = [HomeTab, LibraryTab, PacksTab, TradingTab];

/**
 * Takes numbers and numeric strings: '5' becomes 5 and gives `DIZMainTabs`. A missing category
 * becomes NaN, which matches no case, so it gets `StreamerMainTabs`, just as 2 does.
 */
export function tabsOf(categoryId: number | string | undefined): TabLayout[] {
  switch (Number(categoryId)) {
    case 1:
      return CSGOMainTabs;
    case 5:
      return DIZMainTabs;
    default:
      return StreamerMainTabs;
  }
}
