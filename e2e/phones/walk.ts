import { DEMO } from '@service/world/seedUsers';
import type { PhonePlayer } from './PhonePlayer';

const PACK = 'Season 2022 Pack';

/** A collector's first minutes, the same on every phone: signs in, looks around, opens a pack, follows a link. */
export async function walk(player: PhonePlayer) {
  player.opens();
  await player.taps('SIGN IN TO MY ACCOUNT');
  await player.types('Email Address', DEMO.email);
  await player.types('Password', DEMO.password);
  await player.taps('CONTINUE');
  // On iPhones the system asks.
  if (player.platform === 'android') await player.taps('Yes');

  for (const [tab, text] of [
    ['Library', 'Library'],
    ['Play', 'Challenge PVP'],
    ['Trading', 'Exchange'],
    ['Packs', PACK],
  ] as const) {
    await player.taps(tab);
    await player.sees(text);
  }

  await player.taps(PACK);
  await player.sees('Content Distribution');
  player.goesBack();
  await player.taps(/^PACKS/);
  await player.taps('Season 2021 Pack');
  await player.taps('OPEN PACK');
  await player.taps('SKIP ANIMATION');
  await player.taps('SKIP TO SUMMARY');
  await player.sees('Pack Summary');

  player.follows('nuvra://csgo/2022/spinner');
  await player.sees('Prize Wheel');

  // The session outlives the app.
  player.opens();
  await player.sees('ROSTERS');
}
