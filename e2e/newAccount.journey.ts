import type { Locator } from 'playwright-core';
import { journey } from './helpers/journey';
import { IPHONE_SAFE_AREA, type User } from './helpers/User';

interface Mail {
  code: string;
}

const SMALL = { width: 320, height: 568 };

async function findBox(text: Locator) {
  const box = await text.boundingBox();
  if (!box) throw new Error(`${text} isn't there`);
  return { ...box, right: box.x + box.width, bottom: box.y + box.height };
}

async function checkPicker(user: User) {
  await user.waitsForAnimations(user.finds('Tier One').getByText('BEGIN'));
  const question = await findBox(user.page.getByText(/^Which category/));
  for (const category of ['Streamers', 'PUBG Mobile', 'Tier One']) {
    const row = user.finds(category);
    const name = await findBox(row.getByText(category));
    const begin = await findBox(row.getByText('BEGIN'));
    const hasRoom =
      question.y >= IPHONE_SAFE_AREA.top &&
      name.y >= question.bottom &&
      name.right <= begin.x &&
      begin.bottom <= SMALL.height - IPHONE_SAFE_AREA.bottom;
    if (!hasRoom) throw new Error(`"${category}" overlaps something`);
  }
}

export default journey('New users can sign up with Zuq ID on a small phone', async (user) => {
  // The service responds to a taken username with an error.
  user.expectsError(/check-username/);

  await user.page.setViewportSize(SMALL);
  await user.opensApp();
  await user.takesScreenshot('welcome');
  await user.taps('SIGN IN WITH ZUQ ID');
  await user.finds('Streamers').waitFor();
  await checkPicker(user);
  await user.takesScreenshot('category');
  await user.taps('Streamers');
  const signInPage = await user.findsWebPage();
  await signInPage.getByLabel('Name').fill('moonfan');
  await signInPage.getByLabel('The email address is confirmed').uncheck();
  await user.takesScreenshot('Zuq sign-in');
  await signInPage.getByRole('button', { name: 'Sign in' }).tap();
  const captcha = user.page.locator('iframe').last().contentFrame();
  await captcha.getByRole('button', { name: 'Fail' }).waitFor();
  await user.findsWebPage();
  await user.takesScreenshot('captcha');
  await captcha.getByRole('button', { name: 'Fail' }).tap();
  await user.taps('TRY AGAIN');
  await captcha.getByRole('button', { name: 'I am human' }).tap();

  await user.sees('Complete Account');
  await user.types('Username', 'collector');
  await user.sees('This username is already taken.');
  await user.takesScreenshot('username taken');
  await user.types('Username', 'moonwatcher');
  await user.noLongerSees('This username is already taken.');
  await user.taps('CONTINUE');

  await user.sees('Set Your Password');
  await user.types(/^Password$/, 'sunset77');
  await user.types('Confirm Password', 'sunset77');
  await user.takesScreenshot('password');
  await user.taps('CONTINUE');

  await user.sees('Confirm Email');
  const [mail] = await user.service.list<Mail>('mails');
  await user.types(/6-digit code/, mail?.code ?? '');
  await user.takesScreenshot('email code');
  await user.taps('CONTINUE');
  await user.finds('Home', 'tab').waitFor();
  await user.takesScreenshot('home');
});
