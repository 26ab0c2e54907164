export {
  ACHIEVEMENTS_TABS,
  claimAchievement,
  fetchAchievements,
  reloadAfterClaim,
  setActiveTab,
} from './Home/slice';
export { useQuestRounds } from './useQuestRounds';
export { useRoundEnds } from './useRoundEnds';
