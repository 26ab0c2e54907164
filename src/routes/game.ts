import type { Circuit, CircuitStage, GameBreakdown, UserCircuitRank } from '@/data/records';
import { push, screen } from '@/navigation/navigator';
import { HIDDEN_TOP_BAR, openModal, openOverlay, pushBare, pushTitled } from '@/navigation/open';
import type { ScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { t } from '@/translations/t';
import type { EnemyRoster, EnemyUser } from './rosters';

/** Component id of the Game tab's first screen. Use it to push a screen onto the tab's stack. */
export const GAME_ROOT = 'nuvra.screens.game.Home';

/** Component id of the screen with matches against the computer, if it was opened with `openPve`. */
export const PVE_BATTLES = 'nuvra.screens.game.PVEBattles';

/** A stage of a circuit, and the user's progress in it after a match. */
export interface StageData {
  circuitId: number;
  stageId: number;
  icon: string;
  name: string;
  /** How many of the stage's opponents are beaten, such as "2/5". */
  progress: string;
  teamLogo?: string;
  teamName: string;
  wins?: number;
  bestOf: number;
  games: number;
  legacyWins: number;
  legacyWinsTotal: number;
}

/** Health of each card at one moment of a replay, by card id. */
export type CardsHealth = Record<string, { health: number; alive: boolean }>;

export interface MatchProps {
  breakdown: GameBreakdown;
  /** Only for matches in a circuit. */
  stageData?: StageData;
  /** The screen to which the user returns after the match. By default, the whole modal closes. */
  popToComponentId?: string;
  /** The screen on which the user starts the next match against the same opponent, if it isn't beaten yet. */
  nextComponentId?: string;
}

export interface BanPick {
  /** Id of the screen for banning maps, from which to push the next one. */
  componentId: string;
  rosterId: number;
  userBannedMapIds: number[];
  enemyRoster?: EnemyRoster;
}

export interface ChallengePayload {
  /** The user who is challenged. */
  userId: number;
  rosterId: number;
  enemyRosterId: number;
  bannedMapIds: number[];
}

declare module '@/navigation/types' {
  interface ScreenProps {
    'nuvra.screens.game.Home': Record<never, never>;
    'nuvra.screens.game.GameAchievements': Record<never, never>;
    'nuvra.game.screens.chat': Record<never, never>;
    'nuvra.screens.game.RankUpAlert': { circuit: UserCircuitRank };

    'nuvra.screens.game.PVEBattles': Record<never, never>;
    'nuvra.screens.game.SelectPVECircuit': { circuitSource: Circuit };
    'nuvra.screens.game.SelectPVECircuitStage': { circuit: Circuit; stage: CircuitStage };
    'nuvra.screens.game.PVELeaderboard': { type: 'pve' | 'pve-circuit'; circuit?: Circuit };
    'nuvra.screens.game.PVELeaderboardRewards': {
      /** By default, the screen shows the rewards of the current category. */
      circuit?: Circuit;
      resetTime?: string;
    };

    'nuvra.game.screens.ChallengeChat': Record<never, never>;
    'nuvra.game.screens.PVPChallenges': {
      initialTab?: number;
    };
    'nuvra.game.screens.PVPOpenBattles': Record<never, never>;
    'nuvra.screens.game.PVPLeaderboard': { type: 'pvp' };
    'nuvra.screens.game.ConfirmOpenBattle': {
      rosterId: number;
      bannedMapIds: number[];
      /** The screen to which the user returns once the open battle has been created. */
      rootComponentId: string;
    };
    'nuvra.screens.market.ConfirmSendChallenge': {
      enemyPlayer: EnemyUser;
      challengePayload: ChallengePayload;
      /** Sending the challenge closes the modal with this screen. */
      rootComponentId: string;
    };

    'nuvra.screens.game.SelectMapBans': {
      type: 'pve' | 'pvp';
      rosterId: number;
      enemyRoster?: EnemyRoster;
      /** The maps that the opponent has already banned. */
      pvpBannedMapIds?: number[];
      description: string;
      descriptionTranslationKey?: string;
      onConfirm: (pick: BanPick) => void;
    };
    'nuvra.screens.game.BattleMatchup': MatchProps;
    'nuvra.screens.game.MatchBreakdown': {
      breakdown: GameBreakdown;
      skipGame: () => void;
      startGame: () => void;
    };
    'nuvra.game.screens.StartGameAnimation': MatchProps;
    'nuvra.screens.game.WatchGame': MatchProps;
    'nuvra.screens.game.PostGameResult': MatchProps & { health?: CardsHealth };
  }
}

const hidesBottomTabs = true;

export function openPve(componentId: string): void {
  pushTitled(
    componentId,
    screen('nuvra.screens.game.PVEBattles', {}, { id: PVE_BATTLES, options: { hidesBottomTabs } }),
    'Zarn',
  );
}

export function openPveModal(): void {
  openModal(screen('nuvra.screens.game.PVEBattles'), {
    title: 'Zarn',
    closeButtonId: 'closePVEChallenges',
    presentation: 'fullScreen',
  });
}

/** Does nothing if the user has left the `componentId` screen, for example while the circuit for a link was loading. */
export function openCircuit(componentId: string, circuit: Circuit): void {
  const options = { ...HIDDEN_TOP_BAR, hidesBottomTabs, background: colors.darkerPurple };
  push(componentId, screen('nuvra.screens.game.SelectPVECircuit', { circuitSource: circuit }, { options }), {
    ifOnTop: true,
  });
}

export function openCircuitStage(componentId: string, circuit: Circuit, stage: CircuitStage): void {
  const options = { hidesBottomTabs };
  pushBare(componentId, screen('nuvra.screens.game.SelectPVECircuitStage', { circuit, stage }, { options }));
}

/** Without a circuit, opens the leaderboard of the current category. */
export function openPveLeaderboard(componentId: string, circuit?: Circuit): void {
  const type = circuit ? 'pve-circuit' : 'pve';
  const board = screen(
    'nuvra.screens.game.PVELeaderboard',
    { type, circuit },
    { options: { hidesBottomTabs } },
  );
  pushTitled(componentId, board, `${circuit ? circuit.name : 'PVE'} Leaderboard`);
}

export function openLeaderboardRewards(
  componentId: string,
  props: ScreenProps['nuvra.screens.game.PVELeaderboardRewards'],
): void {
  const title = props.circuit
    ? t('screenTitle_circuitRewards', 'Circuit Rewards')
    : t('screenTitle_rewards', 'Rewards');
  const rewards = screen('nuvra.screens.game.PVELeaderboardRewards', props, { options: { hidesBottomTabs } });
  pushTitled(componentId, rewards, title);
}

/** Opens the main screen for matches between users, which includes a chat. */
export function openChat(componentId: string): void {
  const hub = screen('nuvra.game.screens.ChallengeChat', {}, { options: { hidesBottomTabs } });
  pushTitled(componentId, hub, 'Zarn');
}

/**
 * Opens the user's challenges. `initialTab` makes no difference: active challenges are above the tabs, and the incoming
 * ones are the first tab.
 */
export function openPvpChallenges({ initialTab }: { initialTab?: 'active' | 'incoming' } = {}): void {
  const props = initialTab ? { initialTab: 0 } : {};
  openModal(screen('nuvra.game.screens.PVPChallenges', props), {
    title: t('screenTitle_pvpChallenges', 'PVP Challenges'),
    closeButtonId: 'closePVPChallenges',
    presentation: 'fullScreen',
  });
}

export function openPvpOpenBattles(): void {
  openModal(screen('nuvra.game.screens.PVPOpenBattles'), {
    title: t('screenTitle_openPvpBattles', 'PVP Open Battles'),
    closeButtonId: 'closePVPOpenBattles',
    presentation: 'fullScreen',
  });
}

export function openPvpLeaderboard(componentId: string): void {
  const board = screen('nuvra.screens.game.PVPLeaderboard', { type: 'pvp' });
  pushTitled(componentId, board, t('screenTitle_pvpLeaderboard', 'PVP Leaderboard'));
}

export function openGameAchievements(): void {
  openModal(screen('nuvra.screens.game.GameAchievements'), {
    title: t('screenTitle_zarnQuests', 'Zarn Quests'),
    closeButtonId: 'gameAchievementsModal',
    presentation: 'fullScreen',
  });
}

export function showRankUpAlertOverlay({ circuit }: { circuit: UserCircuitRank }): void {
  // Without an id for each rank, only one would be shown if the user reaches two at once.
  openOverlay(screen('nuvra.screens.game.RankUpAlert', { circuit }, { id: `Rank ${circuit.stage}` }));
}
