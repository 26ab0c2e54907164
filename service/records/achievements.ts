/** What a quest pays. A reward without one of the coins has 0 of them. */
export interface AchievementRewards {
  /** Nuvcoins. */
  coins: number;
  silvercoins: number;
  craftingcoins: number;
  pack_templates: { id: number; quantity: number }[];
  card_templates: { id: number; quantity: number }[];
}

export interface AchievementProgress {
  /** How much the user has done so far. The target is `max`. */
  min: number;
  /** The target for `min`. Always above 0. */
  max: number;
  /** Whether the user can collect the rewards now. */
  claimAvailable: boolean;
  /** From 1 to 4. */
  currentLevel: number;
  /** Stars earned, from 0 to 11. Each of the four levels has three. */
  completedTier: number;
  rewards: AchievementRewards;
}

/** Image of a pack or card template in the rewards. */
export interface RewardResource {
  /** Id of the template. */
  id: number;
  /** URL of a small image. */
  image: { size102: string };
}

/** A quest. That's what the app's texts call achievements. */
export interface Achievement {
  id: number;
  title: string;
  description: string;
  /** When the user completed the quest. Absent until then. */
  completed?: string;
  /** Whether the quest has no levels. */
  singleTier: boolean;
  progress: AchievementProgress;
  /** Images of the rewards. Without them, the app can't show the rewards. */
  rewardResources?: { packTemplates: RewardResource[]; cardTemplates: RewardResource[] };
}

export interface UserAchievements {
  /** Quests without a time limit, including completed ones. */
  achievements: Achievement[];
  daily: Achievement[];
  weekly: Achievement[];
  /** When new daily quests replace these. */
  dailyEndAt: string;
  /** When new weekly quests replace these. */
  weeklyEndAt: string;
}
