import { DEMO } from '@service/world/seedUsers';
import { banMaps } from '../banMaps';
import { LINKS } from '../links';
import type { PhonePlayer } from './PhonePlayer';
import { otherScreens } from './screens';

const PACK = 'Season 2022 Pack';

async function playMatch(player: PhonePlayer) {
  await banMaps(player);
  await player.taps('LOCK IN BANS');
  await player.sees('Battle Matchup');
  await player.taps('CONTINUE');
  await player.taps('SKIP TO SUMMARY');
  await player.sees('LEADERBOARD POINTS');
  await player.taps('DONE');
}

async function craft(player: PhonePlayer) {
  await player.taps('Crafting');
  await player.taps(/^Uncommon Player/);
  await player.taps('START');
  await player.taps('AUTOFILL');
  await player.sees('5/5');
  await player.taps(/^BEGIN CRAFT/);
  await player.taps('CRAFT NOW');
  await player.taps('SKIP TO SUMMARY');
  await player.sees('Crafting Summary');
  await player.taps('CLOSE');
}

/** Chooses a photo of oneself, which goes to the service in a form that only phones fill in. */
async function changeAvatar(player: PhonePlayer) {
  // Nothing slides here, so the menu would stay out of sight beside the tabs.
  await player.opensScreen('nuvra.nav.screens.LeftDrawer');
  await player.taps('Change Avatar');
  await player.sees('Successfully changed avatar.');
  player.acceptBackPress();
}

/** Pays in the phone's store while the service takes no receipt. */
async function payInVain(player: PhonePlayer) {
  const store = player.platform === 'ios' ? 'apple' : 'google';
  await player.service.fault({ path: `balance/${store}/iap`, kind: 'refuse' });
  player.follows('nuvra://csgo/2022/funds');
  await player.taps(/€1\.00$/);
  await player.hasUnfinished(1);
}

/** Signs in on a new phone and looks at every tab. */
export async function signIn(player: PhonePlayer) {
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
}

/** A collector's first hour, the same on every phone: signs in, looks around, opens a pack, plays, crafts, follows links. */
export async function walk(player: PhonePlayer) {
  await signIn(player);
  await player.taps(PACK);
  await player.sees('Content Distribution');
  player.acceptBackPress();
  await player.taps(/^PACKS/);
  await player.taps('Season 2021 Pack');
  await player.taps('OPEN PACK');
  await player.taps('SKIP ANIMATION');
  await player.taps('SKIP TO SUMMARY');
  await player.sees('Pack Summary');

  player.follows('nuvra://csgo/2022/home');
  await changeAvatar(player);
  await craft(player);
  await playMatch(player);
  for (const [link, text] of LINKS) {
    player.follows(link);
    await player.sees(text);
  }
  player.follows('nuvra://csgo/2022/game/rosters');
  await player.taps('Edit First Five');
  await player.sees('BONUSES');

  await payInVain(player);
  // The session outlives the app, and a link that comes while there is only the logo is followed later.
  player.opens();
  player.follows('nuvra://csgo/2022/packs/owned');
  await player.sees('My Packs');
  // So does what has been paid for.
  await player.service.do('clear-faults');
  await player.sees('Purchase successful');
  await player.hasUnfinished(0);
  const screens = await otherScreens(player.service);
  for (const [id, props] of Object.entries(screens)) await player.looksAt(id, props);
}
