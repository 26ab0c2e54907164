export { ACHIEVEMENTS_TABS, claimAchievement, fetchAchievements, setActiveTab } from './Home/slice';
export { useQuestRounds } from './useQuestRounds';
