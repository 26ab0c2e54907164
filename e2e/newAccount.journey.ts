import { journey } from './frame/journey';

interface Mail {
  code: string;
}

export default journey('A newcomer signs up through Zuq, under a name that is still free', async (player) => {
  const page = player.page.locator('iframe').last().contentFrame();
  // A taken name is refused with the status 400.
  player.expectsError(/check-username/);

  await player.opens();
  await player.shows('welcome');
  await player.taps('SIGN IN WITH ZUQ ID');
  await player.shows('category');
  await player.taps('Streamers');
  await page.getByLabel('Name').fill('moonfan');
  await page.getByLabel('The e-mail address is confirmed').uncheck();
  await player.shows('provider');
  await page.getByRole('button', { name: 'Sign in' }).tap();
  await player.shows('captcha');
  await page.getByRole('button', { name: 'I am human' }).tap();

  await player.sees('Complete Account');
  await player.types('Username', 'collector');
  await player.sees('This user name is already taken.');
  await player.shows('taken');
  await player.types('Username', 'moonwatcher');
  await player.seesNoMore('This user name is already taken.');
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
