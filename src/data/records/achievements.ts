import type { Amount } from './amount';

export interface AchievementRewards {
  /** Nuvcoins; 0: none. */
  coins?: number;
  silvercoins?: number;
  craftingcoins?: number;
  pack_templates: { id: Amount; quantity: number }[];
  card_templates: { id: Amount; quantity: number }[];
}

export interface AchievementProgress {
  /** Done so far. */
  min: number;
  /** The target, above 0. */
  max: number;
  claimAvailable: boolean;
  /** 1 to 4. */
  currentLevel: number;
  /** 0 to 11: three stars at each of four levels. */
  completedTier: number;
  rewards: AchievementRewards;
}

export interface RewardResource {
  id: Amount;
  /** The address of a small picture. */
  image: { size102: string };
}

/** A quest. */
export interface Achievement {
  id: number;
  title: string;
  description: string;
  completed?: string;
  /** Without levels. */
  singleTier: boolean;
  progress: AchievementProgress;
  rewardResources?: { packTemplates: RewardResource[]; cardTemplates: RewardResource[] };
}

export interface UserAchievements {
  achievements: Achievement[];
  daily: Achievement[];
  weekly: Achievement[];
  dailyEndAt?: string;
  weeklyEndAt?: string;
}
