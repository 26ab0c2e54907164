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

/** The slot that a card is being chosen for. */
export interface RosterSlot {
  /** The component id of the editor, to which the choice leads back. */
  editorId: string;
  roster: UltimateTeamRoster;
  role: UltimateTeamRole;
  /** What fills it now. */
  card?: Card;
}

export type EnemyRoster = PveRoster | UltimateTeamRoster;

/** An opponent among the users. */
export interface EnemyUser {
  id: number;
  username: string;
  avatar: string;
  group?: number;
}

/** `componentId`: the picker's own, on whose stack the next step follows. */
export interface RosterPick {
  componentId: string;
  rosterId: number;
  enemyRoster?: EnemyRoster;
}

export interface EnemyRosterPick {
  componentId: string;
  enemyRoster: UltimateTeamRoster;
}

/** What a level costs, in the coin that it is paid with. */
export interface LevelCost {
  costType: 'deruduvi' | 'silvercoins';
  price: number;
}

declare module '@/navigation/types' {
  interface ScreenProps {
    'nuvra.screens.rosters.Home': Record<never, never>;
    'nuvra.screens.rosters.CreateRoster': { roster: UltimateTeamRoster };
    'nuvra.screens.rosters.ConfirmCreateRoster': {
      /** The screen on whose stack the new roster opens. */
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
      /** The role under which the player was chosen. */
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
      /** As it is before. */
      card: Card;
      cost: LevelCost;
    };
    'nuvra.screens.rosters.UpgradeCardInfo': Record<never, never>;

    'nuvra.screens.rosters.SelectRoster': {
      /** Against the service's opponents; a match between users otherwise. */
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

/** Asks for a name; the new roster then opens on the stack of this screen. */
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

/* A card for a slot: the player, then the player's template, then the copy. */

/** `title` names the slot's role. */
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

/** Warns that the match would be very uneven. */
export function confirmHighRating(onConfirm: () => void): void {
  openOverlay(screen('nuvra.screens.rosters.ConfirmSelectRosterHighRating', { onConfirm }));
}
