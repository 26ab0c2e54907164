import { sendEvent } from '@/core/analytics/sendEvent';
import type { SectionRecord } from '@/core/registry/types';
import { gameChat } from './Chat/slice';
import { confirmOpenBattleSlice } from './ConfirmOpenBattle/slice';
import { confirmSendChallengeSlice } from './ConfirmSendChallenge/slice';
import { gameAchievementsSlice } from './GameAchievements/slice';
import { gameHomeShown } from './Home/gameHomeShown';
import { gameHomeSlice } from './Home/slice';
import { pveLeaderboards } from './PVELeaderboard/slice';
import { pvpChallengesSlice, reloadChallenges } from './PVPChallenges/slice';
import { pvpLeaderboards } from './PVPLeaderboard/slice';
import { pvpOpenBattlesSlice, reloadBattles } from './PVPOpenBattles/slice';
import { selectMapBansSlice } from './SelectMapBans/slice';
import { selectPVECircuitStageSlice } from './SelectPVECircuitStage/slice';

export const gameSection: SectionRecord = {
  name: 'game',
  screens: {
    BattleMatchup: { path: 'nuvra.screens.game.BattleMatchup', load: () => import('./BattleMatchup') },
    ChallengeChat: { path: 'nuvra.game.screens.ChallengeChat', load: () => import('./ChallengeChat') },
    Chat: { path: 'nuvra.game.screens.chat', load: () => import('./Chat'), reducer: gameChat.reducer },
    ConfirmOpenBattle: {
      path: 'nuvra.screens.game.ConfirmOpenBattle',
      load: () => import('./ConfirmOpenBattle'),
      reducer: confirmOpenBattleSlice.reducer,
    },
    ConfirmSendChallenge: {
      path: 'nuvra.screens.market.ConfirmSendChallenge',
      load: () => import('./ConfirmSendChallenge'),
      reducer: confirmSendChallengeSlice.reducer,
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
      load: () => import('./PVPChallenges'),
      reducer: pvpChallengesSlice.reducer,
      onScreenVisibility: (dispatch) => dispatch(reloadChallenges()),
    },
    PVPLeaderboard: {
      path: 'nuvra.screens.game.PVPLeaderboard',
      load: () => import('./PVPLeaderboard'),
      reducer: pvpLeaderboards.slice.reducer,
      onScreenVisibility: () => sendEvent('View Game PVP Leaderboard'),
    },
    PVPOpenBattles: {
      path: 'nuvra.game.screens.PVPOpenBattles',
      load: () => import('./PVPOpenBattles'),
      reducer: pvpOpenBattlesSlice.reducer,
      onScreenVisibility: (dispatch) => dispatch(reloadBattles()),
    },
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
