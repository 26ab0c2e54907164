import { placeholder } from '@/components/shell/PlaceholderScreen/placeholder';
import type { SectionRecord } from '@/core/registry/types';

export const rostersSection: SectionRecord = {
  name: 'rosters',
  screens: {
    ConfirmCreateRoster: {
      path: 'nuvra.screens.rosters.ConfirmCreateRoster',
      load: placeholder('Create Roster'),
    },
    ConfirmDeleteRoster: {
      path: 'nuvra.screens.rosters.ConfirmDeleteRoster',
      load: placeholder('Delete Roster'),
    },
    ConfirmSelectRosterHighRating: {
      path: 'nuvra.screens.rosters.ConfirmSelectRosterHighRating',
      load: placeholder('Select Roster High Rating'),
    },
    ConfirmUpgradeRosterCard: {
      path: 'nuvra.screens.rosters.ConfirmUpgradeRosterCard',
      load: placeholder('Upgrade Roster Card'),
    },
    CreateRoster: { path: 'nuvra.screens.rosters.CreateRoster', load: placeholder('Create Roster') },
    Home: { path: 'nuvra.screens.rosters.Home', load: placeholder('My Rosters') },
    RosterMatchHistory: {
      path: 'nuvra.screens.rosters.RosterMatchHistory',
      load: placeholder('Roster Match History'),
    },
    SelectEnemyRoster: {
      path: 'nuvra.screens.rosters.SelectEnemyRoster',
      load: placeholder('Select Enemy Roster'),
    },
    SelectRoster: { path: 'nuvra.screens.rosters.SelectRoster', load: placeholder('Select Roster') },
    SelectRosterCard: {
      path: 'nuvra.screens.rosters.SelectRosterCard',
      load: placeholder('Select Roster Card'),
    },
    SelectRosterPlayer: {
      path: 'nuvra.screens.rosters.SelectRosterPlayer',
      load: placeholder('Select Roster Player'),
    },
    SelectRosterTemplate: {
      path: 'nuvra.screens.rosters.SelectRosterTemplate',
      load: placeholder('Select Roster Template'),
    },
    UpdateRosterDialog: {
      path: 'nuvra.screens.rosters.UpdateRosterDialog',
      load: placeholder('Rename Roster'),
    },
    UpgradeCardInfo: {
      path: 'nuvra.screens.rosters.UpgradeCardInfo',
      load: placeholder('Upgrade Card Info'),
    },
    UpgradeRosterCards: {
      path: 'nuvra.screens.rosters.UpgradeRosterCards',
      load: placeholder('Upgrade Roster Cards'),
    },
  },
};
