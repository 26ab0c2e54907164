import type { Player } from './Player';

/** Throws the deck's cards away, one after the other. */
export async function swipeAway(player: Player, names: string[]) {
  for (const name of names) {
    await player.sees(name);
    await player.swipes([300, 420], [40, 400], { atOnce: true });
  }
}
