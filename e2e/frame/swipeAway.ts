import type { Player } from './Player';

const PATIENCE = 3000;

/** Throws the deck's cards away, one after the other; one that falls back is thrown again. */
export async function swipeAway(player: Player, names: string[]) {
  for (const name of names) {
    await player.sees(name);
    const swipe = () => player.swipes([300, 420], [40, 400], { atOnce: true, steps: 5 });
    await swipe();
    await player.seesNoMore(name, PATIENCE).catch(swipe);
  }
}
