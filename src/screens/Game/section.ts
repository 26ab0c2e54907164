import { placeholder } from '@/components/shell/PlaceholderScreen/placeholder';
import { sendEvent } from '@/core/analytics/sendEvent';
import type { SectionRecord } from '@/core/registry/types';
import { gameAchievementsSlice } from './GameAchievements/slice';
import { gameHomeShown } from './Home/gameHomeShown';
import { gameHomeSlice } from './Home/slice';
import { pveLeaderboards } from './PVELeaderboard/slice';
import { pvpChallengesSlice, reloadChallenges } from './PVPChallenges/slice';
import { selectMapBansSlice } from './SelectMapBans/slice';
import { selectPVECircuitStageSlice } from './SelectPVECircuitStage/slice';

export const gameSection: SectionRecord = {
  name: 'game',
  screens: {
    BattleMatchup: { path: 'nuvra.screens.game.BattleMatchup', load: () => import('./BattleMatchup') },
    ChallengeChat: { path: 'nuvra.game.screens.ChallengeChat', load: placeholder('Challenge Chat') },
    Chat: { path: 'nuvra.game.screens.chat', load: placeholder('Chat') },
    ConfirmOpenBattle: {
      path: 'nuvra.screens.game.ConfirmOpenBattle',
      load: placeholder('Open Battle'),
    },
    ConfirmSendChallenge: {
      path: 'nuvra.screens.market.ConfirmSendChallenge',
      load: placeholder('Send Challenge'),
    },
    GameAchievements: {
      path: 'nuvra.screens.game.GameAchievements',
      load: () => import('./GameAchievements'),
      reducer: gameAchievementsSlice.reducer,
    },
    Home: {
      path: 'nuvra.screens.game.Home',
      load: () => import('./Home'),
      reducer: gameHomeSlice.reducer,
      onScreenVisibility: (dispatch) => dispatch(gameHomeShown()),
    },
    MatchBreakdown: { path: 'nuvra.screens.game.MatchBreakdown', load: () => import('./MatchBreakdown') },
    PVEBattles: { path: 'nuvra.screens.game.PVEBattles', load: () => import('./PVEBattles') },
    PVELeaderboard: {
      path: 'nuvra.screens.game.PVELeaderboard',
      load: () => import('./PVELeaderboard'),
      reducer: pveLeaderboards.slice.reducer,
      onScreenVisibility: () => sendEvent('View Game PVE Leaderboard'),
    },
    PVELeaderboardRewards: {
      path: 'nuvra.screens.game.PVELeaderboardRewards',
      load: () => import('./PVELeaderboardRewards'),
      onScreenVisibility: () => sendEvent('View Game Leaderboard Rewards'),
    },
    PVPChallenges: {
      path: 'nuvra.game.screens.PVPChallenges',
      load: placeholder('PVP Challenges'),
      reducer: pvpChallengesSlice.reducer,
    },
    PVPLeaderboard: { path: 'nuvra.screens.game.PVPLeaderboard', load: placeholder('PVP Leaderboard') },
    PVPOpenBattles: { path: 'nuvra.game.screens.PVPOpenBattles', load: placeholder('PVP Open Battles') },
    PostGameResult: { path: 'nuvra.screens.game.PostGameResult', load: () => import('./PostGameResult') },
    RankUpAlert: { path: 'nuvra.screens.game.RankUpAlert', load: () => import('./RankUpAlert') },
    SelectMapBans: {
      path: 'nuvra.screens.game.SelectMapBans',
      load: () => import('./SelectMapBans'),
      reducer: selectMapBansSlice.reducer,
    },
    SelectPVECircuit: {
      path: 'nuvra.screens.game.SelectPVECircuit',
      load: () => import('./SelectPVECircuit'),
    },
    SelectPVECircuitStage: {
      path: 'nuvra.screens.game.SelectPVECircuitStage',
      load: () => import('./SelectPVECircuitStage'),
      reducer: selectPVECircuitStageSlice.reducer,
    },
    StartGameAnimation: {
      path: 'nuvra.game.screens.StartGameAnimation',
      load: () => import('./StartGameAnimation'),
    },
    WatchGame: { path: 'nuvra.screens.game.WatchGame', load: () => import('./WatchGame') },
  },
  preload: (dispatch) => dispatch(reloadChallenges()),
};
