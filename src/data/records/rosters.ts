import type { Card } from './cards';
import type { Image } from './images';

export interface UltimateTeamRole {
  id: number;
  categoryId: number;
  /** 'Rifler', 'Sniper', 'Support', 'Entry', 'Entry Fragger' … */
  name: string;
  images: Image[];
}

export interface GameMap {
  id: number;
  name: string;
  images: Image[];
}

export interface RosterCard {
  card: Card;
  /** Role of the slot. In the flex slot, the card's own role. */
  roleId: number;
  /** Whether this is the flex slot, which takes any role. */
  isFlex: boolean;
  cardLevel: number;
}

/**
 * A team with one card for each of the four roles, and a fifth in the flex slot. A roster can play when it is full and
 * within the salary cap.
 */
export interface UltimateTeamRoster {
  id: number;
  name: string;
  /** Out of 100. */
  rating?: number;
  /** From 1 to 5. */
  level?: number;
  /** Sum of the cards' salaries, in whole US dollars. */
  salary?: number;
  salaryOverLimit: boolean;
  /** Only the filled slots. */
  cards: RosterCard[];
  /** All values are fractions (0.05 means 5%), and may be negative. */
  stats: {
    /** Sum of the cards' level bonuses. */
    cardLevel?: number;
    /** Penalty for cards that play in a role other than their own. */
    position?: number;
    /** Bonus for players from the same country. */
    countryChemistry?: number;
    /** Bonus for players from the same team. */
    teamChemistry?: number;
    /** How well the roster plays on each map. Below 0 is weak. */
    maps: { mapId: number; weight: number }[];
  };
}

/** How well a player plays on each map. A `weight` below 1 is weak. (In a roster's `stats.maps`, the limit is 0.) */
export interface UTPlayer {
  playerId: number;
  properties: { maps: { mapId: number; weight: number }[] };
}
