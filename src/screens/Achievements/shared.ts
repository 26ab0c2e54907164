export { ACHIEVEMENTS_TABS, claimAchievement, fetchAchievements, setActiveTab } from './Home/slice';
