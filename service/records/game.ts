import type { StageRewards } from '@/data/records/game';
import type { Card } from './cards';
import type { Image } from './images';
import type { User } from './users';

export type * from '@/data/records/game';

/** An opponent of a stage: with `games` above 0 a series of which `best_of` must be won, else `wins` wins. */
export interface StageRoster {
  ut_pve_roster_id: number;
  games: number;
  best_of: number;
  wins: number;
}

/** The user's results against an opponent. */
export interface StageRosterProgress {
  ut_pve_roster_id: number;
  match_wins: number;
  match_losses: number;
  wins: number;
}

export interface CircuitStage {
  id: number;
  name: string;
  objective: string;
  completed: boolean;
  isClaimed: boolean;
  images: Image[];
  rewards: StageRewards;
  rosters: StageRoster[];
  /** None for an opponent never played. */
  rosterProgress: StageRosterProgress[];
}

export interface Circuit {
  id: number;
  name: string;
  /** The season's own; else a partner's. */
  isCore: boolean;
  /** Only on a prestige circuit: the base circuit of its group, and its place in it. */
  parentCircuitId?: number;
  prestigeOrder?: number;
  start: string;
  end: string;
  images: Image[];
  properties: { accent_color?: string; [name: string]: unknown };
  rules?: { rosterLevel?: number; cardLevel?: { min: number; max: number } };
  stagesCompleted: number;
  totalStages: number;
  stages: CircuitStage[];
  allStages: { badge: string }[];
}

/** An opponent of the service's own. */
export interface PveRoster {
  id: number;
  name: string;
  shortName: string;
  rating: number;
  /** 1 to 5. */
  level: number;
  teamId: number;
  /** The window of a team of the week. */
  start: string;
  end: string;
  cards: { card: Card }[];
}

export interface GameSide {
  /** Absent on the service's side: that is how it is told. */
  id?: number;
  username: string;
  avatar?: string;
  side: 'ct' | 't';
  /** Per cent. */
  winChance: number;
  winner: boolean;
  /** Leaderboard points won or lost. */
  points: number;
  /** The bonuses are signed fractions. */
  roster: {
    id: number;
    name: string;
    rating: number;
    level: number;
    cards?: { card: Card }[];
    cardLevelBonus: number;
    roleChemistry: number;
    countryChemistry: number;
    teamChemistry: number;
    mapBonus: number;
  };
}

/** One match. */
export interface GameBreakdown {
  id: number;
  created: string;
  mapId: number;
  /** Address of the replay page. */
  replay: string;
  /** 0 when the service's side wins. */
  winnerUserId: number;
  /** Of a circuit match. */
  circuitId?: number;
  /** Against the service's opponents `user1` is the caller. */
  user1: GameSide;
  user2: GameSide;
}

type RosterSummary = Pick<GameSide['roster'], 'id' | 'name' | 'rating' | 'level'>;

/** One user's invitation to a match, or an open battle that anybody may join. */
export interface Challenge {
  id: number;
  /** The maker. */
  user1: User;
  /** Absent on an open battle until somebody joins. */
  user2?: User;
  user1Roster: RosterSummary;
  user2Roster?: RosterSummary;
  user1BannedMapIds: number[];
  user2BannedMapIds: number[];
  message: string;
  created: string;
  /** Once it has been played. */
  gameId?: number;
  winnerUserId?: number;
}

/** One row of a board of the game. */
export interface GameLeaderboardEntry {
  /** From 1, unique in its board. */
  rank: number;
  user: User;
  wins: number;
  losses: number;
  score: number;
}

/** What the places of a board win: `start` to `stop` as places or per cent; these three are unique together. */
export interface LeaderboardReward {
  type: 'count' | 'percent';
  /** 0: from the top. */
  start?: number;
  stop: number;
  packTemplates: { id: number; quantity: number }[];
  cardTemplates: { id: number; quantity: number }[];
  deruduvi: number;
  silvercoins: number;
}
