import type { Circuit, CircuitStage, GameBreakdown, UserCircuitRank } from '@/data/records';
import { push, screen } from '@/navigation/navigator';
import { HIDDEN_TOP_BAR, openModal, openOverlay, pushBare, pushTitled } from '@/navigation/open';
import type { ScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { t } from '@/translations/t';
import type { EnemyRoster, EnemyUser } from './rosters';

/** Component id of the game tab's root, by which its stack is known too. */
export const GAME_ROOT = 'nuvra.screens.game.Home';

/** Component id of the page of matches against the service's rosters, where it is pushed. */
export const PVE_BATTLES = 'nuvra.screens.game.PVEBattles';

/** How a circuit's stage stands after a match in it. */
export interface StageData {
  circuitId: number;
  stageId: number;
  icon: string;
  name: string;
  /** Beaten opponents of all, as "2/5". */
  progress: string;
  teamLogo?: string;
  teamName: string;
  wins?: number;
  bestOf: number;
  games: number;
  legacyWins: number;
  legacyWinsTotal: number;
}

/** The health of the cards in a replay, by card id. */
export type CardsHealth = Record<string, { health: number; alive: boolean }>;

/** What a match hands on from its matchup to its result. */
export interface MatchProps {
  breakdown: GameBreakdown;
  /** Only in a circuit. */
  stageData?: StageData;
  /** Where the result leads back to. */
  popToComponentId?: string;
  /** Where the next match against the same opponent begins. */
  nextComponentId?: string;
}

/** `componentId`: the ban screen's own, on whose stack the next step follows. */
export interface BanPick {
  componentId: string;
  rosterId: number;
  /** Two. */
  userBannedMapIds: number[];
  enemyRoster?: EnemyRoster;
}

export interface ChallengePayload {
  /** The challenged user, whose `enemyRosterId` plays. */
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
      /** The current category's rewards without it. */
      circuit?: Circuit;
      resetTime?: string;
    };

    'nuvra.game.screens.ChallengeChat': Record<never, never>;
    'nuvra.game.screens.PVPChallenges': {
      /** The tab's place. */
      initialTab?: number;
    };
    'nuvra.game.screens.PVPOpenBattles': Record<never, never>;
    'nuvra.screens.game.PVPLeaderboard': { type: 'pvp' };
    'nuvra.screens.game.ConfirmOpenBattle': {
      rosterId: number;
      bannedMapIds: number[];
      rootComponentId: string;
    };
    'nuvra.screens.market.ConfirmSendChallenge': {
      enemyPlayer: EnemyUser;
      challengePayload: ChallengePayload;
      /** Lies in the modal that closes once the challenge is sent. */
      rootComponentId: string;
    };

    'nuvra.screens.game.SelectMapBans': {
      type: 'pve' | 'pvp';
      rosterId: number;
      enemyRoster?: EnemyRoster;
      /** The opponent's bans. */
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

/** `componentId`: the page above which it opens, unless that has been left meanwhile: a link reads the circuit first. */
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

/** The board of a circuit, or of the current category without one. */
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

/** The hub of matches between users. */
export function openChat(componentId: string): void {
  const hub = screen('nuvra.game.screens.ChallengeChat', {}, { options: { hidesBottomTabs } });
  pushTitled(componentId, hub, 'Zarn');
}

/** Either name leads to the first tab. */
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
  // Its own id: a rank that follows at once is celebrated too.
  openOverlay(screen('nuvra.screens.game.RankUpAlert', { circuit }, { id: `Rank ${circuit.stage}` }));
}
