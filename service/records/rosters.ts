import type { Card } from './cards';
import type { Image } from './images';

export type * from '@/data/records/rosters';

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
  roleId: number;
  isFlex: boolean;
  cardLevel: number;
}

/** Five cards: one for each role and a flexible one. Playable when full and within the salary cap. */
export interface UltimateTeamRoster {
  id: number;
  name: string;
  rating: number;
  /** 1 to 5. */
  level: number;
  /** Whole dollars. */
  salary: number;
  salaryOverLimit: boolean;
  /** The filled slots. */
  cards: RosterCard[];
  /** Signed fractions; a map whose weight is below 0 is a weak one. */
  stats: {
    /** Sum of the cards' level bonuses. */
    cardLevel: number;
    /** Penalty for cards whose player has another role than the slot. */
    position: number;
    countryChemistry: number;
    teamChemistry: number;
    maps: { mapId: number; weight: number }[];
  };
}
