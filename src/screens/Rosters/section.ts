/*
 * Registers the roster screens as one section called 'rosters'. Each entry ties a screen key to a
 * dotted path and a loader, and entries whose screen has a slice imported here also carry its
 * reducer. The reducers come from static imports, so they exist as soon as this module has run,
 * while a screen's own module is imported only when its loader is called. Importing a screen
 * statically here would run its code along with the registry.
 */
import type { SectionRecord } from '@/core/registry/types';
import { confirmCreateRosterSlice } from './ConfirmCreateRoster/slice';
import { confirmDeleteRosterSlice } from './ConfirmDeleteRoster/slice';
import { confirmUpgradeRosterCardSlice } from './ConfirmUpgradeRosterCard/slice';
import { rostersSlice } from './Home/slice';
import { rosterMatchHistorySlice } from './RosterMatchHistory/slice';
import { selectRosterCardSlice } from './SelectRosterCard/slice';
import { updateRosterDialogSlice } from './UpdateRosterDialog/slice';

/**
 * In each entry the key, the last part of the path and the imported folder are the same word, so
 * renaming a screen means changing all three together.
 */
export const rostersSection: SectionRecord = {
  name: 'rosters',
  screens: {
    ConfirmCreateRoster: {
      path: 'nuvra.screens.rosters.ConfirmCreateRoster',
      // The import path has to stay a literal string, because the bundler resolves it while
      // building, not when the loader runs.
      load: () => import('./ConfirmCreateRoster'),
      reducer: confirmCreateRosterSlice.reducer,
    },
    ConfirmDeleteRoster: {
      path: 'nuvra.screens.rosters.ConfirmDeleteRoster',
      load: () => import('./ConfirmDeleteRoster'),
      reducer: confirmDeleteRosterSlice.reducer,
    },
    ConfirmSelectRosterHighRating: {
      path: 'nuvra.screens.rosters.ConfirmSelectRosterHighRating',
      // An entry without a reducer, like this one, contributes no state through this record.
      load: () => import('./ConfirmSelectRosterHighRating'),
    },
    ConfirmUpgradeRosterCard: {
      path: 'nuvra.screens.rosters.ConfirmUpgradeRosterCard',
      load: () => import('./ConfirmUpgradeRosterCard'),
      reducer: confirmUpgradeRosterCardSlice.reducer,
    },
    CreateRoster: { path: 'nuvra.screens.rosters.CreateRoster', load: () => import('./CreateRoster') },
    Home: {
      path: 'nuvra.screens.rosters.Home',
      load: () => import('./Home'),
      reducer: rostersSlice.reducer,
    },
    RosterMatchHistory: {
      path: 'nuvra.screens.rosters.RosterMatchHistory',
      load: () => import('./RosterMatchHistory'),
      reducer: rosterMatchHistorySlice.reducer,
    },
    SelectEnemyRoster: {
      path: 'nuvra.screens.rosters.SelectEnemyRoster',
      load: () => import('./SelectEnemyRoster'),
    },
    SelectRoster: { path: 'nuvra.screens.rosters.SelectRoster', load: () => import('./SelectRoster') },
    SelectRosterCard: {
      path: 'nuvra.screens.rosters.SelectRosterCard',
      load: () => import('./SelectRosterCard'),
      reducer: selectRosterCardSlice.reducer,
    },
    SelectRosterPlayer: {
      path: 'nuvra.screens.rosters.SelectRosterPlayer',
      load: () => import('./SelectRosterPlayer'),
    },
    SelectRosterTemplate: {
      path: 'nuvra.screens.rosters.SelectRosterTemplate',
      load: () => import('./SelectRosterTemplate'),
    },
    UpdateRosterDialog: {
      path: 'nuvra.screens.rosters.UpdateRosterDialog',
      load: () => import('./UpdateRosterDialog'),
      reducer: updateRosterDialogSlice.reducer,
    },
    UpgradeCardInfo: {
      path: 'nuvra.screens.rosters.UpgradeCardInfo',
      load: () => import('./UpgradeCardInfo'),
    },
    UpgradeRosterCards: {
      path: 'nuvra.screens.rosters.UpgradeRosterCards',
      load: () => import('./UpgradeRosterCards'),
    },
  },
};
