export { claimQuest } from './claimQuest';
export { ACHIEVEMENTS_TABS, fetchAchievements, setActiveTab } from './Home/slice';
export { useQuestRounds } from './useQuestRounds';
export { useRoundEnds } from './useRoundEnds';
