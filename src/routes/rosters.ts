import type {
  Card,
  CardTemplate,
  Circuit,
  Player,
  PveRoster,
  Team,
  UltimateTeamRole,
  UltimateTeamRoster,
} from '@/data/records';
import { screen } from '@/navigation/navigator';
import { openModal, openOverlay, pushBare, pushTitled } from '@/navigation/open';
import type { ScreenProps } from '@/navigation/types';
import { t } from '@/translations/t';

export interface RosterSlot {
  /** The roster editor, to which the user returns with the chosen card. */
  editorId: string;
  roster: UltimateTeamRoster;
  role: UltimateTeamRole;
  /** The card that is in the slot now. */
  card?: Card;
}

export type EnemyRoster = PveRoster | UltimateTeamRoster;

export interface EnemyUser {
  id: number;
  username: string;
  avatar: string;
  group?: number;
}

export interface RosterPick {
  /** The screen on which the user has chosen the roster. Push the next screen from it. */
  componentId: string;
  rosterId: number;
  enemyRoster?: EnemyRoster;
}

/** `componentId`: the screen on which the user has chosen the roster. */
export interface EnemyRosterPick {
  componentId: string;
  enemyRoster: UltimateTeamRoster;
}

export interface LevelCost {
  costType: 'deruduvi' | 'silvercoins';
  price: number;
}

declare module '@/navigation/types' {
  interface ScreenProps {
    'nuvra.screens.rosters.Home': Record<never, never>;
    'nuvra.screens.rosters.CreateRoster': { roster: UltimateTeamRoster };
    'nuvra.screens.rosters.ConfirmCreateRoster': {
      /** The screen from which the new roster is opened. */
      rootComponentId: string;
    };
    'nuvra.screens.rosters.ConfirmDeleteRoster': { roster: UltimateTeamRoster };
    'nuvra.screens.rosters.UpdateRosterDialog': { roster: UltimateTeamRoster };
    'nuvra.screens.rosters.RosterMatchHistory': { roster: UltimateTeamRoster };

    'nuvra.screens.rosters.SelectRosterPlayer': { rosterData: RosterSlot };
    'nuvra.screens.rosters.SelectRosterTemplate': {
      rosterData: RosterSlot;
      player: Player;
      team?: Team;
      /** The role for which the user has chosen the player. It may differ from the slot's. */
      role: UltimateTeamRole;
      season: string;
    };
    'nuvra.screens.rosters.SelectRosterCard': {
      rosterData: RosterSlot;
      template: CardTemplate;
      season: string;
    };

    'nuvra.screens.rosters.UpgradeRosterCards': { rosterId: number };
    'nuvra.screens.rosters.ConfirmUpgradeRosterCard': {
      card: Card;
      cost: LevelCost;
    };
    'nuvra.screens.rosters.UpgradeCardInfo': Record<never, never>;

    'nuvra.screens.rosters.SelectRoster': {
      /** Set this for a match against the computer. By default, it is a match between users. */
      type?: 'pve';
      circuitRules?: Circuit['rules'];
      enemyRoster?: EnemyRoster;
      onConfirm: (pick: RosterPick) => void;
    };
    'nuvra.screens.rosters.ConfirmSelectRosterHighRating': { onConfirm: () => void };
    'nuvra.screens.rosters.SelectEnemyRoster': {
      enemyUser: EnemyUser;
      onConfirm: (pick: EnemyRosterPick) => void;
    };
  }
}

export function openRosters(): void {
  openModal(screen('nuvra.screens.rosters.Home'), {
    title: t('screenTitle_myRosters', 'My Rosters'),
    closeButtonId: 'closeRosters',
    presentation: 'fullScreen',
  });
}

export function openRosterEditor(componentId: string, roster: UltimateTeamRoster): void {
  pushTitled(componentId, screen('nuvra.screens.rosters.CreateRoster', { roster }), roster.name);
}

export function confirmCreateRoster(rootComponentId: string): void {
  openOverlay(screen('nuvra.screens.rosters.ConfirmCreateRoster', { rootComponentId }));
}

export function confirmDeleteRoster(roster: UltimateTeamRoster): void {
  openOverlay(screen('nuvra.screens.rosters.ConfirmDeleteRoster', { roster }));
}

export function renameRoster(roster: UltimateTeamRoster): void {
  openOverlay(screen('nuvra.screens.rosters.UpdateRosterDialog', { roster }));
}

export function openRosterMatchHistory(componentId: string, roster: UltimateTeamRoster): void {
  const history = screen('nuvra.screens.rosters.RosterMatchHistory', { roster });
  pushTitled(componentId, history, t('screenTitle_matchHistory', 'Match History'));
}

/*
 * To fill a slot in a roster, the user first chooses a player, then one of the player's card templates, and then one of
 * their own copies of that card.
 */

export function selectRosterPlayer(componentId: string, rosterData: RosterSlot, title: string): void {
  pushTitled(componentId, screen('nuvra.screens.rosters.SelectRosterPlayer', { rosterData }), title);
}

export function selectRosterTemplate(
  componentId: string,
  props: ScreenProps['nuvra.screens.rosters.SelectRosterTemplate'],
): void {
  pushBare(componentId, screen('nuvra.screens.rosters.SelectRosterTemplate', props));
}

export function selectRosterCard(
  componentId: string,
  props: ScreenProps['nuvra.screens.rosters.SelectRosterCard'],
): void {
  pushBare(componentId, screen('nuvra.screens.rosters.SelectRosterCard', props));
}

export function openRosterLevels(componentId: string, rosterId: number): void {
  const levels = screen('nuvra.screens.rosters.UpgradeRosterCards', { rosterId });
  pushTitled(componentId, levels, t('screenTitle_levelRoster', 'Level Roster'));
}

export function confirmUpgradeRosterCard(
  props: ScreenProps['nuvra.screens.rosters.ConfirmUpgradeRosterCard'],
): void {
  openOverlay(screen('nuvra.screens.rosters.ConfirmUpgradeRosterCard', props));
}

export function openUpgradeInfo(): void {
  openModal(screen('nuvra.screens.rosters.UpgradeCardInfo'), {
    title: t('screenTitle_rosterLevels', 'Roster Levels'),
    closeButtonId: 'closeUpgradeInfoModal',
  });
}

/** Warns that beating a much weaker opponent earns fewer leaderboard points, or none. */
export function confirmHighRating(onConfirm: () => void): void {
  openOverlay(screen('nuvra.screens.rosters.ConfirmSelectRosterHighRating', { onConfirm }));
}
