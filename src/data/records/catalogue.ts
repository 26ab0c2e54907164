import type { Image } from './images';

export interface Player {
  id: number;
  handle: string;
  name: string;
  country: string;
  images: Image[];
  /** In whole US dollars. If absent, the player can't be chosen for rosters. */
  maxSalary?: number;
  /** The player's teams and roles over time, the current ones first. */
  playerFrames: { playerRoleId?: number; teamId: number }[];
}

export interface Team {
  id: number;
  name: string;
  shortName: string;
  images: Image[];
}

export interface Streamer {
  id: number;
  handle: string;
  name: string;
  images: Image[];
}
