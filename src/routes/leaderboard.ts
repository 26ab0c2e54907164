/*
 * Opens one leaderboard screen in four variants, which differ in the props they pass. The overall
 * one is pushed onto a stack, by default that of the Home tab; the others open as modals and need
 * no component id.
 */
import { screen } from '@/navigation/navigator';
import { openModal, pushTitled } from '@/navigation/open';
import { t } from '@/translations/t';
import { HOME_ROOT } from './home';

declare module '@/navigation/types' {
  interface ScreenProps {
    /** The leaderboard of a collection, or of the current category: overall, for the user's country or for a season. */
    'nuvra.screens.leaderboard.home': {
      type?: 'global' | 'regional';
      season?: string;
      collection?: number;
    };
  }
}

export function openGlobalLeaderboard(componentId = HOME_ROOT): void {
  // Empty props select the overall leaderboard, since `type`, `season` and `collection` are all
  // left out.
  const board = screen('nuvra.screens.leaderboard.home', {}, { options: { hidesBottomTabs: true } });
  pushTitled(componentId, board, t('screenTitle_libraryLeaderboard', 'Library Leaderboard'));
}

export function openCategoryLeaderboard(type: 'global' | 'regional'): void {
  openModal(screen('nuvra.screens.leaderboard.home', { type }), {
    title:
      type === 'global'
        ? t('screenTitle_globalLeaderboard', 'Global Leaderboard')
        : t('screenTitle_regionalLeaderboard', 'Regional Leaderboard'),
  });
}

/**
 * `season` selects the data, while `label` appears only in the title: "Spring" gives "Spring
 * Leaderboard" in English.
 */
export function openSeasonLeaderboard(season: string, label: string): void {
  openModal(screen('nuvra.screens.leaderboard.home', { season }), {
    title: `${label} ${t('label:leaderboard', 'Leaderboard')}`,
  });
}

export function openCollectionLeaderboard(collection: number): void {
  openModal(screen('nuvra.screens.leaderboard.home', { collection }), {
    title: t('screenTitle_collectionLeaderboard', 'Collection Leaderboard'),
    presentation: 'fullScreen',
    animation: 'fade',
  });
}
