export {
  ACHIEVEMENTS_TABS,
  claimAchievement,
  fetchAchievements,
  reloadQuests,
  setActiveTab,
} from './Home/slice';
export { useQuestRounds } from './useQuestRounds';
