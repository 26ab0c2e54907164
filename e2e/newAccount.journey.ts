import type { Locator } from 'playwright-core';
import { journey } from './frame/journey';
import { AN_IPHONES_BARS, type Player } from './frame/Player';

interface Mail {
  code: string;
}

const SMALL = { width: 320, height: 568 };

async function placeOf(text: Locator) {
  const place = await text.boundingBox();
  if (!place) throw new Error(`${text} isn't there`);
  return { ...place, right: place.x + place.width, bottom: place.y + place.height };
}

/** Nothing of the picker lies over anything else, or under the phone's bars. */
async function checkPicker(player: Player) {
  await player.comesToRest(player.finds('Tier One').getByText('BEGIN'));
  const question = await placeOf(player.page.getByText(/^Which category/));
  for (const category of ['Streamers', 'PUBG Mobile', 'Tier One']) {
    const band = player.finds(category);
    const name = await placeOf(band.getByText(category));
    const begin = await placeOf(band.getByText('BEGIN'));
    const isFree =
      question.y >= AN_IPHONES_BARS.top &&
      name.y >= question.bottom &&
      name.right <= begin.x &&
      begin.bottom <= SMALL.height - AN_IPHONES_BARS.bottom;
    if (!isFree) throw new Error(`"${category}" has no room`);
  }
}

export default journey('A newcomer signs up through Zuq on a small phone', async (player) => {
  // A taken name is refused with the status 400.
  player.expectsError(/check-username/);

  await player.page.setViewportSize(SMALL);
  await player.opens();
  await player.shows('welcome');
  await player.taps('SIGN IN WITH ZUQ ID');
  await player.finds('Streamers').waitFor();
  await checkPicker(player);
  await player.shows('category');
  await player.taps('Streamers');
  const provider = await player.reachesPage();
  await provider.getByLabel('Name').fill('moonfan');
  await provider.getByLabel('The email address is confirmed').uncheck();
  await player.shows('provider');
  await provider.getByRole('button', { name: 'Sign in' }).tap();
  const captcha = player.page.locator('iframe').last().contentFrame();
  await captcha.getByRole('button', { name: 'Fail' }).waitFor();
  await player.reachesPage();
  await player.shows('captcha');
  await captcha.getByRole('button', { name: 'Fail' }).tap();
  await player.taps('TRY AGAIN');
  await captcha.getByRole('button', { name: 'I am human' }).tap();

  await player.sees('Complete Account');
  await player.types('Username', 'collector');
  await player.sees('This username is already taken.');
  await player.shows('taken');
  await player.types('Username', 'moonwatcher');
  await player.seesNoMore('This username is already taken.');
  await player.taps('CONTINUE');

  await player.sees('Set Your Password');
  await player.types(/^Password$/, 'sunset77');
  await player.types('Confirm Password', 'sunset77');
  await player.shows('password');
  await player.taps('CONTINUE');

  await player.sees('Confirm Email');
  const [mail] = await player.service.list<Mail>('mails');
  await player.types(/6-digit code/, mail?.code ?? '');
  await player.shows('confirm');
  await player.taps('CONTINUE');
  await player.finds('Home', 'tab').waitFor();
  await player.shows('home');
});
