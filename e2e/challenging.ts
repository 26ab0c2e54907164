import type { Player } from './frame/Player';

/** Follows a link into the game while the app is running. */
export const opensGame = ({ page }: Player, part: 'pvp' | 'challenges' | 'open-battles') =>
  page.evaluate((link) => window.postMessage(link, window.location.origin), `nuvra://csgo/2022/game/${part}`);

/** From the choice of the own roster to the last word before a match. */
export async function picksRosterAndBans(player: Player, ...maps: [string, string]) {
  await player.taps(/^First Five/);
  await player.taps('CONTINUE TO MAP BANS');
  for (const map of maps) await player.taps(map);
  await player.taps('LOCK IN BANS');
}
