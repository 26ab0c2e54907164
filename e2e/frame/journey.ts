import type { Player } from './Player';

export interface Journey {
  /** What the user does, as a sentence. */
  title: string;
  story: (player: Player) => Promise<void>;
}

/** The default export of every `e2e/<name>.journey.ts`. */
export const journey = (title: string, story: Journey['story']): Journey => ({ title, story });
