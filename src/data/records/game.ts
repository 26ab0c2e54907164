import type { Amount } from './amount';
import type { Card } from './cards';
import type { Image } from './images';
import type { RankedUser, UserCircuitRank } from './users';

/**
 * An opponent in a stage. If `games` is above 0, the match is a series of up to that many games, of which the user must
 * win `best_of`. Otherwise, the user must win `wins` single matches.
 */
export interface StageRoster {
  ut_pve_roster_id: number;
  games?: number;
  best_of?: number;
  wins: number;
}

export interface StageRosterProgress {
  ut_pve_roster_id: number;
  /** Games won in the current series. */
  match_wins?: number;
  match_losses?: number;
  /** All matches won, including the games of a series. */
  wins: number;
}

export interface StageRewards {
  /** Nuvcoins. */
  coins: number;
  silvercoins: number;
  craftingcoins: number;
  pack_templates: { id: number; quantity: number }[];
}

export interface CircuitStage {
  id: number;
  name: string;
  objective: string;
  /** Whether the user has beaten all opponents, which unlocks the next stage. */
  completed: boolean;
  isClaimed: boolean;
  images: Image[];
  rewards: StageRewards;
  rosters: StageRoster[];
  /** Has no entry for opponents that the user hasn't played. */
  rosterProgress: StageRosterProgress[];
}

export interface Circuit {
  id: number;
  name: string;
  /** Whether this is one of the season's main circuits. Others belong to partners. */
  isCore: boolean;
  /** Id of the circuit that this one is a harder (prestige) version of. Absent for other circuits. */
  parentCircuitId?: number;
  /** Position among the prestige versions of a circuit, from 1. Other circuits have none. */
  prestigeOrder?: number;
  start: string;
  end?: string;
  images: Image[];
  /** `accent_color` is a hex code. */
  properties: { accent_color?: string; [name: string]: unknown };
  rules?: { rosterLevel?: number; cardLevel?: { min: number; max: number } };
  stagesCompleted: number;
  totalStages: number;
  stages: CircuitStage[];
  /** Badge of each stage, as a path on the CDN. */
  allStages: { badge: string }[];
}

/** A computer-controlled opponent. */
export interface PveRoster {
  id: number;
  name: string;
  shortName: string;
  rating?: number;
  /** From 1 to 5. */
  level: number;
  teamId: number;
  cards: { card: Card }[];
}

export interface TeamOfTheWeekRoster extends PveRoster {
  start: string;
  end: string;
}

/** All bonuses are fractions, and may be negative. */
interface PlayedRoster {
  id: number;
  name: string;
  rating: number;
  level: number;
  cards: { card: Card }[];
  cardLevelBonus?: number;
  roleChemistry?: number;
  countryChemistry?: number;
  teamChemistry?: number;
  mapBonus?: number;
}

export interface GameSide {
  /** The user's id. Absent if the computer plays this side. */
  id?: number;
  username?: string;
  avatar?: string;
  side: 'ct' | 't';
  /** In percent. */
  winChance: Amount;
  winner: boolean;
  /** Leaderboard points won. Negative if the user lost points. */
  points?: number;
  roster: PlayedRoster;
}

export interface GameBreakdown {
  id: number;
  created: string;
  mapId: number;
  /** URL of the replay page. */
  replay: string;
  /** Id of the user who won, or 0 if the computer did. */
  winnerUserId: number;
  circuitId?: number;
  /** The requesting user, if the computer plays the other side. */
  user1: GameSide;
  user2: GameSide;
}

export interface ListedGame {
  id: number;
  created: string;
  winnerUserId: number;
  circuitId?: number;
  user1: ListedGameSide;
  user2: ListedGameSide;
}

interface ListedGameSide {
  /** Absent if the computer played this side. */
  id?: number;
  username?: string;
  avatar?: string;
  roster: { id: number; name: string };
}

interface ChallengeUser {
  id: number;
  username: string;
  avatar?: string;
  circuit?: UserCircuitRank;
}

type ChallengeRoster = Pick<PlayedRoster, 'id' | 'name' | 'rating' | 'level'>;

/** One user's invitation to a match, or an open battle, which other users can join. */
export interface Challenge {
  id: number;
  /** The user who created the challenge. */
  user1: ChallengeUser;
  /** Absent in an open battle until someone joins. */
  user2?: ChallengeUser;
  user1Roster: ChallengeRoster;
  user2Roster?: ChallengeRoster;
  user1BannedMapIds?: number[];
  user2BannedMapIds?: number[];
  /** May be empty. */
  message: string;
  created: string;
  /** Id of the match. Absent until it has been played. */
  gameId?: number;
  winnerUserId?: number;
}

export interface GameLeaderboardEntry {
  /** From 1. No two rows of a leaderboard have the same rank. */
  rank: number;
  user: RankedUser;
  wins: number;
  losses: number;
  score: number;
}

/**
 * A reward for the ranks from `start` to `stop`. If `type` is 'percent', these are percentages of the leaderboard. No
 * two rewards have the same `type`, `start` and `stop`.
 */
export interface LeaderboardReward {
  type: 'count' | 'percent';
  /** 0 or absent if the reward starts at the top rank. */
  start?: number;
  stop: number;
  packTemplates: { id: number; quantity: number }[];
  cardTemplates: { id: number; quantity: number }[];
  /** Nuvcoins. */
  deruduvi?: number;
  silvercoins?: number;
}
