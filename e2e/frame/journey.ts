import type { Player } from './Player';

interface Options {
  /** The service sends no more than the online one promises. For what buys, sells, trades, crafts and fights. */
  isLean?: boolean;
}

export interface Journey extends Options {
  /** What the user does, as a sentence. */
  title: string;
  story: (player: Player) => Promise<void>;
}

/** The default export of every `e2e/<name>.journey.ts`. */
export const journey = (title: string, story: Journey['story'], options: Options = {}): Journey => ({
  ...options,
  title,
  story,
});
