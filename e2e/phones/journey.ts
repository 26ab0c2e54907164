import { DEMO } from '@service/world/seedUsers';
import { banMaps } from '../banMaps';
import { LINKS } from '../links';
import type { PhoneUser } from './PhoneUser';
import { createScreenProps } from './screens';

const PACK = 'Season 2022 Pack';

async function playMatch(user: PhoneUser) {
  await banMaps(user);
  await user.taps('LOCK IN BANS');
  await user.sees('Battle Matchup');
  await user.taps('CONTINUE');
  await user.taps('SKIP TO SUMMARY');
  await user.sees('LEADERBOARD POINTS');
  await user.taps('DONE');
}

async function craft(user: PhoneUser) {
  await user.taps('Crafting');
  await user.taps(/^Uncommon Player/);
  await user.taps('START');
  await user.taps('AUTOFILL');
  await user.sees('5/5');
  await user.taps(/^BEGIN CRAFT/);
  await user.taps('CRAFT NOW');
  await user.taps('SKIP TO SUMMARY');
  await user.sees('Crafting Summary');
  await user.taps('CLOSE');
}

/** Tested here too, because phones add the photo to the request in another way than browsers. */
async function changeAvatar(user: PhoneUser) {
  // The simulated phone has no animations, so the menu can't slide in. Open it as a screen.
  await user.opensScreen('nuvra.nav.screens.LeftDrawer');
  await user.taps('Change Avatar');
  await user.sees('Successfully changed avatar.');
  user.goesBack();
}

/** Pays in the phone's store while the service refuses all receipts, so the purchase stays unfinished. */
async function payWithoutCredit(user: PhoneUser) {
  const store = user.platform === 'ios' ? 'apple' : 'google';
  await user.service.injectFault({ path: `balance/${store}/iap`, kind: 'refuse' });
  user.opensLink('nuvra://csgo/2022/funds');
  await user.taps(/€1\.00$/);
  await user.hasUnfinishedPurchases(1);
}

/** Signs in on a new phone and opens every tab. */
export async function signIn(user: PhoneUser) {
  user.opensApp();
  await user.taps('SIGN IN TO MY ACCOUNT');
  await user.types('Email Address', DEMO.email);
  await user.types('Password', DEMO.password);
  await user.taps('CONTINUE');
  // The app asks whether to allow notifications. On iPhones, the system does.
  if (user.platform === 'android') await user.taps('Yes');

  for (const [tab, text] of [
    ['Library', 'Library'],
    ['Play', 'Challenge PVP'],
    ['Trading', 'Exchange'],
    ['Packs', PACK],
  ] as const) {
    await user.taps(tab);
    await user.sees(text);
  }
}

export async function runJourney(user: PhoneUser) {
  await signIn(user);
  await user.taps(PACK);
  await user.sees('Content Distribution');
  user.goesBack();
  await user.taps(/^PACKS/);
  await user.taps('Season 2021 Pack');
  await user.taps('OPEN PACK');
  await user.taps('SKIP ANIMATION');
  await user.taps('SKIP TO SUMMARY');
  await user.sees('Pack Summary');

  user.opensLink('nuvra://csgo/2022/home');
  await changeAvatar(user);
  await craft(user);
  await playMatch(user);
  for (const [link, text] of LINKS) {
    user.opensLink(link);
    await user.sees(text);
  }
  user.opensLink('nuvra://csgo/2022/game/rosters');
  await user.taps('Edit First Five');
  await user.sees('BONUSES');

  await payWithoutCredit(user);
  // After a restart the user is still signed in, and a link that arrives during startup opens afterwards.
  user.opensApp();
  user.opensLink('nuvra://csgo/2022/packs/owned');
  await user.sees('My Packs');
  // Let the service accept receipts again. The app must then complete the unfinished purchase.
  await user.service.do('clear-faults');
  await user.sees('Purchase successful');
  await user.hasUnfinishedPurchases(0);
  const screens = await createScreenProps(user.service);
  for (const [id, props] of Object.entries(screens)) await user.visitsScreen(id, props);
}
