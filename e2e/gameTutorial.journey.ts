import { journey } from './helpers/journey';
import { speedUpAnimations, speedUpVideos } from './helpers/speedUp';
import { swipeAway } from './helpers/swipeAway';

export default journey('New users can sign up with Apple and win their first match', async (user) => {
  const captcha = user.page.locator('iframe').last();
  await speedUpVideos(user);
  await speedUpAnimations(user);
  await user.opensApp();
  await user.taps(/Apple/);
  await user.taps('Loadout');
  await user.waitsForAnimations(captcha);
  await captcha.contentFrame().getByRole('button', { name: 'I am human' }).tap();
  await user.types('Username', 'moonwatcher');
  await user.taps('CONTINUE');

  await user.sees('Welcome to Nuvra');
  await user.takesScreenshot('welcome');
  await user.taps('OPEN PACK');
  await user.taps('Swipe to view cards');
  await user.takesScreenshot('first card', { immediately: true });
  await swipeAway(user, ['Glen', 'Ivko', 'Wrenn', 'Lyng', 'Mirou', 'Brixx']);
  await user.sees('Nice work!');
  await user.takesScreenshot('summary');
  await user.taps('CONTINUE');

  await user.sees('Roster Creation');
  await user.takesScreenshot('roles');
  await user.taps('CONTINUE');
  await user.sees('Boom!');
  await user.takesScreenshot('roster');
  await user.taps('CONTINUE');

  await user.sees('moonwatcher');
  await user.takesScreenshot('matchup');
  await user.taps('CONTINUE');
  await user.sees('INFERNO');
  await user.takesScreenshot('match');
  await user.taps('CONTINUE');
  await user.sees('First Blood!');
  await user.takesScreenshot('result');
  await user.taps('ENTER NUVRA');
  await user.finds('Home', 'tab').waitFor();
});
