import type { Amount } from './amount';

/** If a quest doesn't pay a kind of coin, its amount is 0 or absent. */
export interface AchievementRewards {
  /** Nuvcoins. */
  coins?: number;
  silvercoins?: number;
  craftingcoins?: number;
  pack_templates: { id: Amount; quantity: number }[];
  card_templates: { id: Amount; quantity: number }[];
}

export interface AchievementProgress {
  /** How much the user has done so far. The target is `max`. */
  min: number;
  /** The quest's target. Always above 0. */
  max: number;
  claimAvailable: boolean;
  /** From 1 to 4. */
  currentLevel: number;
  /** From 0 to 11: each of the four levels has three tiers. The app shows one to three stars in the level's color. */
  completedTier: number;
  rewards: AchievementRewards;
}

export interface RewardResource {
  /** Id of the card or pack template. */
  id: Amount;
  /** URL of a small image. */
  image: { size102: string };
}

/** A quest. */
export interface Achievement {
  id: number;
  title: string;
  description: string;
  /** When the user completed the quest. Absent until then. */
  completed?: string;
  /** Whether the quest has no levels. */
  singleTier: boolean;
  progress: AchievementProgress;
  /** Images of the packs and cards in the rewards. If one is missing, the app shows the template's own image. */
  rewardResources?: { packTemplates: RewardResource[]; cardTemplates: RewardResource[] };
}

export interface UserAchievements {
  /** Quests without a time limit, including completed ones. */
  achievements: Achievement[];
  daily: Achievement[];
  weekly: Achievement[];
  dailyEndAt?: string;
  weeklyEndAt?: string;
}
