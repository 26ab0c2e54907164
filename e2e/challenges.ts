import type { User } from './helpers/User';

export const openGame = ({ page }: User, part: 'pvp' | 'challenges' | 'open-battles') =>
  page.evaluate((link) => window.postMessage(link, window.location.origin), `nuvra://csgo/2022/game/${part}`);

export async function pickRosterAndBans(user: User, ...maps: [string, string]) {
  await user.taps(/^First Five/);
  await user.taps('CONTINUE TO MAP BANS');
  for (const map of maps) await user.taps(map);
  await user.taps('LOCK IN BANS');
}
